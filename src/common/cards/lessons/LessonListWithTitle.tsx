/*
 * Shows the first lessons of a list as rows under a title, and tells the title how many are left
 * out. Neither title nor rows appear when there is nothing to list.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { LessonListItem } from './LessonListItem';

interface LessonListWithTitleProps {
  readonly title: string;
  readonly lessons: readonly DecoratedLesson[];
  readonly mainColor?: string;
  readonly maxNbrOfItems?: number;
  readonly onShowMorePress?: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

export const LessonListWithTitle = ({
  title,
  lessons,
  mainColor,
  maxNbrOfItems,
  onShowMorePress,
  style,
}: LessonListWithTitleProps) => {
  // An undefined maximum takes the whole list. With 12 lessons and a maximum of 5, 5 rows are
  // shown and 7 remain; with 3 lessons all fit, and the button for more is hidden. Without a
  // maximum it is not hidden here.
  const rows = lessons.slice(0, maxNbrOfItems);
  if (!rows.length) return null;
  return (
    <View style={style}>
      <TitleWithShowMore
        title={title}
        color={mainColor}
        onShowMorePress={onShowMorePress}
        hideShowMore={rows.length === lessons.length && maxNbrOfItems !== undefined}
        nbrOfRemainingItems={lessons.length - rows.length}
      />
      {rows.map((lesson) => (
        <LessonListItem key={lesson._id} lesson={lesson} />
      ))}
    </View>
  );
};
