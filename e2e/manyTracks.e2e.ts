/*
 * Starts a demo service of its own whose answers are widened by 80 tracks, and checks that home
 * draws few of them at first and all after scrolling. `addTracks` rewrites the lists of lessons
 * and of tracks consistently, so that each added track also has lessons. The page, the app server
 * and the service are started and closed by the test itself.
 */
import { startService } from '../demo-service/startService';
import type { Lesson } from '../src/core/model/records/lessons';
import type { Track } from '../src/core/model/records/tracks';
import { App, expect, test } from './support/app';
import { startAppServer } from './support/appServer';

const NUMBERS = Array.from({ length: 80 }, (_none, index) => String(100 + index));
/**
 * Pads to the 24 digits of an id: "100" becomes 5eed06000000000000000100.
 */
const trackId = (number: string): string => `5eed06${number.padStart(18, '0')}`;

/** Every lesson stands in 80 more tracks. */
const addTracks = (path: string, written: unknown): unknown => {
  const { results } = written as { readonly results: readonly unknown[] };
  if (path === 'user/lessons/private')
    return {
      results: (results as readonly Lesson[]).map((lesson) => ({
        ...lesson,
        _accessingTrackIds: [...(lesson._accessingTrackIds ?? []), ...NUMBERS.map(trackId)],
      })),
    };
  if (!/^user\/tracks\/\d+/.test(path)) return written;
  // The first track of the answer is the template for all added ones; only the fields set below
  // differ.
  const [track] = results as readonly Track[];
  const added = NUMBERS.map((number) => ({
    ...track,
    _id: trackId(number),
    title: `Route ${number}`,
    rank: 999,
    _recommendedUserGroupIds: [],
  }));
  return { results: [...results, ...added] };
};

test('home shows each of many tracks to whoever comes there, and draws no others', async ({ page }) => {
  const service = await startService({ changeAnswer: addTracks });
  const server = await startAppServer(service.url);
  await new App(page, server.url, service.url).signInToHome();
  const cards = page.getByRole('button', { name: /^Track Route/ });
  const scroll = async (distance: number) => {
    // The wheel turns whatever lies under the pointer, so the pointer is moved over the page
    // first.
    await page.mouse.move(200, 400);
    await page.mouse.wheel(0, distance);
  };

  // Shows that the list is there; without it, a count of zero cards would pass the next check.
  await expect(page.getByRole('button', { name: 'Track Safe at work' }).last()).toBeAttached();
  expect(await cards.count()).toBeLessThan(40);
  await scroll(100_000);
  // The numbers run from 100 to 179, so the last card is that of the 80th track.
  await expect(cards.last()).toHaveAccessibleName('Track Route 179');
  await expect(cards.last()).toBeInViewport();
  await expect(cards).toHaveCount(NUMBERS.length);
  await page.close();
  await server.close();
  await service.close();
});
