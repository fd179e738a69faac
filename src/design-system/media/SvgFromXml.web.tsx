import { type ReactElement, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { cleanSvg } from './cleanSvg';

export interface SvgFromXmlProps {
  readonly xml?: string | null;
  readonly style?: StyleProp<ViewStyle>;
  readonly fill?: string;
  readonly accessibilityLabel?: string;
  /** Drawn for a text that is no drawing. */
  readonly fallback?: ReactElement;
}

/** Drawn as an image: whatever the text holds, nothing in it can act on the page. */
export const SvgFromXml = ({
  xml,
  style,
  fill = '#232323',
  accessibilityLabel = '',
  fallback,
}: SvgFromXmlProps) => {
  const [brokenDrawing, setBrokenDrawing] = useState<string>();
  const drawing = cleanSvg(xml, fill);
  if (!drawing || drawing === brokenDrawing) return fallback;
  return (
    <img
      src={`data:image/svg+xml,${encodeURIComponent(drawing)}`}
      alt={accessibilityLabel}
      draggable={false}
      onError={() => setBrokenDrawing(drawing)}
      style={StyleSheet.flatten(style) as object}
    />
  );
};
