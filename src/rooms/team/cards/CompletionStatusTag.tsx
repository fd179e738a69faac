import { TagItem } from '@/design-system/controls/TagItem';
import { useTranslate } from '@/i18n/useTranslate';
import type { CompletionStatus } from '../contentLists';

const LOOKS = {
  'not-started': { key: 'notStarted', variant: 'secondary-neutral' },
  'in-progress': { key: 'inProgress', variant: 'secondary-warning' },
  succeeded: { key: 'succeeded', variant: 'secondary-success' },
  failed: { key: 'failed', variant: 'secondary-danger' },
} as const;

export const COMPLETION_STATUSES = Object.keys(LOOKS) as readonly CompletionStatus[];

export const getStatusKey = (status: CompletionStatus): string =>
  `global-user:team.completionStatus.${LOOKS[status].key}`;

/** How far a learner came. */
export const CompletionStatusTag = ({ status }: { readonly status: CompletionStatus }) => {
  const t = useTranslate();
  return <TagItem size="small" variant={LOOKS[status].variant} label={t(getStatusKey(status))} />;
};
