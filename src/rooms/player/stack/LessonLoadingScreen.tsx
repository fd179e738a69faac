/*
 * Shows a spinner and a translated text beneath the lesson's close header. `LessonStackWrapper`
 * puts it in place of the lesson's screens while chapters or the battle are missing, unless the
 * lesson belongs to a session. The lesson may itself be absent then, so the header must do with
 * undefined.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LessonCloseHeader } from '@/rooms/player/header/LessonCloseHeader';

/** While a lesson's chapters are on their way. */
export const LessonLoadingScreen = ({ lesson }: { readonly lesson?: DecoratedLesson }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  return (
    <View style={styles.page}>
      <LessonCloseHeader lesson={lesson} />
      <View style={styles.content}>
        <ActivityIndicator size="large" color={mainColor} />
        <Text style={styles.text}>{t('global-user:loading')}</Text>
      </View>
    </View>
  );
};

/**
 * The header keeps its own height; `content` takes what is left of the page and centres the
 * spinner and text in it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.surface },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24 },
  text: { ...Look.type.text, color: Look.color.hint },
});
