/*
 * Compares the lesson's unpublish time with the time kept in the store, not with the device's
 * clock, so the text moves on when that state changes. useExpiryText makes the words, and
 * LessonExpiry adds the icon and the colour.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getNow } from '@/core/context/appContextSelectors';
import { getLessonScheduleUnPublishAt } from '@/core/model/lesson/access';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { HourglassMediumIcon } from '@/design-system/icons/general/HourglassMediumIcon';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';

/** "Expires in 3 days"; nothing for a lesson that stays. It counts on while the app is open. */
export const useExpiryText = (lesson: DecoratedLesson): string | undefined => {
  const t = useTranslate();
  const language = useLanguage();
  const day = getLessonScheduleUnPublishAt(lesson);
  // Computed inside the selector so that a tick of the clock renders again only when the wording
  // changes. A date that has passed gives undefined. The locale is set on this one date, not on
  // dayjs as a whole.
  const rest = useAppSelector((state) =>
    day && dayjs(day).isAfter(getNow(state)) ? dayjs(day).locale(language).from(getNow(state)) : undefined,
  );
  return rest && `${t('global-user:lessonStart.lessonInfo.expiry')} ${rest}`;
};

/** In red when there is a week or less. */
export const LessonExpiry = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const text = useExpiryText(lesson);
  // With 6 days left this is true, with 8 it is false. Without a date the result doesn't matter,
  // since the text is then undefined and nothing is drawn.
  const isNear = useAppSelector((state) =>
    dayjs(getLessonScheduleUnPublishAt(lesson)).isBefore(dayjs(getNow(state)).add(7, 'day')),
  );
  if (!text) return null;
  const color = isNear ? Look.color.danger : Look.color.hint;
  return (
    <View style={styles.line}>
      <HourglassMediumIcon size={14} color={color} />
      <Text style={[styles.text, { color }]}>{text}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { ...Look.type.fact, fontWeight: '600' },
});
