/*
 * Draws an arrow, with a few words beside it if wanted, that leads one screen back unless the
 * caller gives another handler. It is memoised, so a caller that passes a new function or style
 * object with each render makes it render again.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { goBack } from '@/common/navigation/navigationService';
import { AccessibleTouchable } from '@/design-system/base/AccessibleTouchable';
import { ArrowLeftIcon } from '@/design-system/icons/general/ArrowLeftIcon';
import { useTranslate } from '@/i18n/useTranslate';

interface BackButtonProps {
  /** Absent: one screen back. */
  readonly onPress?: () => void;
  readonly color?: string;
  /**
   * Seen only: the spoken name comes from `label` or the translation. An empty string draws no
   * text.
   */
  readonly wording?: string;
  /** Absent: the page before. */
  readonly label?: string;
  readonly style?: StyleProp<ViewStyle>;
}

export const BackButton = memo(({ onPress = goBack, color, wording, label, style }: BackButtonProps) => {
  const t = useTranslate();
  // The handler is wrapped so that the press event does not reach `onPress` or `goBack` as an
  // argument.
  return (
    <AccessibleTouchable
      onPress={() => onPress()}
      accessibilityRole="button"
      accessibilityLabel={label ?? t('global-user:prev')}
      accessibilityHint={label ?? t('global-user:prev')}
      accessibilityState={{ disabled: false }}
      customWrapperStyle={[styles.button, style]}
    >
      <ArrowLeftIcon size={22} color={color} />
      {wording ? <Text style={[styles.wording, { color }]}>{wording}</Text> : null}
    </AccessibleTouchable>
  );
});

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  wording: { fontWeight: 'bold', marginStart: 6 },
});
