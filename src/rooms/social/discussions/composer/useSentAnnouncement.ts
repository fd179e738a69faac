import { useEffect, useState } from 'react';
import { commentsToCreate, discussionsToCreate } from '@/core/learner-api/discussions/pendingDiscussions';
import { useAppSelector } from '@/core/store/hooks';
import { announce } from '@/design-system/accessibility/screenReader';
import { useTranslate } from '@/i18n/useTranslate';

/** To be called when a message is handed in. It is announced as sent once the service has it: without a line, later. */
export const useSentAnnouncement = (): (() => void) => {
  const t = useTranslate();
  const [isDue, setIsDue] = useState(false);
  const isWaiting = useAppSelector(
    (state) => discussionsToCreate(state).size > 0 || commentsToCreate(state).length > 0,
  );
  useEffect(() => {
    if (!isDue || isWaiting) return;
    setIsDue(false);
    announce(t('global-user:modal.shareState.shared'));
  }, [isDue, isWaiting, t]);
  return () => setIsDue(true);
};
