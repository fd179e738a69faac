/*
 * Renders an icon button that opens the distribution dialog for a lesson, or nothing for users who
 * may not distribute it. The dialog is a portal: it is opened and closed by dispatching its key,
 * with the lesson and the closing callback as its props.
 */
import { Pressable, StyleSheet } from 'react-native';
import { canDistributeContent } from '@/design-system/design/designSelectors';
import { RssSimpleIcon } from '@/design-system/icons/general/RssSimpleIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { hidePortal, PORTALS, showPortal } from '@/modals/portals/portals';
import type { DecoratedLesson } from '@/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { isManagerOfGroups } from '@/team/groupSelectors';

/** Lets managers recommend a lesson to their learners. */
export const LessonRecommendButton = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // Both must hold: the right to distribute content and the management of groups. The selector
  // yields a plain boolean, so other changes in the store cause no new render.
  const canRecommend = useAppSelector((state) => canDistributeContent(state) && isManagerOfGroups(state));
  if (!canRecommend) return null;
  // Must name the same portal as the one opened below, or the dialog would stay open.
  const onClose = () => dispatch(hidePortal(PORTALS.LESSON_DISTRIBUTE_MODAL));
  return (
    <Pressable
      role="button"
      aria-label={t('global-user:lessonStart.actions.distribute')}
      onPress={() => dispatch(showPortal(PORTALS.LESSON_DISTRIBUTE_MODAL, { lesson, onClose }))}
      style={styles.button}
    >
      <RssSimpleIcon size={24} color="#272241" />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
