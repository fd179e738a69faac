import type { StyleProp, ViewStyle } from 'react-native';

export interface PDFRendererProps {
  /** Address of a PDF file. */
  readonly source: string;
  readonly style?: StyleProp<ViewStyle>;
  readonly onPageChange?: (page: number) => void;
  readonly onError?: (error: unknown) => void;
}
