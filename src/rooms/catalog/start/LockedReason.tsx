/*
 * Explains why a lesson is locked and offers the next step. The lock's reason picks a title and
 * description from a table, and the reason 'code' adds a field for entering one. Lessons that have
 * to be done first are listed below, each opening its own start page. The same count drives the
 * wording and whether the list has a heading.
 */
import { StyleSheet, Text, View } from 'react-native';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { pushStartLessonPage } from '@/common/navigation/navigationThunks';
import type { LessonLock, LockReason } from '@/core/model/lesson/lock';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch } from '@/core/store/hooks';
import { MessageBox } from '@/design-system/messages/MessageBox';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import { LessonCodeField } from './LessonCodeField';

const START_DATE = 'lesson.startPage.availableCondition.startDate';
/**
 * Stem of three keys. The suffix is added in the table below, where a browser build gets its own
 * description; that choice is made once, when the module loads.
 */
const CODE = 'scan.lessonNeedActivationByCode';

/** Keys of title and description. */
const TEXTS: Readonly<Record<LockReason, readonly [title: string, description?: string]>> = {
  code: [`${CODE}Title`, isBrowserBuild ? `${CODE}DescriptionWeb` : `${CODE}Description`],
  date: [`${START_DATE}.title`, `${START_DATE}.description`],
  live: ['lesson.lessonNeedLiveActivationTitle', 'lesson.lessonNeedLiveActivationDescription'],
  lms: ['lesson.lessonNeedLMSActivationTitle', 'lesson.lessonNeedLMSActivationDescription'],
  completion: ['lesson.needCompletionTitle', 'lesson.needCompletionDescription'],
  success: ['lesson.needSuccessTitle', 'lesson.needSuccessDescription'],
  noAccess: ['lesson.noAccess'],
  unknown: ['lesson.unknownActivationTitle', 'lesson.unknownActivationDescription'],
};

interface LockedReasonProps {
  readonly lesson: DecoratedLesson;
  readonly lock: LessonLock;
}

/** Why a lesson can't be started, and what to do about it. */
export const LockedReason = ({ lesson, lock: { reason, lessonsToDo } }: LockedReasonProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // The reason 'noAccess' has a title only, so its description is undefined. The && below then
  // passes undefined on instead of asking for the text 'global-user:undefined'.
  const [title, description] = TEXTS[reason];
  // Zero hides the heading, and the empty list then adds no rows. Above zero it is also a
  // parameter of the texts. Only the reason 'success' asks for lessons to succeed in; any other
  // reason with lessons speaks of completing them.
  const count = lessonsToDo.length;
  return (
    <View style={styles.block}>
      <MessageBox
        title={t(`global-user:${title}`)}
        description={description && t(`global-user:${description}`, { count })}
        style={styles.message}
      />
      {reason === 'code' && <LessonCodeField lesson={lesson} />}
      {count > 0 && (
        <Text role="heading" aria-level={2} style={styles.listTitle}>
          {t(`global-user:lesson.${reason === 'success' ? 'lessonsToSucceed' : 'lessonsToComplete'}`, {
            count,
          })}
        </Text>
      )}
      {lessonsToDo.map((item) => (
        <LessonListItem
          key={item._id}
          lesson={item}
          // A page of its own: the way back leads here.
          onPress={() => dispatch(pushStartLessonPage(item._id))}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', gap: 14 },
  listTitle: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  // In a row the box fills what is left; here it is as high as its texts.
  message: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto' },
});
