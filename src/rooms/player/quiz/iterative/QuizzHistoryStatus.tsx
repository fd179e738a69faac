/*
 * Fills the page while the earlier attempts are being fetched, and offers a way on if that fails.
 * It keeps no state: the caller says through `hasFailed` which of the two views applies, and
 * starts the fetch again on `onRetry`.
 */
import { StyleSheet, View } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { ArrowClockwiseIcon } from '@/design-system/icons/general/ArrowClockwiseIcon';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';

interface QuizzHistoryStatusProps {
  /**
   * False means still loading; there is no view for success, as the quiz itself takes over then.
   */
  readonly hasFailed: boolean;
  readonly mainColor?: string;
  readonly onRetry: () => void;
  /** Absent where the number of earlier attempts decides whether there may be another one. */
  readonly onGoWithout?: () => void;
}

/** In place of the quiz until its earlier attempts are there. */
export const QuizzHistoryStatus = ({
  hasFailed,
  mainColor,
  onRetry,
  onGoWithout,
}: QuizzHistoryStatusProps) => {
  const t = useTranslate();
  // While loading there is no button, so going on without the history is possible only after a
  // failure.
  if (!hasFailed)
    return (
      <View style={styles.page}>
        <ActivityIndicator size={50} color={mainColor} />
        <Body type="regular-2" role="status">
          {t('global-user:lesson.chapter.quizz.iterative.fetchHistory.loading')}
        </Body>
      </View>
    );
  // The error has the role of an alert, the loading text that of a status, so screen readers can
  // announce the failure with more urgency. The second button depends on `onGoWithout` being
  // passed; without it a retry is the only choice.
  return (
    <View style={styles.page}>
      <Body type="regular-2" role="alert" color={Tokens.color.text.danger.primary} style={styles.centred}>
        {t('global-user:lesson.chapter.quizz.iterative.fetchHistory.error')}
      </Body>
      <APPLabelButtonDWQ
        size="large"
        variant="primary-default"
        color={mainColor}
        LeadingIcon={ArrowClockwiseIcon}
        label={t('global-user:retry')}
        onPress={onRetry}
      />
      {onGoWithout && (
        <APPLabelButtonDWQ
          size="large"
          variant="secondary-default"
          color={mainColor}
          label={t('global-user:continue')}
          onPress={onGoWithout}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  centred: { textAlign: 'center' },
});
