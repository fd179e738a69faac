import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { getCurrentLessonActive } from '@/core/model/progress/recordSelectors';
import { isScormCompleted } from '@/core/model/progress/scorm';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch } from '@/core/store/hooks';
import { type PackageReports, trackPackage } from '@/rooms/player/progress/scormTracking';
import type { ContentPageProps } from '../contentPageProps';

const WRITING_PAUSE = 1000;

interface DriverCall {
  readonly type: 'SCORM_DRIVER_CALL';
  readonly method?: unknown;
  readonly element?: unknown;
  readonly value?: unknown;
}

const isDriverCall = (message: unknown): message is DriverCall =>
  typeof message === 'object' &&
  message !== null &&
  'type' in message &&
  message.type === 'SCORM_DRIVER_CALL';

/** Collects what a package says, and writes it on its word or after a second, whichever comes first. */
const createCollector = (write: (reports: PackageReports) => void) => {
  let reports: PackageReports = {};
  let timer: ReturnType<typeof setTimeout> | undefined;
  const flush = (): void => {
    if (timer === undefined) return;
    clearTimeout(timer);
    timer = undefined;
    write(reports);
  };
  const add = (element: string, value: string): void => {
    reports = { ...reports, [element]: value };
    timer ??= setTimeout(flush, WRITING_PAUSE);
  };
  return { add, flush };
};

/**
 * Gives the function that hears a packaged course. It goes on hearing when the page is gone: many courses tell where
 * the learner was only when they are closed.
 */
export const usePackageReports = (
  pageId: Id,
  { chapter, lessonActive, onNext }: Pick<ContentPageProps, 'chapter' | 'lessonActive' | 'onNext'>,
): ((message: unknown) => void) => {
  const dispatch = useAppDispatch();
  const isShown = useRef(false);
  // The attempt that the package was opened for, whichever comes after it.
  const [collector] = useState(() =>
    createCollector((reports) => dispatch(trackPackage(lessonActive, pageId, reports))),
  );

  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
      collector.flush();
    };
  }, [collector]);

  const goOn = useEffectEvent(() => onNext());
  const end = (): void => {
    const isCompleted = isScormCompleted(chapter, dispatch(getCurrentLessonActive(lessonActive)));
    if (isShown.current && isCompleted) goOn();
  };
  return (message) => {
    if (!isDriverCall(message)) return;
    const { method, element, value } = message;
    if (method === 'set' && typeof element === 'string' && ['string', 'number'].includes(typeof value))
      collector.add(element, String(value));
    if (method === 'commit' || method === 'terminate') collector.flush();
    if (method === 'terminate') end();
  };
};
