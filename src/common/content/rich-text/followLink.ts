import { goToViewTip, pushStartLessonPage, pushUserProfilePage } from '@/common/navigation/navigationThunks';
import { linkPressed } from '@/core/context/linkActions';
import type { Thunk } from '@/core/store/types';
import { completeAddress } from './webAddress';

const CONTENT = /^(lesson|tips|user)-([\w-]+)$/;

/** Opens what a link in a text names: a lesson, a tip, somebody's profile, or an address. */
export const followLink = (href: string): Thunk => {
  const [, kind, id = ''] = CONTENT.exec(href) ?? [];
  if (kind === 'lesson') return pushStartLessonPage(id);
  if (kind === 'tips') return goToViewTip(id);
  return kind === 'user' ? pushUserProfilePage({ profileId: id }) : linkPressed(completeAddress(href));
};
