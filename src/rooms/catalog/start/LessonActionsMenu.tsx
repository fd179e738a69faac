/*
 * Puts a menu of further actions behind a three-dots button on a lesson. The actions are listed as
 * data, each with a permission read from the store and a `run` that builds a thunk. Those that are
 * not allowed are filtered out, and with none left nothing is rendered. Pressing an item
 * dispatches what its `run` returns: either a portal dialog about this lesson, or the navigation
 * to the creation of a session.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { goToCreateLessonSession } from '@/common/navigation/navigationThunks';
import { canShareCapsule } from '@/core/context/configuration/socialLearning';
import { canDistributeContent } from '@/core/context/design/designSelectors';
import {
  canCreateLiveSessionOnCapsule,
  canCreateSessionOnLesson,
} from '@/core/learner-api/display/lessonDisplay';
import { isSessionLesson } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { isManagerOfGroups } from '@/core/model/user/managedGroups';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Thunk } from '@/core/store/types';
import { ContextMenu, type ContextMenuOption } from '@/design-system/forms/ContextMenu';
import { ArrowBendUpRightIcon } from '@/design-system/icons/general/ArrowBendUpRightIcon';
import { DotsThreeOutlineIcon } from '@/design-system/icons/general/DotsThreeOutlineIcon';
import { RssSimpleIcon } from '@/design-system/icons/general/RssSimpleIcon';
import { TvlLiveIcon } from '@/design-system/icons/product/TvlLiveIcon';
import { TvlSessionsIcon } from '@/design-system/icons/product/TvlSessionsIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * A menu option that also carries its permission and its effect. `ContextMenu` gets these objects
 * whole as items, which is why `onItemPress` can take `run` straight from the pressed one.
 */
interface Action extends ContextMenuOption {
  readonly isAllowed: boolean;
  readonly run: () => Thunk;
}

/**
 * Keys of `PORTALS` whose dialogs take the same two props, `lesson` and `onClose`. A dialog that
 * needs other props doesn't fit `opensModal`.
 */
type LessonModal = 'LESSON_SHARE_MODAL' | 'LESSON_DISTRIBUTE_MODAL' | 'SESSION_LIVE_CREATION_MODAL';

/** What can be done with a lesson besides learning it. Learners who may do nothing else see no menu. */
export const LessonActionsMenu = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const canShare = useAppSelector(canShareCapsule);
  // Both must hold: content may be distributed here, and the user manages groups. The result is
  // turned into a boolean below, where `isAllowed` asks for one.
  const canRecommend = useAppSelector((state) => canDistributeContent(state) && isManagerOfGroups(state));
  const canCreate = useAppSelector((state) => canCreateSessionOnLesson(state, lesson));
  const canGoLive = useAppSelector((state) => canCreateLiveSessionOnCapsule(state, lesson));

  // Works in two steps: the first call fixes the modal while the list is built, the second makes
  // the thunk on a press. `onClose` hides the same portal that was shown, so the two can't drift
  // apart.
  const opensModal = (modal: LessonModal) => () => {
    const portal = PORTALS[modal];
    return showPortal(portal, { lesson, onClose: () => dispatch(hidePortal(portal)) });
  };
  // The argument ends a translation key, so a new action needs its own entry under
  // `lessonStart.actions`.
  const name = (action: string): string => t(`global-user:lessonStart.actions.${action}`);
  const actions: readonly Action[] = [
    {
      id: 'share',
      type: 'neutral',
      label: name('share'),
      Icon: ArrowBendUpRightIcon,
      isAllowed: canShare,
      run: opensModal('LESSON_SHARE_MODAL'),
    },
    {
      id: 'distribute',
      type: 'neutral',
      label: name('distribute'),
      Icon: RssSimpleIcon,
      isAllowed: Boolean(canRecommend),
      run: opensModal('LESSON_DISTRIBUTE_MODAL'),
    },
    {
      id: 'createSession',
      type: 'neutral',
      label: name('createSession'),
      Icon: TvlSessionsIcon,
      isAllowed: isSessionLesson(lesson) && canCreate,
      // Needs no dialog: it navigates with the id alone.
      run: () => goToCreateLessonSession(lesson._id),
    },
    {
      id: 'createLive',
      type: 'neutral',
      label: name('createLive'),
      Icon: TvlLiveIcon,
      isAllowed: canGoLive,
      run: opensModal('SESSION_LIVE_CREATION_MODAL'),
    },
  ];
  // Keeps the order of the list above. Someone who may share and go live, but nothing else, sees
  // `share` and then `createLive`.
  const allowed = actions.filter(({ isAllowed }) => isAllowed);
  // Comes after all the hooks, so that their number stays the same when a permission changes
  // between two renders.
  if (!allowed.length) return null;
  return (
    <ContextMenu
      isOpen={isOpen}
      items={allowed}
      onClose={() => setIsOpen(false)}
      onItemPress={({ run }) => dispatch(run())}
    >
      <Pressable
        role="button"
        aria-label={t('global-user:lessonStart.actions.moreOptions')}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.button}
      >
        <DotsThreeOutlineIcon size={22} weight="fill" color={Look.color.text} />
      </Pressable>
    </ContextMenu>
  );
};

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
