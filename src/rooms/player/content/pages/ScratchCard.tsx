/*
 * Shows a card's question and keeps its answer under a layer until it is opened. The answer is
 * already laid out beneath the layer, so rubbing uncovers it bit by bit. The layer's onOpen and
 * the button both set the same state, which removes the layer, reveals the answer to screen
 * readers and turns its links on.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { getMainColor } from '@/core/context/design/designSelectors';
import {
  type FlashCard,
  getFlashCardBackImage,
  getFlashCardFrontImage,
} from '@/core/model/chapter/flashCards';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { ScratchLayer } from './ScratchLayer';

/** The question stays in sight while the answer below it is scratched free, or opened by a button. */
export const ScratchCard = ({ card }: { readonly card: FlashCard }) => {
  const t = useTranslate();
  // The layer needs a definite color, so a grey hint tone steps in when the design has no main
  // color.
  const mainColor = useAppSelector(getMainColor) ?? Look.color.hint;
  // Nothing here sets it back to false. A card is closed again by mounting it anew, which the
  // parent does through its key.
  const [isOpen, setIsOpen] = useState(false);
  // A picture counts as content only when its side has no text, since it then carries the question
  // or the answer by itself.
  const picture = getFlashCardFrontImage(card);
  const answerPicture = getFlashCardBackImage(card);
  // ScratchLayer comes last in the answer's side so that it is drawn above the words. While it
  // lies there the answer is aria-hidden, or a screen reader would give it away.
  return (
    <View style={styles.column}>
      <View style={styles.card}>
        <View style={styles.side}>
          {picture && (
            <CachedImage
              isContent={!card.frontContent?.text}
              url={picture}
              resizeMode="contain"
              style={styles.picture}
            />
          )}
          <MDRenderNative text={card.frontContent?.text} fontSize={20} alignment="center" hasLinks={false} />
        </View>
        <View style={[styles.side, styles.answer]}>
          <View aria-hidden={!isOpen} role="status" style={styles.words}>
            {answerPicture && (
              <CachedImage
                isContent={!card.backContent?.text}
                url={answerPicture}
                resizeMode="contain"
                style={styles.answerPicture}
              />
            )}
            <MDRenderNative
              text={card.backContent?.text}
              fontSize={20}
              alignment="center"
              hasLinks={isOpen}
              textStyle={styles.bold}
            />
          </View>
          {!isOpen && <ScratchLayer color={mainColor} onOpen={() => setIsOpen(true)} />}
        </View>
      </View>
      <APPLabelButtonDWQ
        size="medium"
        variant="secondary-default"
        color={mainColor}
        label={t('global-user:lesson.chapter.button.scratchCard')}
        isDisabled={isOpen}
        onPress={() => setIsOpen(true)}
        containerStyle={styles.button}
      />
    </View>
  );
};

/**
 * The card clips its children, or the layer's square corners would stick out of the rounded ones.
 * The answer's least height leaves room to rub even for a single word: at 420 by 140 the layer
 * counts 10 by 4 squares of 44, and 20 of them must be touched to open it.
 */
const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 420, alignSelf: 'center', gap: 16 },
  card: {
    overflow: 'hidden',
    borderRadius: Look.corner.card,
    backgroundColor: Look.color.surface,
    ...Tokens.shadow.medium,
  },
  side: { alignItems: 'center', gap: 12, padding: 20 },
  picture: { width: 160, height: 160 },
  answer: { minHeight: 140, justifyContent: 'center', backgroundColor: Look.color.page },
  answerPicture: { width: 96, height: 96 },
  words: { width: '100%', alignItems: 'center', gap: 12 },
  bold: { fontWeight: 'bold' },
  button: { alignSelf: 'center' },
});
