import { Pressable, StyleSheet, Text, View } from 'react-native';
import {
  goToLessonActivitySimple,
  goToLessonChapterStartPageSimple,
} from '@/common/navigation/lesson/routeActions';
import { getMainColor } from '@/core/context/design/designSelectors';
import {
  type ActivityListEntry,
  getActivityLabelToDisplay,
  getChapterActivityListData,
  getUnlockedChapterActivities,
} from '@/core/learner-api/display/activityLists';
import { getContentTypeIcon } from '@/core/learner-api/display/contentTypes';
import { hasQuestionBeenAnswered } from '@/core/model/answers/questionAnswers';
import { hasSeenContentPage } from '@/core/model/chapter/contentPages';
import type { Chapter } from '@/core/model/records/lessons';
import type { LessonActive } from '@/core/model/records/progress';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { alpha } from '@/design-system/design/colorRules';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { LockSimpleIcon } from '@/design-system/icons/general/LockSimpleIcon';
import { Look } from '@/design-system/tokens/look';

interface LessonSummaryChapterProps {
  readonly chapter: Chapter;
  readonly index: number;
  readonly isCurrent: boolean;
  readonly isTitleHidden: boolean;
  readonly lessonActive?: LessonActive | null;
  readonly activityId?: string;
  readonly onItemPress?: () => void;
}

const isDone = ({ contentType, _id }: ActivityListEntry, lessonActive?: LessonActive | null): boolean =>
  contentType === 'contentPage'
    ? hasSeenContentPage({ lessonActive, contentPageId: _id })
    : hasQuestionBeenAnswered(lessonActive, _id);

/** Texts of questions are markdown: a row shows their words. */
const toPlainText = (text: string): string => text.replace(/[*_#`]/g, '').trim();

export const LessonSummaryChapter = ({
  chapter,
  index,
  isCurrent,
  isTitleHidden,
  lessonActive,
  activityId,
  onItemPress,
}: LessonSummaryChapterProps) => {
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const unlocked = getUnlockedChapterActivities(chapter, lessonActive, undefined);

  return (
    <View style={styles.chapter}>
      {!isTitleHidden && (
        <Pressable
          role="button"
          onPress={() => {
            onItemPress?.();
            dispatch(goToLessonChapterStartPageSimple({ chapterIndex: index }));
          }}
          style={[styles.card, { borderColor: isCurrent ? mainColor : Look.color.line }]}
        >
          <Text style={styles.name}>
            {index + 1}. {chapter.mainTitle || chapter.name}
          </Text>
        </Pressable>
      )}
      {getChapterActivityListData(chapter, lessonActive).map((entry) => {
        const { _id, activityIndex, contentType, activity } = entry;
        const isShown = _id === activityId;
        const done = isDone(entry, lessonActive);
        const isLocked = !done && !isShown && !unlocked.has(_id);
        const Icon = getContentTypeIcon(activity.type);
        const ink = isLocked ? Look.color.faint : Look.color.text;
        return (
          <Pressable
            key={_id}
            role="button"
            aria-disabled={isLocked}
            aria-current={isShown ? 'step' : undefined}
            disabled={isLocked}
            onPress={() => {
              onItemPress?.();
              dispatch(
                goToLessonActivitySimple({ chapterIndex: index, contentIndex: activityIndex, contentType }),
              );
            }}
            style={[styles.row, isShown && { backgroundColor: alpha(mainColor, 0.1) }]}
          >
            <Icon size={20} color={ink} />
            <Text numberOfLines={2} style={[styles.label, { color: ink }, isShown && styles.shown]}>
              {toPlainText(getActivityLabelToDisplay({ activity, contentType }))}
            </Text>
            {done && <CheckCircleIcon size={20} weight="fill" color="#0C9267" />}
            {isLocked && <LockSimpleIcon size={18} color={ink} />}
          </Pressable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  chapter: { gap: 4 },
  card: {
    minHeight: 48,
    justifyContent: 'center',
    padding: 12,
    borderWidth: 1,
    borderRadius: Look.corner.field,
    marginBottom: 4,
  },
  name: { ...Look.type.text, fontWeight: 'bold' },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 10,
    borderRadius: Look.corner.field,
  },
  label: { flex: 1, ...Look.type.hint },
  shown: { fontWeight: 'bold' },
});
