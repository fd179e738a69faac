import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PDFRendererProps {
  /** Address of a PDF file. */
  readonly source: string;
  /** Shown while the file is on its way. */
  readonly waiting: ReactNode;
  readonly style?: StyleProp<ViewStyle>;
  readonly onPageChange?: (page: number) => void;
  readonly onError?: (error: unknown) => void;
}
