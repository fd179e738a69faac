/*
 * Renders the phone's WebFrame with a web view that shows only its label, so the title can be
 * found as text.
 */
import { render, screen } from '@testing-library/react';
import type { WebFrameProps } from './types';

jest.mock('react-native-webview', () => ({
  WebView: ({ accessibilityLabel }: { readonly accessibilityLabel: string }) => accessibilityLabel,
}));

const { WebFrame } = jest.requireActual<{ readonly WebFrame: (props: WebFrameProps) => React.JSX.Element }>(
  './WebFrame.native',
);

it('shows a followed link above all screens, where no navigator is near', () => {
  // Without `isCourse` no CourseEnd is mounted, whose useNavigation would throw here.
  render(<WebFrame uri="https://example.org" title="Rules of the workshop" />);
  expect(screen.getByText('Rules of the workshop')).toBeTruthy();
});
