import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { cleanSvg } from './cleanSvg';

export interface SvgFromXmlProps {
  readonly xml?: string | null;
  readonly style?: StyleProp<ViewStyle>;
  readonly fill?: string;
  readonly accessibilityLabel?: string;
}

/** Drawn as an image: whatever the text holds, nothing in it can act on the page. */
export const SvgFromXml = ({ xml, style, fill = '#232323', accessibilityLabel = '' }: SvgFromXmlProps) => {
  const drawing = cleanSvg(xml, fill);
  return drawing ? (
    <img
      src={`data:image/svg+xml,${encodeURIComponent(drawing)}`}
      alt={accessibilityLabel}
      draggable={false}
      style={StyleSheet.flatten(style) as object}
    />
  ) : null;
};
