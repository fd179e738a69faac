/*
 * Drives DatePicker through its text box and the calendar's buttons, found by their accessible
 * names, and checks the text and the calls of onChange. Each test awaits open before its first
 * press, because the helper focuses the field and then waits for buttons to appear.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { DesignSystemProvider } from '@/design-system/provider/DesignSystemProvider';
import { DatePicker } from './DatePicker';

/**
 * Months count from 0, so the bounds are 1 March 2024 and 31 December 2035: twelve years, which
 * fit on one page.
 */
const BOUNDS = { minDate: new Date(2024, 2, 1), maxDate: new Date(2035, 11, 31), locale: 'en' } as const;

const open = (picker: ReactElement) => {
  render(<DesignSystemProvider>{picker}</DesignSystemProvider>);
  fireEvent.focus(screen.getByRole('textbox'));
  return screen.findAllByRole('button');
};
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const getText = () => screen.getByRole<HTMLInputElement>('textbox').value;

it('takes a range of days, never the wrong way round', async () => {
  const onChange = jest.fn();
  await open(<DatePicker {...BOUNDS} mode="range" currentDate={new Date(2024, 2, 15)} onChange={onChange} />);

  press('Date picker 10 March 2024');
  // This day lies before the waiting first day, so it neither calls onChange nor changes the text.
  press('Date picker 5 March 2024');
  expect(onChange).toHaveBeenCalledTimes(1);
  expect(getText()).toBe('10 Mar 2024');

  press('Date picker 12 March 2024');
  expect(onChange).toHaveBeenLastCalledWith({
    startDate: new Date(2024, 2, 10),
    endDate: new Date(2024, 2, 12),
  });
  expect(getText()).toBe('10 Mar 2024 - 12 Mar 2024');
  // No day of March is left to find, which shows that the panel has closed.
  expect(screen.queryByRole('button', { name: /March/ })).toBeNull();
});

it('moves through months and years without choosing', async () => {
  const onChange = jest.fn();
  await open(<DatePicker {...BOUNDS} currentDate={new Date(2025, 0, 31)} onChange={onChange} />);

  // February 2025 has 28 days, so the 31st is shortened.
  press('next');
  expect(getText()).toBe('28 Feb 2025');
  // The first press leads from days to months, the second from months to years.
  press('February 2025');
  press('February 2025');
  press('2024');
  expect(getText()).toBe('28 Feb 2024');
  press('February 2024');
  press('March');
  expect(getText()).toBe('28 Mar 2024');
  // March 2024 holds the lower bound, so there is no going further back.
  expect(screen.getByRole('button', { name: 'prev' }).getAttribute('aria-disabled')).toBe('true');
  expect(onChange).not.toHaveBeenCalled();

  press('Date picker 1 March 2024');
  expect(onChange).toHaveBeenCalledWith(new Date(2024, 2, 1));
});
