/*
 * A bell that works as a switch for one discussion. Whether it is on is read from the store by the
 * discussion's id, and a press dispatches the toggle and reports its outcome in a toast. The
 * component keeps no state of its own, so the bell changes only when the store does.
 */
import { Pressable, StyleSheet } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { isWatchingDiscussion, toggleWatchOnDiscussion } from '@/core/learner-api/discussions/watchers';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { BellIcon } from '@/design-system/icons/general/BellIcon';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface DiscussionToggleWatcherBtnProps {
  readonly discussionId: Id;
  /** What the discussion is about: the list has many of these buttons. */
  readonly title: string;
}

/** Tells whether the user hears of new answers, and changes it. */
export const DiscussionToggleWatcherBtn = ({ discussionId, title }: DiscussionToggleWatcherBtnProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const isWatching = useAppSelector((state) => isWatchingDiscussion(state, discussionId));
  const toggle = (): void => {
    // Settled from what was shown when the user pressed: a bell that was on gives
    // 'unwatchSuccess', one that was off 'watchSuccess'.
    const done = isWatching ? 'unwatchSuccess' : 'watchSuccess';
    // Nothing is sent before the subscription asks for it to be followed to its end. A stream ends
    // by error or by completion, not both, so a press gives at most one toast.
    dispatch(toggleWatchOnDiscussion(discussionId)).subscribe({
      error: () => defaultErrorToast(),
      complete: () => defaultSuccessToast({ text: t(`global-user:comment.watcher.${done}`) }),
    });
  };
  return (
    <Pressable
      role="switch"
      aria-checked={isWatching}
      aria-label={`${t('global-user:header.forum')}: ${title}`}
      onPress={toggle}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <BellIcon
        size={20}
        color={isWatching ? mainColor : Look.color.faint}
        weight={isWatching ? 'fill' : 'regular'}
      />
    </Pressable>
  );
};

/**
 * The 20 wide icon sits in a 44 wide square, which leaves 12 on each side for the finger.
 */
const styles = StyleSheet.create({
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
  },
  pressed: { backgroundColor: Look.color.softLine },
});
