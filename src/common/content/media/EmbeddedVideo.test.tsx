/*
 * Tests EmbeddedVideo by playing the part of the web page around the player. The mocked WebFrame
 * hands its callbacks out as mockSay and mockLoad, so a test can speak as the player or report a
 * load, and mockHeard collects what the component says back. Whether the line is there and the
 * film is seen are plain variables that a test may change midway. The names begin with "mock"
 * because Jest lifts jest.mock above them and refuses other outside names in a factory.
 */
import { act, render, screen } from '@testing-library/react';
import type { WebFrameProps } from '@/platform/webFrame/types';
import { EmbeddedVideo, type VideoService } from './EmbeddedVideo';

/**
 * Gets one entry per render, so the last one tells whether the component now believes that the
 * film plays.
 */
const mockUsing: boolean[] = [];
let mockSay: (message: unknown) => void = () => {};
let mockLoad = () => {};
jest.mock('./useVoice', () => ({ useVoice: (isPlaying: boolean) => mockUsing.push(isPlaying) }));
let mockIsSeen = true;
jest.mock('./useIsSeen', () => ({ useIsSeen: () => mockIsSeen }));
let mockHasLine = true;
jest.mock('@/core/store/request/line', () => ({ hasLine: async () => mockHasLine }));
jest.mock('@/common/page/messages/LoadFailure', () => ({ LoadFailure: () => 'No line' }));
const mockHeard: string[] = [];
jest.mock('@/platform/webFrame/WebFrame', () => ({
  WebFrame: ({ ref, onMessage, onLoad }: WebFrameProps) => {
    // Set anew on each render, so that a message reaches the latest handler.
    mockSay = (message) => onMessage?.(message);
    mockLoad = () => onLoad?.();
    if (ref && 'current' in ref) ref.current = { say: (words) => void mockHeard.push(words) };
    return 'The player';
  },
}));

const state = (playerState: number) => ({ event: 'infoDelivery', info: { playerState } });

// Each row is one sitting: the messages come in order, and the flag is what must hold after each.
// A rate change with info 1 must not pass for the player state 1, and a message without a state
// leaves things as they were.
it.each<[VideoService, readonly (readonly [message: unknown, isPlaying: boolean])[]]>([
  [
    'youtube',
    [
      ['no message of a player', false],
      [{ event: 'onPlaybackRateChange', info: 1 }, false],
      [JSON.stringify(state(1)), true],
      [{ event: 'infoDelivery', info: { currentTime: 2 } }, true],
      [{ event: 'onStateChange', info: 2 }, false],
      [state(1), true],
      [state(0), false],
    ],
  ],
  [
    'vimeo',
    [
      [{ event: 'play' }, true],
      [{ event: 'playProgress' }, true],
      [{ event: 'pause' }, false],
      [{ event: 'play' }, true],
      [{ event: 'ended' }, false],
    ],
  ],
])('the app knows while a film of %s plays, and when it has ended', (service, messages) => {
  const onEnd = jest.fn();
  render(<EmbeddedVideo service={service} videoId="1" title="Film" onEnd={onEnd} />);
  for (const [message, isPlaying] of messages) {
    act(() => mockSay(message));
    expect(mockUsing.at(-1)).toBe(isPlaying);
  }
  expect(onEnd).toHaveBeenCalledTimes(1);
});

// The first two are told by a message. The last has none, so the component must give up by itself.
it.each<[string, VideoService, unknown]>([
  ['says that it is gone', 'youtube', { event: 'onError', info: 100 }],
  ['says that it may not be shown', 'vimeo', { event: 'error', data: { name: 'PrivacyError' } }],
  ['never says a word', 'vimeo', undefined],
])('a film that %s holds nobody back', async (_case, service, message) => {
  jest.useFakeTimers();
  const onLost = jest.fn();
  render(<EmbeddedVideo service={service} videoId="1" title="Film" onEnd={() => {}} onLost={onLost} />);
  // The wait begins with the load; without this the silent film would never be given up.
  act(() => mockLoad());
  if (message) act(() => mockSay(message));
  else await act(async () => jest.advanceTimersByTimeAsync(15_000));
  expect(onLost).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

it('stops when nobody can see it, and is opened anew when a lost line is back', async () => {
  jest.useFakeTimers();
  const onLost = jest.fn();
  const film = () => (
    <EmbeddedVideo service="youtube" videoId="1" title="Film" onEnd={() => {}} onLost={onLost} />
  );
  const { rerender } = render(film());
  mockHasLine = false;
  act(() => mockLoad());
  // The async form lets the awaited hasLine settle before anything is expected.
  await act(async () => jest.advanceTimersByTimeAsync(15_000));
  expect([screen.queryByText('No line') !== null, onLost.mock.calls.length]).toEqual([true, 0]);
  mockHasLine = true;
  await act(async () => jest.advanceTimersByTimeAsync(3000));
  expect(screen.queryByText('The player')).not.toBeNull();

  act(() => mockSay(state(1)));
  // Drops the greetings that were repeated during the silence, so that the pause is all that is
  // left to find.
  mockHeard.length = 0;
  mockIsSeen = false;
  // mockIsSeen is no React state, so it takes a new render for the component to notice it.
  rerender(film());
  expect(mockHeard).toEqual([expect.stringContaining('pauseVideo')]);
  // Phones end the pages of an app that is away, and this one comes anew.
  act(() => mockLoad());
  expect(mockUsing.at(-1)).toBe(false);
  jest.useRealTimers();
});
