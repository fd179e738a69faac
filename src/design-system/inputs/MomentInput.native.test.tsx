/*
 * Checks what the native field reports when a day is chosen on an iPhone's wheel. The picker is
 * replaced by a mock that draws nothing and leaves its latest `onValueChange` in `mockTurn`,
 * through which a test turns the wheel. The field must be opened first, since only then is the
 * picker rendered.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Platform } from 'react-native';
import { DesignSystemProvider } from '@/design-system/provider/DesignSystemProvider';
import type { MomentInputProps } from './dateInputTypes';
import { MomentInput } from './MomentInput.native';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use an outer variable only if the
 * name begins with `mock`.
 */
let mockTurn: (event: object, date: Date) => void = () => {};
jest.mock('@react-native-community/datetimepicker', () => ({
  __esModule: true,
  default: ({ onValueChange }: { readonly onValueChange: typeof mockTurn }) => {
    mockTurn = onValueChange;
    return null;
  },
}));

beforeEach(() => {
  // The field draws another picker for each platform. `restoreAllMocks` puts the real value back.
  jest.replaceProperty(Platform, 'OS', 'ios');
});
afterEach(() => jest.restoreAllMocks());

const draw = (props: Partial<MomentInputProps>) => {
  const choose = jest.fn();
  render(
    <DesignSystemProvider>
      <MomentInput
        accessibilityLabel="Day"
        value=""
        onChange={choose}
        borderColor="grey"
        mainColor="blue"
        {...props}
      />
    </DesignSystemProvider>,
  );
  return choose;
};
const press = (name: RegExp | string) => fireEvent.click(screen.getByRole('button', { name }));

it('takes the day on which the wheel of an iPhone stands when it is confirmed, and none before', () => {
  const choose = draw({});
  // Months count from 0, so day 15 is 2027-01-15.
  const turnTo = (day: number) => act(() => mockTurn({}, new Date(2027, 0, day, 12)));

  press('Day');
  turnTo(8);
  press(/cancel/i);
  press('Day');
  turnTo(14);
  turnTo(15);
  expect(choose).not.toHaveBeenCalled();
  press(/confirm/i);
  expect(choose.mock.calls).toEqual([['2027-01-15']]);
  expect(screen.queryByRole('dialog')).toBeNull();
});

// Today lies after 2001, so the wheel starts at `maxDate` and gives that day without being turned.
it('takes the nearest day that can be chosen, on which the wheel stands, where today is out of bounds', () => {
  const choose = draw({ minDate: new Date(2001, 0, 1, 12), maxDate: new Date(2001, 11, 31, 12) });
  press('Day');
  press(/confirm/i);
  expect(choose.mock.calls).toEqual([['2001-12-31']]);
});
