import { concatMap, of, throwError, toArray } from 'rxjs';
import * as requests from '@/core/store/request/requestHelper';
import type { RequestContext, UrlBuilder } from '@/core/store/request/types';
import type { AppState } from '@/core/store/state/AppState';
import type { AppDispatch, Thunk } from '@/core/store/types';
import { generateQuizzForContentUrl } from './contentGenerationUrls';
import { fetchLessons, refreshMemberLessons } from './memberLessons';
import * as urls from './memberLessonUrls';

jest.mock('@/core/store/request/requestHelper');

/**
 * Finishes a builder as the request layer would, with '/v1' as the API address unless a version is
 * asked for.
 */
const prepare = (builder: UrlBuilder, context: RequestContext = {}) =>
  builder((version = 1) => `/v${version}`, context);
/**
 * Passes itself as dispatch, so nested thunks run at once. It handles functions only, and the
 * state is an empty object.
 */
const run = <Result>(thunk: Thunk<Result>): Result =>
  thunk(run as unknown as AppDispatch, () => ({}) as AppState);

it.each([
  [urls.updateLessonUrl({ title: 'New' }), 'POST', '/v1/member/lessons/'],
  [urls.updateLessonUrl({ _id: 'a/b' }), 'PUT', '/v1/member/lessons/a%2Fb'],
  [urls.getLessons(20, 2), 'GET', '/v1/member/lessons/20/2?status=online'],
  [urls.getLessonMemberUsers({ lessonId: 'l' }), 'GET', '/v1/member/lessons/l/users/admins'],
  [urls.massDeleteLessonsUrl(['l']), 'DELETE', '/v1/member/lessons/mass-delete'],
  [
    generateQuizzForContentUrl({ textContent: 'x', language: 'fr', quizzType: 'life' }),
    'POST',
    '/v1/member/lesson/ai-content-generation/quizz',
  ],
])('knows its endpoint %#', (builder, method, url) => {
  // Compares method and address only; a body is not looked at.
  expect(prepare(builder)).toMatchObject({ method, url });
});

it('tells on whose behalf the member acts, also from a preview', () => {
  const context = { actingUserId: 'u', actingAuthorisationId: 'a', previewContext: 'lesson' };
  expect(prepare(urls.getDeletedLessonsUrl(), context).url).toBe(
    '/v1/member/users/lessons/deleted?actingUserId=u&actingAuthorisationId=a',
  );
});

describe('fetching all lessons', () => {
  // Queues one answer per entry. Each entry serves as the page's `next` and as its only result, so
  // results [2] mark the page that leads to page 2.
  const answer = (pages: readonly (number | undefined)[]) => {
    // Clears calls and queued answers of the test before; otherwise the counts would add up.
    const send = jest.mocked(requests.fsaRequest).mockReset();
    for (const next of pages) {
      send.mockReturnValueOnce(of({ status: 200, body: { results: [next], next } as never }));
    }
    return send;
  };

  it('asks page after page and tells of all but the last', () => {
    const send = answer([2, 3, undefined]);
    const told = jest.fn();
    run(fetchLessons('2025')).pipe(toArray()).subscribe(told);
    // The third page has no `next`, so its results are not told.
    expect(told).toHaveBeenCalledWith([[2], [3]]);
    expect(send.mock.calls.map(([, , builder]) => prepare(builder).url)).toEqual(
      [1, 2, 3].map((page) => `/v1/member/lessons/20000/${page}?status=online&since=2025`),
    );
  });

  it('ends with the first page that fails', () => {
    const send = answer([2]).mockReturnValueOnce(throwError(() => 'offline'));
    const error = jest.fn();
    run(fetchLessons()).subscribe({ error });
    expect(error).toHaveBeenCalledWith('offline');
    expect(send).toHaveBeenCalledTimes(2);
  });

  it('asks again within a minute only for something else', () => {
    const send = answer([2, undefined, 2, undefined]);
    // The first 'a' asks for two pages, the second asks for none, and 'b' asks for two again: four
    // requests. concatMap lets each refresh end before the next begins.
    of('a', 'a', 'b')
      .pipe(concatMap((key) => run(refreshMemberLessons(key))))
      .subscribe();
    expect(send).toHaveBeenCalledTimes(4);
  });
});
