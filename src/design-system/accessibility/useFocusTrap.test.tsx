/*
 * Mounts a small dialog and drives the focus trap with synthetic Tab presses, reading the result
 * from document.activeElement and from whether the browser's own move was cancelled. Each press
 * starts where the previous one left the focus, so the order of the steps matters.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { useFocusTrap } from './useFocusTrap';

const Trap = () => {
  const container = useRef<ViewInstance>(null);
  useFocusTrap(container);
  return (
    <div ref={container as never} tabIndex={-1} role="dialog">
      <input aria-label="first" />
      <button type="button" disabled aria-label="disabled" />
      <button type="button" aria-label="last" />
      <button type="button" tabIndex={-1} aria-label="not reached by keys" />
    </div>
  );
};

it('goes round at both ends and leaves the rest to the browser', () => {
  render(<Trap />);
  const [first, last] = [screen.getByLabelText('first'), screen.getByLabelText('last')];
  screen.getByRole('dialog').focus();
  fireEvent.keyDown(screen.getByRole('dialog'), { key: 'Tab', shiftKey: true });
  expect(document.activeElement).toBe(last);
  fireEvent.keyDown(last, { key: 'Tab' });
  expect(document.activeElement).toBe(first);
  // fireEvent returns false once preventDefault was called: true means the browser moves on from
  // here by itself.
  expect(fireEvent.keyDown(first, { key: 'Tab' })).toBe(true);
  expect(fireEvent.keyDown(first, { key: 'Tab', shiftKey: true })).toBe(false);
  expect(document.activeElement).toBe(last);
});
