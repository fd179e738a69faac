/*
 * Shows small centred lines at the foot of the settings: the times of synchronisation for
 * everybody, and the last error with the number of refused records for debug users. The times and
 * the error are fetched by plain calls while rendering, so they are those of that moment.
 */
import { StyleSheet, Text, View } from 'react-native';
import { isDebugUser } from '@/core/model/user/debugUsers';
import { useAppSelector } from '@/core/store/hooks';
import {
  getLastNeedSyncDate,
  getLastSuccessSyncDate,
  getLastSyncError,
  getNumberOfRefusedRecords,
} from '@/core/synchronisation/synchronisation';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { withoutSecrets } from '@/platform/crashReporting/withoutSecrets';

/** Times have digits in every language; what stands there without one has nothing to tell. */
const isTime = (text: string): boolean => /\p{Nd}/u.test(text);

/**
 * Joins the error as JSON and its message with a dash; a part that is empty or undefined goes,
 * together with its dash.
 */
const describeError = (error: unknown): string => {
  // JSON.stringify passes over the message of an Error, which isn't enumerable, so it is read
  // separately. The optional chaining lets null and undefined through.
  const message = (error as Partial<Error> | null)?.message;
  return [JSON.stringify(withoutSecrets(error)), message].filter(Boolean).join(' - ');
};

/** When the user's work was sent last and, for support, what keeps it from being sent. */
export const SynchronisationState = () => {
  const t = useTranslate();
  const isDebugged = useAppSelector(({ userProfile }) => isDebugUser(userProfile));
  const error = getLastSyncError();
  const times = [
    ['lastSyncDate', getLastNeedSyncDate()],
    ['lastSuccessSyncDate', getLastSuccessSyncDate()],
  ] as const;
  return (
    <View>
      {times
        .filter(([, time]) => isTime(time))
        .map(([key, time]) => (
          <Text key={key} style={styles.small}>
            {t(`global-user:parameters.${key}`)} {time}
          </Text>
        ))}
      {isDebugged && Boolean(error) && (
        <Text selectable numberOfLines={6} style={styles.small}>
          {getNumberOfRefusedRecords()} ✕ {describeError(error)}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  small: { ...Look.type.fact, textAlign: 'center', color: Look.color.hint },
});
