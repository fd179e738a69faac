/*
 * Tells in the middle of the page why a lesson can't be shown, and offers a button for another try
 * if the failure brings a `retry`. It keeps no state: what a retry does and when the message goes
 * away is up to whoever passes the failure.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { LessonFailure } from './useLessonFetch';

/** Why a lesson can't be shown, with another try where one may help. */
export const LessonFailureMessage = ({ text, retry }: LessonFailure) => {
  // `text` is a translation key, not a sentence, so it has to be translated before it is shown.
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  return (
    <View role="status" style={styles.message}>
      <Text style={styles.text}>{t(text)}</Text>
      {retry && (
        <APPLabelButtonDWQ
          size="medium"
          variant="secondary-default"
          color={mainColor}
          label={t('global-user:retry')}
          onPress={retry}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  message: { alignSelf: 'center', alignItems: 'center', gap: 12, maxWidth: 420 },
  text: { ...Look.type.text, textAlign: 'center', color: Look.color.text },
});
