/*
 * Checks when the web field marks a day as invalid and when a new `value` may replace what stands
 * in it. `onChange` does nothing here, so each test plays the parent itself and passes the next
 * value by `rerender`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { MomentInput } from './MomentInput.web';

it('refuses a day out of bounds until another one is chosen for it', () => {
  const draw = (value: string) => (
    <MomentInput
      accessibilityLabel="Born"
      borderColor="grey"
      mainColor="blue"
      value={value}
      onChange={() => {}}
      maxDate={new Date(2026, 4, 20)}
    />
  );
  const { rerender } = render(draw(''));
  const field = screen.getByLabelText('Born');
  // Month 4 is May, so this is one day past the limit.
  fireEvent.change(field, { target: { value: '2026-05-21' } });
  fireEvent.blur(field);
  expect(field.getAttribute('aria-invalid')).toBe('true');
  rerender(draw('2005-02-28'));
  expect(field.getAttribute('aria-invalid')).toBe('false');
});

it('is emptied with its form, and not while somebody types', () => {
  const draw = (value: string) => (
    <MomentInput
      accessibilityLabel="Day"
      borderColor="grey"
      mainColor="blue"
      value={value}
      onChange={() => {}}
    />
  );
  const { rerender } = render(draw('2026-05-21'));
  const field = screen.getByLabelText<HTMLInputElement>('Day');
  // With the focus in the field, the emptied `value` below must not wipe the text.
  act(() => field.focus());
  rerender(draw(''));
  expect(field.value).toBe('2026-05-21');
  act(() => field.blur());
  // A day comes first, so that emptying it is a change once more, now without focus.
  rerender(draw('2026-05-22'));
  rerender(draw(''));
  expect(field.value).toBe('');
});
