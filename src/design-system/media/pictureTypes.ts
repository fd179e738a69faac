import type { ImageStyle, StyleProp } from 'react-native';

export interface PictureProps {
  readonly uri: string;
  readonly resizeMode?: 'cover' | 'contain' | 'fill';
  readonly style?: StyleProp<ImageStyle>;
  readonly onLoad?: () => void;
  readonly onError?: () => void;
  /** Without one, screen readers pass it over. */
  readonly label?: string;
}
