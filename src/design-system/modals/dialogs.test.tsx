/*
 * Checks how dialogs and sheets treat the keyboard: where the focus goes when one opens, what
 * Escape closes, and where the focus returns. The components are drawn inside the real
 * DesignSystemProvider, and fake timers carry the animations forward. Each test focuses the
 * opening button by hand, if it has one, then opens, waits, closes and waits again, since focus is
 * checked after the animations.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { AppBottomSheet } from '@/design-system/bottom-sheet/AppBottomSheet';
import { AppButton } from '@/design-system/earlier/buttons';
import { DesignSystemProvider } from '@/design-system/provider/DesignSystemProvider';
import { AppConfirmModal } from './AppConfirmModal';
import { AppModal } from './AppModal';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * A second is longer than both the opening of 275 ms and the closing of 190 ms in RawModal. The
 * async form also lets promises settle between timers, and act applies the state changes.
 */
const wait = (ms = 1000) => act(() => jest.advanceTimersByTimeAsync(ms));

/**
 * One press opens both dialogs in the same render, the hardest case for their order. Each onClose
 * takes out its own title alone, so the test can tell which dialog an Escape reached.
 */
const TwoDialogs = () => {
  const [open, setOpen] = useState<readonly string[]>([]);
  return (
    <DesignSystemProvider>
      <AppButton onPress={() => setOpen(['First', 'Second'])}>Open</AppButton>
      {open.map((title) => (
        <AppConfirmModal
          key={title}
          isVisible
          title={title}
          onClose={() => setOpen((titles) => titles.filter((other) => other !== title))}
        />
      ))}
    </DesignSystemProvider>
  );
};

it('leaves one dialog for each Escape and gives the focus back', async () => {
  render(<TwoDialogs />);
  const opener = screen.getByRole('button', { name: 'Open' });
  // Needed because fireEvent.click sends just the click event and, unlike a real press, doesn't
  // move the focus.
  act(() => opener.focus());
  fireEvent.click(opener);
  await wait();
  // The dialog drawn last is the upper one, and the focus has to be inside it.
  expect(screen.getAllByRole('dialog').at(-1)?.contains(document.activeElement)).toBe(true);

  fireEvent.keyDown(document.body, { key: 'Escape' });
  await wait();
  // The first Escape takes Second and leaves First: anything() matches whatever is not null or
  // undefined.
  expect([screen.queryByText('First'), screen.queryByText('Second')]).toEqual([expect.anything(), null]);
  fireEvent.keyDown(document.body, { key: 'Escape' });
  await wait();
  // Checked after both are gone: the focus must come back to the button, not stop at a dialog that
  // no longer exists.
  expect(document.activeElement).toBe(opener);
});

/**
 * The field takes the focus as it mounts, so the sheet can't rely on finding the opener focused
 * once its own content is there.
 */
const SheetWithField = () => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <DesignSystemProvider>
      <AppButton onPress={() => setIsOpen(true)}>Open</AppButton>
      {isOpen && (
        <AppBottomSheet disableActionButton onClose={() => setIsOpen(false)}>
          <TextInput autoFocus aria-label="Name" />
        </AppBottomSheet>
      )}
    </DesignSystemProvider>
  );
};

it('leaves by Escape out of a field that took the focus at once, and gives it back', async () => {
  render(<SheetWithField />);
  const opener = screen.getByRole('button', { name: 'Open' });
  act(() => opener.focus());
  fireEvent.click(opener);
  await wait();
  const field = screen.getByLabelText('Name');
  expect(document.activeElement).toBe(field);
  // Sent to the field itself, so the key has to work from inside a text input too.
  fireEvent.keyDown(field, { key: 'Escape' });
  await wait();
  expect(document.activeElement).toBe(opener);
});

it('tells once that a sheet was closed, however often it is pressed away', async () => {
  // A bare mock: the owner doesn't take the sheet away, so its disappearance at the end is the
  // sheet's own doing.
  const onClose = jest.fn();
  render(
    <DesignSystemProvider>
      <AppBottomSheet disableActionButton onClose={onClose} />
    </DesignSystemProvider>,
  );
  await wait();
  const backdrop = screen.getByLabelText('Close');
  // Two presses and one Escape follow without a wait, so the later two arrive while the sheet is
  // closing: three attempts, one call.
  fireEvent.click(backdrop);
  fireEvent.click(backdrop);
  fireEvent.keyDown(document.body, { key: 'Escape' });
  await wait();
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('dialog')).toBeNull();
});

it('is named like what opened it, and gives the focus back, though its page was covered before it came', async () => {
  const draw = (isOpen: boolean) => (
    <DesignSystemProvider>
      <AppButton>All levels</AppButton>
      {isOpen && <AppModal isVisible />}
    </DesignSystemProvider>
  );
  const { rerender, container } = render(draw(false));
  const opener = screen.getByRole('button', { name: 'All levels' });
  act(() => opener.focus());
  // Browsers take the focus away from a control whose page is covered.
  container.setAttribute('inert', '');
  // The button has lost the focus before the modal is drawn, so the opener can't be read from
  // document.activeElement at that moment.
  act(() => opener.blur());
  rerender(draw(true));
  await wait();
  // AppModal is given no label here, so the name can come just from the button that had the focus
  // before.
  expect(document.activeElement?.getAttribute('aria-label')).toBe('All levels');
  // Uncovers the page before the dialog goes, because an inert button can't take the focus back in
  // a browser.
  container.removeAttribute('inert');
  rerender(draw(false));
  await wait();
  expect(document.activeElement).toBe(opener);
});
