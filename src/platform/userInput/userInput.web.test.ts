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
  const speak = (source: Window | null) => (): void =>
    void window.dispatchEvent(new MessageEvent('message', { source }));
  const stop = subscribeToUserInput(notice);

  expect(countNotices(wait)).toBe(0);
  expect(countNotices(speak(frame.contentWindow))).toBe(1);
  expect(countNotices(speak(window))).toBe(0);
  frame.focus();
  expect(countNotices(wait)).toBe(3);
  jest.advanceTimersByTime(15 * 60_000);
  expect(countNotices(wait)).toBe(0);
  expect(countNotices(speak(frame.contentWindow))).toBe(1);
  expect(countNotices(wait)).toBe(3);
  isHidden.mockReturnValue(true);
  expect(countNotices(wait) + countNotices(speak(frame.contentWindow))).toBe(0);
  isHidden.mockReturnValue(false);
  stop();
  expect(countNotices(wait)).toBe(0);
});
