/*
 * Builds a lesson's menu from what the store allows: a selector answers for each right, and the
 * list at the end gets an entry where the answer is yes. Each entry carries its own run, so
 * whoever shows the menu needs no knowledge of what lies behind it. Three entries open a portal,
 * one navigates, and the favourite one hands over to useFavorite.
 */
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
import type { ContextMenuOption } from '@/design-system/forms/ContextMenu';
import { ArrowBendUpRightIcon } from '@/design-system/icons/general/ArrowBendUpRightIcon';
import { HeartIcon } from '@/design-system/icons/general/HeartIcon';
import { RssSimpleIcon } from '@/design-system/icons/general/RssSimpleIcon';
import { TvlLiveIcon } from '@/design-system/icons/product/TvlLiveIcon';
import { TvlSessionsIcon } from '@/design-system/icons/product/TvlSessionsIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { useFavorite } from './useFavorite';

interface LessonAction extends ContextMenuOption {
  readonly run: () => void;
}

type LessonModal = 'LESSON_SHARE_MODAL' | 'LESSON_DISTRIBUTE_MODAL' | 'SESSION_LIVE_CREATION_MODAL';

/** What the user may do with a lesson besides learning it. Its page has a button of its own for the favourites. */
export const useLessonActions = (lesson: DecoratedLesson, hasFavorite: boolean): readonly LessonAction[] => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // Called even when hasFavorite is false, since a hook can't be skipped on some renders; the flag
  // is applied when the list is built.
  const favorite = useFavorite(lesson);
  const canShare = useAppSelector(canShareCapsule);
  // Both must hold: content may be distributed at all, and this user manages groups.
  const canRecommend = useAppSelector((state) => canDistributeContent(state) && isManagerOfGroups(state));
  const canCreate = useAppSelector((state) => canCreateSessionOnLesson(state, lesson));
  const canGoLive = useAppSelector((state) => canCreateLiveSessionOnCapsule(state, lesson));

  // Returns the handler and opens nothing yet, so it can be called while rendering. The portal
  // gets its own way to close, which hides the same portal that was shown.
  const opensModal = (modal: LessonModal) => () => {
    const portal = PORTALS[modal];
    dispatch(showPortal(portal, { lesson, onClose: () => dispatch(hidePortal(portal)) }));
  };
  // The id is also the end of the translation key: 'share' reads its label from
  // global-user:lessonStart.actions.share. A new id therefore needs a translation of that name.
  const describe = (id: string, Icon: LessonAction['Icon'], run: () => void): LessonAction => ({
    id,
    type: 'neutral',
    label: t(`global-user:lessonStart.actions.${id}`),
    Icon,
    run,
  });
  // The order here is the order of the entries. A right that is missing spreads an empty array,
  // which leaves no gap. The favourite doesn't go through describe, because its label changes with
  // its state while its id stays the same.
  return [
    ...(hasFavorite && favorite
      ? [
          {
            id: 'favorite',
            type: 'neutral',
            label: favorite.label,
            Icon: HeartIcon,
            run: favorite.toggle,
          } as const,
        ]
      : []),
    ...(canShare ? [describe('share', ArrowBendUpRightIcon, opensModal('LESSON_SHARE_MODAL'))] : []),
    ...(canRecommend ? [describe('distribute', RssSimpleIcon, opensModal('LESSON_DISTRIBUTE_MODAL'))] : []),
    ...(isSessionLesson(lesson) && canCreate
      ? [
          describe('createSession', TvlSessionsIcon, () => {
            dispatch(goToCreateLessonSession(lesson._id));
          }),
        ]
      : []),
    ...(canGoLive ? [describe('createLive', TvlLiveIcon, opensModal('SESSION_LIVE_CREATION_MODAL'))] : []),
  ];
};
