/*
 * Checks that texts announced together reach the status region as one.
 */
import { announce } from './screenReader';

it('reads all that is said in the same moment, and then only what is new', () => {
  jest.useFakeTimers();
  const hear = (...texts: readonly string[]) => {
    texts.forEach(announce);
    // Past the 50 ms before writing, short of the 10 seconds before clearing.
    jest.advanceTimersByTime(100);
    return document.querySelector('[role=status]')?.textContent;
  };
  expect(hear('45 seconds', 'Where does it go?')).toBe('45 seconds. Where does it go?');
  expect(hear('Correct answer')).toBe('Correct answer');
});
