import { act, render } from '@testing-library/react';
import { EmbeddedVideo, type VideoService } from './EmbeddedVideo';

const mockUsing: boolean[] = [];
let mockSay: (message: unknown) => void = () => {};
jest.mock('./useIsUsingMedia', () => ({
  useIsUsingMedia: (isPlaying: boolean) => mockUsing.push(isPlaying),
}));
jest.mock('@/platform/webFrame/WebFrame', () => ({
  WebFrame: ({ onMessage }: { readonly onMessage: typeof mockSay }) => {
    mockSay = onMessage;
    return null;
  },
}));

const state = (playerState: number) => ({ event: 'infoDelivery', info: { playerState } });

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
