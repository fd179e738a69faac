import type { Lesson } from '@/core/model/records/lessons';

interface HostingPage {
  /** The page of a packaged course brings its lesson along. */
  readonly tavolenInjectedData?: { readonly currentLesson?: Lesson };
}

/** The lesson that the hosting page put in. */
export const getInjectedLesson = (): Lesson | undefined =>
  (globalThis as HostingPage).tavolenInjectedData?.currentLesson;
