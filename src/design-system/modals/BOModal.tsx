/*
 * Builds dialogs from a coloured header, a body that scrolls and a footer for buttons, inside a
 * RawModal. The parts are exported singly so that a dialog can be put together by hand;
 * BOConfirmModal is the ready arrangement for a question, and its three presets fix colour and
 * header icon. Visibility belongs to the owner: the buttons call its callbacks, and the dialog
 * closes when isVisible turns false.
 */
import type { ReactNode } from 'react';
import {
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { BOButton, BOIconButton } from '@/design-system/earlier/buttons';
import { colors, radius, spacing } from '@/design-system/earlier/tokens';
import { BOHeading4, Body1 } from '@/design-system/earlier/typography';
import { QuestionIcon } from '@/design-system/icons/general/QuestionIcon';
import { TrashIcon } from '@/design-system/icons/general/TrashIcon';
import { WarningIcon } from '@/design-system/icons/general/WarningIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import type { IconComponent, IconProps } from '@/design-system/icons/types';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import type { ConfirmProps } from './AppConfirmModal';
import { RawModal, type RawModalProps } from './RawModal';

/**
 * A least height, not a fixed one: the header grows with its title, so don't subtract this to find
 * the exact room for the body.
 */
export const BO_MODAL_HEADER_HEIGHT = 72;
/**
 * Fixed, and includes the top border of 1, which leaves 80 for padding and buttons.
 */
export const BO_MODAL_FOOTER_HEIGHT = 81;

interface BOModalProps extends Omit<RawModalProps, 'modalStyle'> {
  /**
   * Without a size no greatest width is set, and the dialog takes the full width that RawModal
   * leaves it.
   */
  readonly size?: 'medium' | 'big';
  readonly style?: StyleProp<ViewStyle>;
}

const MAX_WIDTHS = { medium: 600, big: 900 } as const;

/**
 * The caller's style follows the size, so a maxWidth in it wins over 600 or 900.
 */
export const BOModal = ({ size, style, ...modalProps }: BOModalProps) => (
  <RawModal
    {...modalProps}
    modalStyle={[{ borderRadius: radius.$300 }, size && { maxWidth: MAX_WIDTHS[size] }, style]}
  />
);

interface BOModalHeaderProps {
  /**
   * A string is drawn as a white heading. A function replaces that heading, so what it draws has
   * to choose a colour that reads on mainColor.
   */
  readonly children?: string | (() => ReactNode);
  readonly mainColor?: string;
  readonly Icon?: IconComponent;
  readonly iconWeight?: IconProps['weight'];
  /**
   * Absent: no cross in the header.
   */
  readonly onClose?: () => void;
}

export const BOModalHeader = ({
  children,
  mainColor = Tokens.color.background.brand.solid.default,
  Icon,
  iconWeight,
  onClose,
}: BOModalHeaderProps) => {
  const t = useTranslate();
  return (
    <View style={[styles.header, { backgroundColor: mainColor }]}>
      <View style={styles.headerTitle}>
        {Icon && <Icon size={32} color="white" weight={iconWeight} />}
        {typeof children === 'function' ? children() : <BOHeading4 color="white">{children}</BOHeading4>}
      </View>
      {onClose && (
        <BOIconButton
          variant="link"
          color="white"
          Icon={XIcon}
          iconSize={32}
          iconWeight="regular"
          onPress={onClose}
          accessibilityLabel={t('design-system:close')}
        />
      )}
    </View>
  );
};

/**
 * The body is as high as its content and is the part that gives way when the window is low: it
 * shrinks and scrolls, while header and footer stay in sight.
 */
export const BOModalBody = ({ children, style, contentContainerStyle }: ScrollViewProps) => (
  <ScrollView
    style={[styles.body, style]}
    contentContainerStyle={[styles.bodyContent, contentContainerStyle]}
  >
    {children}
  </ScrollView>
);

export const BOModalFooter = ({
  children,
  containerStyle,
}: {
  readonly children?: ReactNode;
  readonly containerStyle?: StyleProp<ViewStyle>;
}) => <View style={[styles.footer, containerStyle]}>{children}</View>;

interface BOConfirmModalProps extends ConfirmProps, Pick<RawModalProps, 'isVisible' | 'onClose'> {
  readonly HeaderIcon?: IconComponent;
}

/**
 * As in AppConfirmModal, cancelling falls back to onClose. The cross, the backdrop and Escape call
 * onClose even where onCancel is given.
 */
export const BOConfirmModal = ({
  isVisible,
  isLoading,
  title,
  description,
  mainColor,
  HeaderIcon,
  onConfirm,
  onClose,
  onCancel = onClose,
  confirmBtnLabel,
  closeBtnLabel,
}: BOConfirmModalProps) => {
  const t = useTranslate();
  // The title is handed on as the sole child of the header, because the header tests whether its
  // children are a function; text beside it would turn them into an array. A missing mainColor
  // reaches the header as undefined, so the brand colour applies there.
  return (
    <BOModal size="medium" isVisible={isVisible} onClose={onClose}>
      <BOModalHeader mainColor={mainColor} Icon={HeaderIcon} onClose={onClose}>
        {title}
      </BOModalHeader>
      <BOModalBody>
        {typeof description === 'function' ? description() : <Body1>{description}</Body1>}
      </BOModalBody>
      <BOModalFooter>
        <BOButton
          variant="secondary"
          color={colors.neutral.$60}
          onPress={onCancel}
          containerStyle={[styles.footerButton, styles.cancelButton]}
          buttonStyle={styles.shrinking}
        >
          {closeBtnLabel ?? t('design-system:cancel')}
        </BOButton>
        <BOButton
          color={mainColor}
          isLoading={isLoading}
          onPress={onConfirm}
          containerStyle={styles.footerButton}
          buttonStyle={styles.shrinking}
        >
          {confirmBtnLabel ?? t('design-system:confirm')}
        </BOButton>
      </BOModalFooter>
    </BOModal>
  );
};

/**
 * Both omitted props are set after the spread by the presets, so the icon and the colour of header
 * and confirming button stay matched.
 */
type PresetProps = Omit<BOConfirmModalProps, 'mainColor' | 'HeaderIcon'>;

export const BOWarningModal = (modalProps: PresetProps) => (
  <BOConfirmModal {...modalProps} mainColor={colors.warning.normal} HeaderIcon={WarningIcon} />
);
export const BODeleteModal = (modalProps: PresetProps) => (
  <BOConfirmModal {...modalProps} mainColor={colors.error.normal} HeaderIcon={TrashIcon} />
);
export const BOQuestionModal = (modalProps: PresetProps) => (
  <BOConfirmModal {...modalProps} mainColor={colors.purple.$60} HeaderIcon={QuestionIcon} />
);

/**
 * The footer buttons start at 180 each with 16 between them, 376 in all. In a row of 316 the
 * margin stays and the two shrink alike, to 150 each. The shrinking style lets the button inside
 * follow its container, with less padding so that the words keep their room.
 */
const styles = StyleSheet.create({
  header: {
    width: '100%',
    // Higher for a title that takes several lines on a phone.
    minHeight: BO_MODAL_HEADER_HEIGHT,
    paddingVertical: spacing.$2,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingStart: spacing.$8,
    paddingEnd: spacing.$6,
  },
  headerTitle: { flexDirection: 'row', alignItems: 'center', gap: 8, flexShrink: 1 },
  body: { flexGrow: 0, flexShrink: 1 },
  bodyContent: { padding: spacing.$8 },
  footer: {
    height: BO_MODAL_FOOTER_HEIGHT,
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingHorizontal: spacing.$8,
    paddingVertical: spacing.$4,
    borderTopWidth: 1,
    borderTopColor: colors.neutral.$20,
  },
  cancelButton: { marginEnd: 16 },
  // As wide as ever where there is room, and both in sight on a phone.
  footerButton: { minWidth: 0, flexBasis: 180, flexShrink: 1 },
  shrinking: { minWidth: 0, paddingHorizontal: 8 },
});
