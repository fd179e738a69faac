/*
 * Checks which taps on RoundedButton reach its onPress, under a debounce and while it is loading
 * or disabled.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { RoundedButton } from './RoundedButton';

// The press limit reads Date.now, which the fake clock moves along with the timers.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// The tap at 500 comes 500 after the first and is dropped; the one at 1300 comes 800 after that
// and passes.
it('sends once for a double tap, though each drawing brings a new handler', () => {
  const sent: string[] = [];
  const draw = (name: string) => (
    <RoundedButton text="Send" debounceTime={725} onPress={() => sent.push(name)} />
  );
  const { rerender } = render(draw('first'));
  const tap = () => fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  tap();
  rerender(draw('second'));
  jest.advanceTimersByTime(500);
  tap();
  jest.advanceTimersByTime(800);
  tap();
  expect(sent).toEqual(['first', 'second']);
});

it.each([{ isLoading: true }, { disabled: true }])('does nothing while %p', (state) => {
  const onPress = jest.fn();
  render(<RoundedButton text="Send" onPress={onPress} {...state} />);
  fireEvent.click(screen.getByRole('button', { name: 'Send' }));
  expect(onPress).not.toHaveBeenCalled();
});
