/*
 * Draws a lesson as a card that is one large button, with the actions menu laid over its top
 * corner. A press goes to the caller's onPress, or else opens the lesson's start page. The parts
 * get the whole lesson and work out for themselves whether they have something to show. The card
 * is wrapped in memo, which compares props by identity, so callers should pass a stable onPress
 * and style or it renders each time they do.
 */
import { memo } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { lazyExtra } from '@/common/navigation/lazyScreen';
import { goToStartLesson } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useHover } from '@/design-system/hooks/useHover';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import type { LessonActionsMenuProps } from './LessonActionsMenu';
import { LessonExpiry } from './LessonExpiry';
import { LessonFactsLine } from './LessonFactsLine';
import { LessonImage } from './LessonImage';
import { LessonKind } from './LessonKind';
import type { LessonCardProps } from './LessonListItem';
import { LessonMetrics } from './LessonMetrics';
import { LessonProgressCircle } from './LessonProgressCircle';
import { useSpokenLesson } from './useSpokenLesson';

/**
 * Reached only through a dynamic import; the props come from a type import, which leaves no trace
 * at run time. An ordinary import of the menu would pull its code in together with the card.
 */
const LessonActionsMenu = lazyExtra<LessonActionsMenuProps>(() => import('./LessonActionsMenu'));

/** A wide card: the cover on one side, the texts on the other. */
export const LessonHorizontalCardItem = memo(
  ({
    lesson,
    note,
    isNext = false,
    onPress,
    style,
  }: LessonCardProps & { readonly style?: StyleProp<ViewStyle> }) => {
    const dispatch = useAppDispatch();
    const mainColor = useAppSelector(getMainColor);
    // A screen reader says this label in place of the texts inside the button, so the note has to
    // be handed in as well.
    const label = useSpokenLesson(lesson, note);
    // The pointer handlers go on the outer View, which holds both the button and the menu, so the
    // cover stays grown while the pointer is over the menu. The menu is a sibling of the button,
    // not a child, which keeps one button from lying inside another.
    const { isHover, ...pointer } = useHover();
    return (
      <View {...pointer} style={style}>
        <Pressable
          role="button"
          aria-label={label}
          onPress={() => (onPress ? onPress(lesson) : dispatch(goToStartLesson(lesson._id)))}
          style={({ pressed }) => [
            styles.card,
            isNext && { borderColor: mainColor },
            pressed && styles.pressed,
          ]}
        >
          {/* Its own box keeps it square beside longer texts. */}
          <View>
            <LessonImage lesson={lesson} width={88} radius={12} isGrown={isHover} />
          </View>
          <View style={styles.texts}>
            <View style={styles.kind}>
              <LessonKind lesson={lesson} hasAuthor />
            </View>
            <Text numberOfLines={3} style={styles.title}>
              {lesson.title}
            </Text>
            {lesson.summary ? (
              <Text numberOfLines={2} style={styles.summary}>
                {lesson.summary}
              </Text>
            ) : null}
            {note ? <Text style={styles.note}>{note}</Text> : null}
            <LessonExpiry lesson={lesson} />
            <View style={styles.foot}>
              <View style={styles.facts}>
                <LessonFactsLine lesson={lesson} />
                <LessonMetrics lesson={lesson} />
              </View>
              <LessonProgressCircle lesson={lesson} size={32} />
            </View>
          </View>
        </Pressable>
        <View style={styles.menu}>
          <LessonActionsMenu lesson={lesson} hasFavorite />
        </View>
      </View>
    );
  },
);

/**
 * The kind line must end before the menu's icon. Border 1, padding 12 and margin 32 stop it 45
 * from the card's edge, while the icon of 22, centred in a button of 48, reaches 35. The
 * transparent border holds the room that the coloured one takes for the next lesson, so nothing
 * shifts. The automatic top margin pushes the foot to the bottom of a stretched card.
 */
const styles = StyleSheet.create({
  kind: { minHeight: 16, marginEnd: 32 },
  menu: { position: 'absolute', top: 0, end: 0 },
  card: {
    flexGrow: 1,
    flexDirection: 'row',
    gap: 14,
    padding: 12,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: 4 },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  summary: { ...Look.type.hint, color: Look.color.hint },
  note: { ...Look.type.fact, fontWeight: '600', color: Look.color.hint },
  foot: { minHeight: 34, marginTop: 'auto', flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  facts: { flex: 1, gap: 4 },
});
