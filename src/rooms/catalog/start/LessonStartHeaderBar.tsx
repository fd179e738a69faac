/*
 * Draws the bar that lies over the top of a lesson's start page, with a way out on one side, the
 * title in the middle and the lesson's actions on the other. One flag from the parent switches it
 * between floating round buttons and a solid white bar, so the bar itself holds no scroll state.
 * The actions are a component of their own and disappear when the integration type rules them out.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import LessonActionsMenu from '@/common/cards/lessons/LessonActionsMenu';
import { BackButton } from '@/common/page/BackButton';
import { DrawerMenuButton } from '@/common/page/DrawerMenuButton';
import { createElevationStyle } from '@/common/page/elevation';
import { getDesign } from '@/core/context/design/designSelectors';
import { isLaunchedLesson } from '@/core/context/launch/launch';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { BAR_MAX_FONT_MULTIPLIER } from '@/design-system/typography/fontTokens';
import { LessonFavoriteButton } from './LessonFavoriteButton';
import { hasLessonActions } from './launchRights';

interface LessonStartHeaderBarProps {
  readonly lesson: DecoratedLesson;
  /** The picture has gone: the bar names the lesson, and covers what runs under it. */
  readonly isSolid: boolean;
  /** The menu instead of the way back. */
  readonly showMenuButton: boolean;
}

/** The heart, and the menu with the rest. */
export const LessonHeaderActions = ({
  lesson,
  style,
}: Pick<LessonStartHeaderBarProps, 'lesson'> & { readonly style?: StyleProp<ViewStyle> }) =>
  useAppSelector(hasLessonActions) && (
    <View style={[styles.actions, style]}>
      <LessonFavoriteButton lesson={lesson} />
      <LessonActionsMenu lesson={lesson} />
    </View>
  );

/** Stays on top while the page scrolls: round buttons over the picture, then a white bar with the same ones. */
export const LessonStartHeaderBar = ({ lesson, isSolid, showMenuButton }: LessonStartHeaderBarProps) => {
  const design = useAppSelector(getDesign);
  // A launched lesson gets neither the back button nor the menu button. The title's box is
  // rendered in any case and takes the free width, which keeps the actions at the far end.
  const canLeave = !useAppSelector((state) => isLaunchedLesson(state, lesson._id));
  // The shadow is in one place at a time: on each round plate while the bar is clear, on the bar
  // itself once it is solid. A false entry in a style array is ignored.
  const plate = [styles.plate, !isSolid && createElevationStyle(3)];
  // With box-none the bar takes no touches itself but its buttons do, and the title's box takes
  // none either, so what lies under the gaps can still be pressed.
  return (
    <View
      pointerEvents="box-none"
      style={[styles.bar, isSolid && styles.solid, isSolid && createElevationStyle(3)]}
    >
      {canLeave && (
        <View style={plate}>
          {showMenuButton ? <DrawerMenuButton design={design} /> : <BackButton color={Look.color.text} />}
        </View>
      )}
      <View pointerEvents="none" aria-hidden style={styles.title}>
        {isSolid && (
          <Text numberOfLines={1} maxFontSizeMultiplier={BAR_MAX_FONT_MULTIPLIER} style={styles.titleText}>
            {lesson.title}
          </Text>
        )}
      </View>
      <LessonHeaderActions lesson={lesson} style={plate} />
    </View>
  );
};

/**
 * The bar is positioned absolutely and takes no room in the layout. This must be declared before
 * the styles, which read it while the module loads.
 */
export const HEADER_BAR_HEIGHT = 64;

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    height: HEADER_BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
  },
  solid: { backgroundColor: 'white' },
  actions: { flexDirection: 'row' },
  plate: { borderRadius: Look.corner.round, backgroundColor: 'white' },
  title: { flex: 1 },
  titleText: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
});
