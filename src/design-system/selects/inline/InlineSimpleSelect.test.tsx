/*
 * Checks the simple inline select through the DOM: the delayed search, the reset on opening again,
 * clearing, and which options can be chosen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { InlineSimpleSelect } from './InlineSimpleSelect';

/**
 * The last value is 0, which is falsy yet still listed: the second test expects that pressing it
 * chooses nothing.
 */
const options = [
  { value: 'fr', label: 'French' },
  { value: 'en', label: 'English' },
  { value: 0, label: 'None' },
];

// The search waits on a timer, so the tests move the clock themselves.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The selected value stays "fr" because the mock feeds nothing back, so the bar can be found as
 * "French" throughout. `labels` uses a query that gives an empty array when the list is closed and
 * does not throw.
 */
const draw = () => {
  const onSelect = jest.fn();
  render(
    <InlineSimpleSelect
      options={options}
      selectedOptionValue="fr"
      onSelect={onSelect}
      isSearchable
      isClearable
      searchPlaceholder="Search"
    />,
  );
  const bar = () => screen.getByRole('button', { name: 'French' });
  const labels = () => screen.queryAllByRole('option').map(({ textContent }) => textContent);
  return { onSelect, bar, labels };
};

it('searches half a second after the last key, and opens again with everything', () => {
  const { bar, labels } = draw();
  fireEvent.click(bar());
  fireEvent.change(screen.getByPlaceholderText('Search'), { target: { value: 'ENGL' } });
  // No time has passed yet, so the list is still whole.
  expect(labels()).toHaveLength(3);
  act(() => jest.advanceTimersByTime(500));
  expect(labels()).toEqual(['English']);
  // The first click closes the list, the second opens it again.
  fireEvent.click(bar());
  fireEvent.click(bar());
  expect(labels()).toHaveLength(3);
});

it('takes the choice back without closing the list, and chooses only what has a value', () => {
  const { onSelect, bar, labels } = draw();
  fireEvent.click(bar());
  fireEvent.click(screen.getByRole('button', { name: /clear/i }));
  fireEvent.click(screen.getByText('None'));
  expect(labels()).toHaveLength(3);
  fireEvent.click(screen.getByText('English'));
  // Exactly two calls: one from the clear button and one from English, with none from the press on
  // None between them.
  expect(onSelect.mock.calls).toEqual([[''], ['en']]);
  expect(labels()).toEqual([]);
});
