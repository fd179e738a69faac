/*
 * Asks a question in an AppModal, with a confirming and a cancelling button below the text. The
 * window decides between two layouts: large headings with buttons side by side, or smaller ones
 * with buttons stacked. Pressing a button just calls the owner's callback; the dialog goes when
 * the owner changes isVisible. The three presets at the end fix the main colour and pass
 * everything else through.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppButton } from '@/design-system/earlier/buttons';
import { colors, spacing } from '@/design-system/earlier/tokens';
import { AppHeading3, AppHeading5, Body1, Body3 } from '@/design-system/earlier/typography';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { AppModal, type AppModalProps } from './AppModal';
import { DialogContent } from './DialogContent';
import { MAX_APP_CONFIRM_MODAL_WIDTH, useIsLargeConfirmAppModal } from './modalLayout';

/** A text, or what draws something else in its place. */
type Renderable = string | (() => ReactNode);

export interface ConfirmProps {
  readonly title?: Renderable;
  readonly description?: Renderable;
  readonly mainColor?: string;
  /**
   * Confirming doesn't close by itself: the owner sets isVisible to false, at once or when its
   * work is done.
   */
  readonly onConfirm?: () => void;
  /** Absent: cancelling closes. */
  readonly onCancel?: () => void;
  readonly confirmBtnLabel?: string;
  readonly closeBtnLabel?: string;
  /**
   * Goes to the confirming button alone; cancelling, the backdrop and Escape stay as they are.
   */
  readonly isLoading?: boolean;
}

/**
 * The style is left out because the dialog sets its own, and children because title and
 * description take their place.
 */
interface AppConfirmModalProps extends ConfirmProps, Omit<AppModalProps, 'children' | 'style'> {
  readonly closeBtnColor?: string;
}

/**
 * Cancelling falls back to onClose, but not the other way round: with both given, the cancelling
 * button calls onCancel, while the backdrop and Escape call onClose.
 */
export const AppConfirmModal = ({
  title,
  description,
  mainColor,
  onConfirm,
  onClose,
  onCancel = onClose,
  confirmBtnLabel,
  closeBtnLabel,
  closeBtnColor = colors.neutral.$100,
  isLoading,
  isOverlayAccessible = true,
  overlayAccessibilityLabel,
  ...modalProps
}: AppConfirmModalProps) => {
  const t = useTranslate();
  const isLarge = useIsLargeConfirmAppModal();
  // These sizes hold for strings. A title or description given as a function is called in their
  // place, and has to bring its own lettering, centring and margin.
  const Title = isLarge ? AppHeading3 : AppHeading5;
  const Description = isLarge ? Body1 : Body3;
  const buttonContainer = isLarge ? styles.wideButton : undefined;
  // The label from the caller or the translation is always set here, and it is what gives the
  // backdrop its button role in RawModal.
  return (
    <AppModal
      {...modalProps}
      onClose={onClose}
      isOverlayAccessible={isOverlayAccessible}
      overlayAccessibilityLabel={overlayAccessibilityLabel ?? t('design-system:closeModal')}
      style={[styles.surface, isLarge && styles.largeSurface]}
    >
      <DialogContent>
        {typeof title === 'function' ? title() : <Title style={styles.title}>{title}</Title>}
        {typeof description === 'function' ? (
          description()
        ) : (
          <Description style={styles.centred}>{description}</Description>
        )}
      </DialogContent>
      <View style={isLarge ? styles.row : styles.column}>
        <AppButton
          size="medium"
          color={mainColor}
          isLoading={isLoading}
          onPress={onConfirm}
          containerStyle={buttonContainer}
        >
          {confirmBtnLabel ?? t('design-system:confirm')}
        </AppButton>
        <AppButton
          size="medium"
          variant="secondary"
          color={closeBtnColor}
          onPress={onCancel}
          containerStyle={buttonContainer}
        >
          {closeBtnLabel ?? t('design-system:cancel')}
        </AppButton>
      </View>
    </AppModal>
  );
};

/**
 * Main colour is omitted because each preset sets it after the spread.
 */
type PresetProps = Omit<AppConfirmModalProps, 'mainColor'>;

export const AppWarningModal = (modalProps: PresetProps) => (
  // White words stand on it.
  <AppConfirmModal {...modalProps} mainColor={Tokens.color.text.warning.secondary} />
);
export const AppDeleteModal = (modalProps: PresetProps) => (
  <AppConfirmModal {...modalProps} mainColor={colors.error.normal} />
);
export const AppQuestionModal = (modalProps: PresetProps) => (
  <AppConfirmModal {...modalProps} mainColor={colors.purple.$60} />
);

/**
 * AppModal puts the style it receives after its own, so the maxWidth of surface replaces the
 * general one, and largeSurface then replaces the padding of surface.
 */
const styles = StyleSheet.create({
  surface: { maxWidth: MAX_APP_CONFIRM_MODAL_WIDTH, padding: spacing.$6 },
  largeSurface: { padding: spacing.$8 },
  title: { textAlign: 'center', marginBottom: 8 },
  centred: { textAlign: 'center' },
  column: { marginTop: spacing.$4, gap: 4 },
  // The confirming button comes first for the keyboard, and stands at the end for the eye.
  row: { marginTop: spacing.$6, flexDirection: 'row-reverse', justifyContent: 'space-between' },
  wideButton: { width: 220, flexShrink: 1 },
});
