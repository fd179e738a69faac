import { act, fireEvent, render, screen } from '@testing-library/react';
import { Platform } from 'react-native';
import { DesignSystemProvider } from '@/design-system/provider/DesignSystemProvider';
import { MomentInput } from './MomentInput.native';

let mockTurn: (event: object, date: Date) => void = () => {};
jest.mock('@react-native-community/datetimepicker', () => ({
  __esModule: true,
  default: ({ onValueChange }: { readonly onValueChange: typeof mockTurn }) => {
    mockTurn = onValueChange;
    return null;
  },
}));

beforeEach(() => {
  jest.replaceProperty(Platform, 'OS', 'ios');
});
afterEach(() => jest.restoreAllMocks());

it('takes the day on which the wheel of an iPhone stands when it is confirmed, and none before', () => {
  const choose = jest.fn();
  render(
    <DesignSystemProvider>
      <MomentInput accessibilityLabel="Day" value="" onChange={choose} borderColor="grey" mainColor="blue" />
    </DesignSystemProvider>,
  );
  const press = (name: RegExp | string) => fireEvent.click(screen.getByRole('button', { name }));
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
