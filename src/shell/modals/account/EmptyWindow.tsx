import { WholeWindow } from '@/common/dialogs/WholeWindow';

/** Hides the screens until the page is there that stands before them. */
export const EmptyWindow = () => <WholeWindow>{null}</WholeWindow>;
