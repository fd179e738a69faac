/*
 * Checks the slider arithmetic at its edges: values beyond the ends, ends that meet, and decimal
 * steps.
 */
import { getRatio, getValueAt, toStep } from './sliderValues';

const storage = { minimum: 0, maximum: 2000, step: 1 };

it('places values between the ends', () => {
  expect(getRatio(500, storage)).toBe(0.25);
  expect(getRatio(9000, storage)).toBe(1);
  expect(getRatio(3, { minimum: 3, maximum: 3, step: 1 })).toBe(0);
});

it('turns places into steps, counted from the minimum', () => {
  expect(getValueAt(0.25, storage)).toBe(500);
  expect(getValueAt(-1, storage)).toBe(0);
  expect(getValueAt(0.31, { minimum: 0, maximum: 1, step: 0.1 })).toBe(0.3);
  // Steps fall on 1, 5 and 9; the next would be 13, so the far end gives 9.
  expect(getValueAt(1, { minimum: 1, maximum: 10, step: 4 })).toBe(9);
  expect(toStep(7, { minimum: 5, maximum: 5, step: 1 })).toBe(5);
});
