import { TagItem } from '@/design-system/controls/TagItem';
import { capitalizeFirstLetter } from '@/design-system/dates/monthGrid';
import type { KnownKey } from '@/i18n/textKeys';
import { useTranslate } from '@/i18n/useTranslate';
import type { CompletionStatus } from '../contentLists';

const LOOKS = {
  'not-started': { key: 'notStarted', capsuleKey: 'unStarted', variant: 'secondary-neutral' },
  'in-progress': { key: 'inProgress', capsuleKey: 'inProgress', variant: 'secondary-warning' },
  succeeded: { key: 'succeeded', capsuleKey: 'validated', variant: 'secondary-success' },
  failed: { key: 'failed', capsuleKey: 'failed', variant: 'secondary-danger' },
} as const;

export const COMPLETION_STATUSES = Object.keys(LOOKS) as readonly CompletionStatus[];

interface CompletionStatusTagProps {
  readonly status: CompletionStatus;
  /** Says it of a capsule in a list, not of the learner. */
  readonly isOfCapsule?: boolean;
}

/** How a list of capsules calls it, inside of a sentence. */
export const getCapsuleStatusKey = (status: CompletionStatus): KnownKey =>
  `global-user:track.${LOOKS[status].capsuleKey}`;

/** How far a learner came. */
export const CompletionStatusTag = ({ status, isOfCapsule = false }: CompletionStatusTagProps) => {
  const t = useTranslate();
  const { key, variant } = LOOKS[status];
  const label = isOfCapsule
    ? capitalizeFirstLetter(t(getCapsuleStatusKey(status)))
    : t(`global-user:team.completionStatus.${key}`);
  return <TagItem size="small" variant={variant} label={label} />;
};
