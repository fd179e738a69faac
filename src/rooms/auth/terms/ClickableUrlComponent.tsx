/*
 * Shows a sentence in which one phrase is a link. The phrase is looked up in the text and the
 * parts around it stay plain; without a url the phrase is plain too, and with neither text nor
 * phrase nothing is drawn.
 */
import { StyleSheet } from 'react-native';
import { openUrl } from '@/common/links/openUrl';
import { palette } from '@/design-system/earlier/palette';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';

interface ClickableUrlProps {
  readonly url?: string;
  readonly text?: string;
  readonly clickableText?: string;
}

/** A text of which one part is a link. */
export const ClickableUrlComponent = ({ url, text, clickableText }: ClickableUrlProps) => {
  if (!text && !clickableText) return null;
  const link =
    clickableText && url ? (
      <Body role="link" onPress={() => openUrl(url)} style={styles.link}>
        {clickableText}
      </Body>
    ) : (
      clickableText
    );
  const place = text && clickableText ? text.indexOf(clickableText) : -1;
  // For 'I accept the terms today' and 'the terms' the place is 9, which leaves 'I accept ' before
  // and ' today' after. A phrase that isn't found follows the whole text, with a space added
  // between them.
  const [before, after] =
    place < 0
      ? [text ? `${text} ` : '', '']
      : [text?.slice(0, place), text?.slice(place + (clickableText?.length ?? 0))];
  return (
    <Body type="regular-2" style={styles.text}>
      {before}
      {link}
      {after}
    </Body>
  );
};

const styles = StyleSheet.create({
  text: { flexShrink: 1, ...Look.type.hint, color: palette.darkBlue500 },
  link: { fontWeight: 'bold', textDecorationLine: 'underline' },
});
