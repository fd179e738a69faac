/*
 * Asks for a text in a modal and hands it to the parent in one of two ways: confirmed, or given
 * back on closing. While typing, the text lives in local state and the parent hears nothing of it.
 * The submit key and the check button share one confirm function. There is no open or closed state
 * here, so the parent decides how long the dialog is rendered.
 */
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { FloatingIconButton } from '@/design-system/buttons/FloatingIconButton';
import { colors } from '@/design-system/earlier/tokens';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Look } from '@/design-system/tokens/look';
import { useIsLargeFontSizeEnabled } from '@/design-system/typography/fontTokens';
import { useTranslate } from '@/i18n/useTranslate';

interface ZoneNameDialogProps {
  /**
   * Read on the first render alone. To start with the text of another zone, the dialog has to be
   * mounted anew; changing this prop while it is open leaves the field as it is.
   */
  readonly startText: string;
  /**
   * Gets the text exactly as typed, without trimming, and is not called with an empty one.
   * Confirming therefore can't erase a name.
   */
  readonly onConfirm: (name: string) => void;
  /** Closed without a decision: the text is given back, to go on with it later. */
  readonly onClose: (text: string) => void;
}

const TEXTS = 'global-user:lesson.chapter.quizz.imagemap';

/** Asks for the name of an area. */
export const ZoneNameDialog = ({ startText, onConfirm, onClose }: ZoneNameDialogProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  // Widens the field from 200 to 280, so that larger letters leave room for about as much text.
  const hasLargeFont = useIsLargeFontSizeEnabled();
  const [text, setText] = useState(startText);
  const confirm = (): void => {
    // The disabled button isn't enough, since the submit key of the keyboard gets here without it.
    // A single space does count as text.
    if (text) onConfirm(text);
  };
  return (
    <GlobalPortal>
      <SimpleModal
        onClose={() => onClose(text)}
        containerStyle={[styles.card, { maxWidth: isLarge ? 330 : '95%' }]}
      >
        <Text style={styles.legend}>{t(`${TEXTS}.freeTextAnswerLegend`)}</Text>
        <View style={styles.row}>
          <TextInput
            autoFocus
            value={text}
            onChangeText={setText}
            onSubmitEditing={confirm}
            aria-label={t(`${TEXTS}.freeTextAnswerAccessibilityLabel`)}
            style={[styles.field, hasLargeFont && styles.largeField]}
          />
          <FloatingIconButton
            small
            Icon={CheckIcon}
            iconSize={24}
            iconColor={text ? colors.success.dark : colors.neutral.$40}
            btnColor="white"
            aria-label={t('global-user:lesson.chapter.button.validate')}
            disabled={!text}
            onPress={confirm}
          />
        </View>
      </SimpleModal>
    </GlobalPortal>
  );
};

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  legend: { marginBottom: 16, ...Look.type.hint, textAlign: 'center', color: colors.neutral.$100 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  field: {
    width: 200,
    minHeight: 44,
    paddingHorizontal: 16,
    borderRadius: Look.corner.round,
    fontFamily: Look.type.text.fontFamily,
    fontSize: Look.type.text.fontSize,
    color: colors.neutral.$100,
    backgroundColor: colors.background.dark,
  },
  largeField: { width: 280 },
});
