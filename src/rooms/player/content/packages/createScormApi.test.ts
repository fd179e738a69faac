/*
 * Runs the generated script with a plain object as its window, then checks what both interfaces
 * read and what reaches the app.
 */
import { createScormApi } from './createScormApi';

type Api = Readonly<Record<string, (...values: readonly string[]) => string>>;

it('gives a package the interface of its standard, and tells the app what it commits', () => {
  const told: unknown[] = [];
  const page: { API?: Api; API_1484_11?: Api; ReactNativeWebView: object } = {
    ReactNativeWebView: { postMessage: (text: string) => told.push(JSON.parse(text)) },
  };
  new Function('window', createScormApi({ _chapterId: 'page', lesson_location: "slide '3'" }))(page);

  expect(page.API?.LMSGetValue?.('cmi.core.lesson_location')).toBe("slide '3'");
  expect(page.API_1484_11?.GetValue?.('cmi.entry')).toBe('resume');
  page.API?.LMSSetValue?.('cmi.core.score.raw', '80');
  page.API?.LMSCommit?.('');
  page.API_1484_11?.SetValue?.('cmi.completion_status', 'completed');
  page.API_1484_11?.Terminate?.('');
  // Both interfaces collect into one set of changes, which each commit empties, so the second
  // message lacks the score. Terminate commits as well.
  expect(told).toEqual([
    { type: 'SCORM_VALUES', values: { 'cmi.core.score.raw': '80' } },
    { type: 'SCORM_VALUES', values: { 'cmi.completion_status': 'completed' } },
  ]);
});
