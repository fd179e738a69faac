/*
 * Lists a page's tasks as checkboxes whose state comes from the learner's tracking, not from the
 * component. A press works out the whole list anew and dispatches it as an update. The row changes
 * once the new tracking arrives through the lessonActive prop. When the lesson is achieved at 100
 * the rows can no longer be pressed.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { getMainColor } from '@/core/context/design/designSelectors';
import { updateTodoListTasksTracking } from '@/core/learner-api/progress/actions';
import { getCurrentLessonActive, getTodoListTasksTracking } from '@/core/model/progress/recordSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { CircleIcon } from '@/design-system/icons/general/CircleIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { ContentPageProps } from '../contentPageProps';
import { PageFrame } from './PageFrame';

/** Things to do outside the app: the learner ticks them. */
export const TodoListPage = ({ contentPage, chapter, lessonActive }: ContentPageProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // Looked up by a task's guid, so guids must be unique within a list. A task without an entry
  // counts as not done.
  const tracking = getTodoListTasksTracking(lessonActive, chapter._id, contentPage._id, contentPage.todoList);
  // What was judged stays as it was.
  const isFinished = lessonActive?.achieved === 100;
  const tasks = contentPage.todoList?.tasks ?? [];

  // Sends the state of all tasks, not just the pressed one. With a done and b open, pressing b
  // sends both as done; pressing a instead sends both as open.
  const toggle = (guid: string | undefined): void => {
    const changed = tasks.map((task) => {
      const done = tracking.get(task.guid ?? '')?.done ?? false;
      // The other tasks keep what the tracking says. The optional flag travels along from the
      // page's content.
      return { guid: task.guid ?? '', optional: task.optional, done: task.guid === guid ? !done : done };
    });
    // Fetched at the moment of the press instead of using the prop from the last drawing. The
    // action takes undefined for no active lesson, so null is converted.
    const current = dispatch(getCurrentLessonActive(lessonActive));
    dispatch(updateTodoListTasksTracking(chapter._id, contentPage._id, changed, current ?? undefined));
  };

  return (
    <PageFrame title={contentPage.name} instruction="todoList">
      {contentPage.content ? <MDRenderNative text={contentPage.content} /> : null}
      <View style={styles.list}>
        {tasks.map(({ guid, label, optional }) => {
          // The same fallback as in toggle: the two must agree, or a press would flip a state
          // other than the one on screen.
          const isDone = tracking.get(guid ?? '')?.done ?? false;
          // The icon repeats for the eye what aria-checked tells a screen reader.
          const Icon = isDone ? CheckCircleIcon : CircleIcon;
          return (
            <Pressable
              key={guid}
              role="checkbox"
              aria-checked={isDone}
              disabled={isFinished}
              onPress={() => toggle(guid)}
              style={styles.task}
            >
              <Icon size={26} weight={isDone ? 'fill' : 'regular'} color={mainColor} />
              <View style={styles.texts}>
                <Text style={[styles.label, isDone && styles.done]}>{label}</Text>
                {!optional && (
                  <Text style={styles.mandatory}>
                    {t('global-user:lesson.chapter.todoList.mandatoryTask')}
                  </Text>
                )}
              </View>
            </Pressable>
          );
        })}
      </View>
    </PageFrame>
  );
};

/**
 * The done style comes after the label's in the array, so its paler color wins. A minimum height
 * keeps short tasks easy to hit, while longer labels make their row grow.
 */
const styles = StyleSheet.create({
  list: { gap: 10 },
  task: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 14,
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Look.corner.field,
  },
  texts: { flex: 1, gap: 2 },
  label: { ...Look.type.text, color: Look.color.text },
  mandatory: { ...Look.type.fact, color: Look.color.hint },
  done: { color: Look.color.hint, textDecorationLine: 'line-through' },
});
