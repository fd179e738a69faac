import { beginRest, isResting } from './restTime';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('keeps nobody waiting for half a second, whatever comes and goes at once', () => {
  expect(beginRest()).toBe(350);
  jest.advanceTimersByTime(300);
  expect(beginRest()).toBe(200);
  jest.advanceTimersByTime(199);
  expect(isResting()).toBe(true);
  jest.advanceTimersByTime(1);
  expect(isResting()).toBe(false);
  expect(beginRest()).toBe(350);
});
