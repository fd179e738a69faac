import type { Ref } from 'react';
import type { ScrollViewInstance, ScrollViewProps } from 'react-native';
import { KeyboardAwareScrollView, KeyboardProvider } from 'react-native-keyboard-controller';
import { spacing } from '@/design-system/earlier/tokens';

/**
 * Moves the field in which someone types above the keyboard. It fills a page: in a dialog, which is as high as its
 * content and ends where the keyboard begins, `DialogContent` does the same.
 */
export const KeyboardScrollView = ({
  ref,
  ...scrollProps
}: ScrollViewProps & { readonly ref?: Ref<ScrollViewInstance> }) => (
  <KeyboardProvider>
    <KeyboardAwareScrollView {...scrollProps} ref={ref as never} bottomOffset={spacing.$4} />
  </KeyboardProvider>
);
