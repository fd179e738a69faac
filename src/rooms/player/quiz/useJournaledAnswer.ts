import { useRef, useState } from 'react';
import type { LessonActive } from '@/core/model/records/progress';
import { whenJournaled } from '@/core/store/persistence/journal';

type MaybeRecord = LessonActive | null | undefined;

/**
 * An answer whose feedback was seen is never lost: it is written down first. What is shown follows the store, but for
 * that moment, in which no other answer is taken.
 */
export const useJournaledAnswer = (lessonActive: MaybeRecord) => {
  const [shownRecord, setShownRecord] = useState(lessonActive);
  const [isWriting, setIsWriting] = useState(false);
  const isBusy = useRef(false);
  if (!isWriting && shownRecord !== lessonActive) setShownRecord(lessonActive);
  const write = (store: () => void, onWritten: () => void): void => {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsWriting(true);
    store();
    whenJournaled().then(() => {
      isBusy.current = false;
      setIsWriting(false);
      onWritten();
    });
  };
  return { shownRecord: isWriting ? shownRecord : lessonActive, write };
};
