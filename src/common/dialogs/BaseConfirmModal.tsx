/*
 * Asks a question over a darkened screen and takes one of two answers. The two ready-made modals
 * fill in the words and colours of the confirming button and leave the rest to the base. Answers
 * are not called directly: they are handed to `close` from useDialogAnimation, which also supplies
 * the values that move the card and fade the backdrop.
 */
import { useRef } from 'react';
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { getWindowDimensions } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { RoundedButton } from '@/design-system/base/RoundedButton';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { PORTAL_Z_INDEX } from '@/design-system/provider/GlobalPortal';
import { Look } from '@/design-system/tokens/look';
import { ownLayer } from '@/design-system/tokens/ownLayer';
import { useTranslate } from '@/i18n/useTranslate';
import { useDialogAnimation } from './useDialogAnimation';

interface ConfirmModalProps {
  /**
   * Stands in the card and is also the dialog's label for screen readers.
   */
  readonly text?: string;
  readonly onConfirm?: () => void;
  /**
   * Handed on by the cancel button, a press on the dark area and the dialog layer. The confirming
   * button hands on `onConfirm` alone, so whatever both answers need belongs in both callbacks.
   */
  readonly onClose?: () => void;
  readonly confirmBtnText?: string;
  readonly confirmBtnColor?: string;
  readonly confirmBtnTextColor?: string;
  readonly confirmBtnStyle?: StyleProp<ViewStyle>;
  readonly confirmBtnTextStyle?: StyleProp<TextStyle>;
  /**
   * The value is used as a key twice, for the edge offset of the strip and for the card's style. A
   * new value would need an entry of the same name in `styles`.
   */
  readonly position?: 'bottom' | 'top';
}

/**
 * As much as the card's `maxHeight`, so a shift of this size covers the full height of a card
 * lying at the edge.
 */
const DISTANCE = 280;
/**
 * Both the card's greatest width and the limit for a wide window. At exactly 520 the card still
 * fills the width and touches its edge; from 521 on it stands 24 away from it with all corners
 * round.
 */
const CARD_WIDTH = 520;
/** The card is on its way before the screen darkens. */
const FADE_DELAY = 75;

/** A question with two answers. */
export const BaseConfirmModal = ({
  text,
  onConfirm,
  onClose,
  confirmBtnText,
  confirmBtnColor,
  confirmBtnTextColor,
  confirmBtnStyle,
  confirmBtnTextStyle,
  position = 'bottom',
}: ConfirmModalProps) => {
  const t = useTranslate();
  // Unknown dimensions count as a width of 0, which gives the narrow layout.
  const isWide = (useAppSelector(getWindowDimensions)?.width ?? 0) > CARD_WIDTH;
  // A positive `translateY` points down and a negative one up, so the distance leads past the edge
  // where the card stands: 280 for the bottom, -280 for the top.
  const { opacity, translateY, close } = useDialogAnimation(
    position === 'bottom' ? DISTANCE : -DISTANCE,
    FADE_DELAY,
  );
  // The layer gets the card, not the whole area. Its `tabIndex` of -1 lets code focus it without
  // making it a stop for the Tab key.
  const card = useRef<ViewInstance>(null);
  // Leaving through the layer takes the same path as the cancel button, so it never counts as a
  // yes.
  useDialogLayer(card, () => close(onClose));
  return (
    <View style={styles.area}>
      <Animated.View style={[styles.overlay, { opacity }]}>
        <Pressable aria-label={t('global-user:cancel')} onPress={() => close(onClose)} style={styles.fill} />
      </Animated.View>
      <Animated.View style={[styles.strip, { [position]: isWide ? 24 : 0 }, { transform: [{ translateY }] }]}>
        <View
          ref={card}
          tabIndex={-1}
          role="alertdialog"
          aria-modal
          aria-label={text}
          style={[styles.card, isWide ? styles.round : styles[position]]}
        >
          <DialogContent style={styles.question}>
            <Text style={styles.text}>{text}</Text>
          </DialogContent>
          <View style={styles.buttons}>
            <RoundedButton
              text={t('global-user:cancel')}
              textColor={Look.color.hint}
              btnStyle={styles.cancel}
              onPress={() => close(onClose)}
            />
            <RoundedButton
              text={confirmBtnText}
              textColor={confirmBtnTextColor}
              bgColor={confirmBtnColor}
              btnStyle={[styles.button, confirmBtnStyle]}
              textStyle={confirmBtnTextStyle}
              onPress={() => close(onConfirm)}
            />
          </View>
        </View>
      </Animated.View>
    </View>
  );
};

/**
 * The caller's props are spread last and win over the defaults. A key passed as undefined wins too
 * and takes the default away, so leave a key out to keep it.
 */
export const ConfirmModal = (props: ConfirmModalProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  return (
    <BaseConfirmModal
      confirmBtnText={t('global-user:validate')}
      confirmBtnColor={mainColor}
      confirmBtnTextColor={mainColorText}
      {...props}
    />
  );
};

/**
 * Works like ConfirmModal, but its colours are fixed and do not follow the design.
 */
export const DeletionModal = (props: ConfirmModalProps) => {
  const t = useTranslate();
  return (
    <BaseConfirmModal
      confirmBtnText={t('global-user:delete')}
      confirmBtnColor="red"
      confirmBtnTextColor="white"
      {...props}
    />
  );
};

/**
 * `bottom` and `top` round only the two corners that face the screen, as the others lie on its
 * edge. On wide windows `round` takes their place.
 */
const styles = StyleSheet.create({
  // A link from outside may ask while a sheet is open, which stays beneath.
  area: { ...StyleSheet.absoluteFill, zIndex: PORTAL_Z_INDEX + 1 },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.6)', ...ownLayer },
  fill: { flex: 1 },
  strip: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  card: {
    width: '100%',
    maxWidth: CARD_WIDTH,
    maxHeight: 280,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 28,
    backgroundColor: 'white',
  },
  round: { borderRadius: Look.corner.card },
  bottom: { borderTopStartRadius: Look.corner.card, borderTopEndRadius: Look.corner.card },
  top: { borderBottomStartRadius: Look.corner.card, borderBottomEndRadius: Look.corner.card },
  question: { alignItems: 'center' },
  text: { maxWidth: 280, textAlign: 'center', ...Look.type.text },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { minWidth: 110, height: 44 },
  cancel: { minWidth: 110, height: 44, borderWidth: 1.25, borderColor: Look.color.faint },
});
