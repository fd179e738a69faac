import { useState } from 'react';
import type { LessonActive } from '@/core/model/records/progress';
import { whenJournaled } from '@/core/store/persistence/journal';

type MaybeRecord = LessonActive | null | undefined;

/**
 * An answer whose feedback was seen is never lost: it is written down first. What is shown follows the store, but for
 * that moment.
 */
export const useJournaledAnswer = (lessonActive: MaybeRecord) => {
  const [shownRecord, setShownRecord] = useState(lessonActive);
  const [isWriting, setIsWriting] = useState(false);
  if (!isWriting && shownRecord !== lessonActive) setShownRecord(lessonActive);
  const write = (store: () => void, onWritten: () => void): void => {
    setIsWriting(true);
    store();
    whenJournaled().then(() => {
      setIsWriting(false);
      onWritten();
    });
  };
  return { shownRecord: isWriting ? shownRecord : lessonActive, write };
};
