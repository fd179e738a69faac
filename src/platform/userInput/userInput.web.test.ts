import { subscribeToUserInput } from './userInput.web';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('takes somebody who is at work in a frame for present, for a while and as long as the page can be seen', () => {
  const frame = document.body.appendChild(document.createElement('iframe'));
  jest.spyOn(document, 'hasFocus').mockReturnValue(true);
  const isHidden = jest.spyOn(document, 'hidden', 'get').mockReturnValue(false);
  const notice = jest.fn();
  const countNotices = (happen: () => void): number => {
    notice.mockClear();
    happen();
    return notice.mock.calls.length;
  };
  const wait = (): void => void jest.advanceTimersByTime(3000);
  const speak =
    (source: Window | null, page = 1, time = 'PT1M2S') =>
    (): void =>
      void window.dispatchEvent(new MessageEvent('message', { source, data: { page, time } }));
  const stop = subscribeToUserInput(notice);

  expect(countNotices(wait)).toBe(0);
  expect(countNotices(speak(frame.contentWindow))).toBe(1);
  expect(countNotices(speak(window))).toBe(0);
  expect(countNotices(speak(frame.contentWindow, 1, 'PT1M3S'))).toBe(0);
  frame.focus();
  expect(countNotices(wait)).toBe(3);
  jest.advanceTimersByTime(15 * 60_000);
  expect(countNotices(wait)).toBe(0);
  expect(countNotices(speak(frame.contentWindow, 2))).toBe(1);
  expect(countNotices(wait)).toBe(3);
  isHidden.mockReturnValue(true);
  expect(countNotices(wait) + countNotices(speak(frame.contentWindow, 3))).toBe(0);
  isHidden.mockReturnValue(false);
  stop();
  expect(countNotices(wait)).toBe(0);
});
