/*
 * Puts the lesson's picture and a title next to the session's code card. The large-screen flag
 * decides whether the two halves stand side by side or one above the other, and how big the
 * picture is.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getLessonPicture } from '@/core/model/lesson/picture';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import type { SessionScreenProps } from '../types';
import { SessionCodeCard } from './SessionCodeCard';

/** What the session is about, beside its code. */
export const SessionInfoHeader = ({ session, lesson }: Pick<SessionScreenProps, 'session' | 'lesson'>) => {
  const isLarge = useAppSelector(isLargeScreen);
  const size = isLarge ? 110 : 72;
  // The title falls back with || and not ??, so an empty session title also gives way to the
  // lesson's. half is applied only in the row: in the column, flex 1 would act on the height
  // instead of the width.
  return (
    <View style={isLarge ? styles.row : styles.column}>
      <View style={[styles.lesson, isLarge && styles.half]}>
        <CachedImage
          url={getLessonPicture(lesson, 'mobile')}
          style={{ width: size, height: size, borderRadius: Look.corner.card }}
        />
        <Text role="heading" aria-level={2} numberOfLines={3} style={styles.title}>
          {session.title || lesson.title}
        </Text>
      </View>
      <View style={isLarge && styles.half}>
        <SessionCodeCard session={session} />
      </View>
    </View>
  );
};

/**
 * title takes the width left beside the picture, so long text wraps there and is cut after three
 * lines.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  column: { gap: 14 },
  half: { flex: 1 },
  lesson: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  title: { flex: 1, ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
});
