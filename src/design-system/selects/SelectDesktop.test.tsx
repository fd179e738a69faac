/*
 * Opens the select with a mock as its change handler, then checks which ids each press hands out
 * and when the list goes away. One test covers a single choice, the other a multiple one.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { DesignSystemProvider } from '@/design-system/provider/DesignSystemProvider';
import { SelectDesktop } from './SelectDesktop';
import type { SelectType } from './selection';

const items = [
  { id: 1, label: 'Lift' },
  { id: 2, label: 'Shop floor' },
  { id: 3, label: 'Office', isDisabled: true },
];

/**
 * Waits until an option is shown before it returns, so that the tests can press at once. The
 * selected ids stay as given, since the mock never feeds a change back.
 */
const open = async (type: SelectType, selectedIds: readonly number[]) => {
  const onChange = jest.fn();
  render(
    <DesignSystemProvider>
      <SelectDesktop
        label="Place"
        size="medium"
        type={type}
        items={items}
        selectedIds={selectedIds}
        onSelectedIdsChange={onChange}
      />
    </DesignSystemProvider>,
  );
  fireEvent.click(screen.getByRole('button', { name: /^Place/ }));
  await screen.findByText('Shop floor');
  return onChange;
};

it('hands out a single choice, and closes', async () => {
  const onChange = await open('select', [1]);
  // A disabled option neither reports a change nor closes the list, as the next press still finds
  // its option.
  fireEvent.click(screen.getByText('Office'));
  expect(onChange).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('Shop floor'));
  expect(onChange.mock.calls).toEqual([[[2]]]);
  await waitFor(() => expect(screen.queryByText('Shop floor')).toBeNull());
});

it('hands out each change of a multiple choice, and stays open until Escape', async () => {
  const onChange = await open('multi-select', [1]);
  fireEvent.click(screen.getByText('Shop floor'));
  fireEvent.click(screen.getByText('Select all'));
  // Both changes start from [1]: the first adds 2, the second holds all ids, that of the disabled
  // option too.
  expect(onChange.mock.calls).toEqual([[[1, 2]], [[1, 2, 3]]]);
  fireEvent.keyDown(document.body, { key: 'Escape' });
  await waitFor(() => expect(screen.queryByText('Select all')).toBeNull());
});
