/*
 * Passes the text through cleanSvg and lets react-native-svg draw the result across a view that
 * carries the style and label. Where no drawing is left, the fallback is returned without that
 * view.
 */
import { View } from 'react-native';
import { SvgCss } from 'react-native-svg/css';
import { cleanSvg } from './cleanSvg';
import type { SvgFromXmlProps } from './SvgFromXml.web';

export const SvgFromXml = ({
  xml,
  style,
  fill = '#232323',
  accessibilityLabel,
  fallback,
}: SvgFromXmlProps) => {
  const drawing = cleanSvg(xml, fill);
  if (!drawing) return fallback;
  return (
    <View style={style} accessible={Boolean(accessibilityLabel)} accessibilityLabel={accessibilityLabel}>
      <SvgCss xml={drawing} width="100%" height="100%" fallback={fallback} onError={() => {}} />
    </View>
  );
};
