/*
 * Lets members with rights over a feed pin or unpin an item, and shows others a plain mark when it
 * is pinned. Rights, pinned state and whether the feed already has pinned items are read from the
 * store. A press goes either straight to `send` or through a confirmation that calls it; `send`
 * dispatches the request, and its outcome raises a toast and resets both local flags.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getCurrentOwnerMemberId, isSmallScreen } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { pinTimelineAction, unpinTimelineAction } from '@/core/learner-api/feed/requests';
import { hasPinnedTimelineActions, isItemPinned } from '@/core/learner-api/feed/selectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { FeedId } from '@/core/store/state/social';
import { PushPinIcon } from '@/design-system/icons/general/PushPinIcon';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { doesUserHaveAnimationRights } from '../pinRights';

interface PinButtonProps {
  readonly timelineActionCommonId: string;
  readonly feedId: FeedId;
}

/** Keeps an item on top of its feed. Those who may not change it still see that it is pinned. */
export const PinButton = ({ timelineActionCommonId, feedId }: PinButtonProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const [isAsking, setIsAsking] = useState(false);
  // Guards against a second request: it disables the button and shows the modal as loading until
  // the request ends.
  const [isSending, setIsSending] = useState(false);
  const { mainColor } = useAppSelector(getDesign);
  const isSmall = useAppSelector(isSmallScreen);
  const ownerId = useAppSelector(getCurrentOwnerMemberId);
  const canPin = useAppSelector((state) => doesUserHaveAnimationRights(state, feedId, ownerId));
  const isPinned = useAppSelector((state) => isItemPinned(state, feedId, timelineActionCommonId));
  // With something already pinned in the feed, a press opens the confirmation first; otherwise it
  // sends at once.
  const mustAsk = useAppSelector((state) => hasPinnedTimelineActions(state, feedId));

  // Placed after the hooks, so their order holds when the rights change.
  if (!canPin) {
    return isPinned ? (
      <View role="img" aria-label={t('global-user:pinnedItems.pinned')} style={styles.mark}>
        <PushPinIcon size={20} color={mainColor} weight="fill" />
      </View>
    ) : null;
  }

  const send = (): void => {
    // Request and toast key are both chosen from `isPinned` as it was when `send` was created, so
    // the message matches the request even if the store has changed by the time it completes.
    const change = isPinned ? unpinTimelineAction : pinTimelineAction;
    const done = isPinned ? 'unpinSuccessToast' : 'pinSuccessToast';
    const finish = (): void => {
      setIsSending(false);
      setIsAsking(false);
    };
    // Set before subscribing: were the request to end at once, setting it afterwards would leave
    // the button disabled.
    setIsSending(true);
    dispatch(change({ feedId, timelineActionCommonId })).subscribe({
      error: () => {
        defaultErrorToast();
        finish();
      },
      // Success is reported on completion, so values emitted before it are ignored.
      complete: () => {
        defaultSuccessToast({ text: t(`global-user:pinnedItems.${done}`) });
        finish();
      },
    });
  };

  // Also the accessible name, which keeps the button named on small screens, where the text is
  // left out.
  const label = t(`global-user:pinnedItems.${isPinned ? 'pinned' : 'pin'}`);
  const color = isPinned ? 'white' : Look.color.hint;
  const question = `global-user:pinnedItems.${isPinned ? 'unpinModal' : 'pinModal'}`;
  return (
    <>
      <Pressable
        role="button"
        aria-label={label}
        aria-pressed={isPinned}
        disabled={isSending}
        hitSlop={6}
        onPress={() => (mustAsk ? setIsAsking(true) : send())}
        style={({ pressed }) => [
          styles.button,
          isPinned && { backgroundColor: mainColor },
          (pressed || isSending) && styles.pressed,
        ]}
      >
        <PushPinIcon size={18} color={color} weight={isPinned ? 'fill' : 'regular'} />
        {!isSmall && <Text style={[styles.label, { color }]}>{label}</Text>}
      </Pressable>
      <AppConfirmModal
        isVisible={isAsking}
        onClose={() => setIsAsking(false)}
        mainColor={mainColor}
        title={t(`${question}.title`)}
        description={t(`${question}.description`)}
        isLoading={isSending}
        onConfirm={send}
      />
    </>
  );
};

const styles = StyleSheet.create({
  mark: { padding: 6 },
  button: {
    minWidth: 36,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 9,
    borderRadius: Look.corner.round,
    backgroundColor: Look.color.page,
  },
  pressed: { opacity: 0.6 },
  label: { ...Look.type.fact, fontWeight: '600' },
});
