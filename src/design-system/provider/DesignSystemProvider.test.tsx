/*
 * Checks that portal content comes and goes with its component, and that a toast raised by a plain
 * function call reaches the screen.
 */
import { render, screen } from '@testing-library/react';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Body } from '@/design-system/typography/Body';
import { DesignSystemProvider } from './DesignSystemProvider';
import { GlobalPortal } from './GlobalPortal';

const Screen = ({ isOpen }: { readonly isOpen: boolean }) => (
  <DesignSystemProvider>
    {isOpen && (
      <GlobalPortal>
        <Body>In the layer</Body>
      </GlobalPortal>
    )}
  </DesignSystemProvider>
);

it('draws portals while they are there, and toasts from any code', async () => {
  const { rerender } = render(<Screen isOpen />);
  expect(screen.getByText('In the layer')).toBeTruthy();
  rerender(<Screen isOpen={false} />);
  expect(screen.queryByText('In the layer')).toBeNull();

  defaultErrorToast();
  // The toast host imports its component on demand, so the text is awaited; the portal's content
  // is there at once.
  expect(await screen.findByText('An error occurred, please try again later')).toBeTruthy();
});
