/*
 * Chooses the buttons that the presenter gets for the session's current state and sends what is
 * pressed. The states are checked in a fixed order: no connection, not yet started, at the end,
 * and otherwise the usual row of previous, pause and next. useRemoteCommands carries out the steps
 * and tells which one is under way, while useSessionEnd handles ending and leaving. Large screens
 * get labels, phones get icons.
 */
import { useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';
import { goToHome } from '@/common/navigation/navigationThunks';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import {
  isFinishedScreen,
  isLiveFinalScreen,
  isNextButtonActive,
  isPaused,
  isPrevButtonActive,
  isWaiting,
} from '@/core/model/session/live';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useStayingFocus } from '@/design-system/accessibility/useStayingFocus';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { PauseIcon } from '@/design-system/icons/general/PauseIcon';
import { PlayIcon } from '@/design-system/icons/general/PlayIcon';
import { SkipBackIcon } from '@/design-system/icons/general/SkipBackIcon';
import { SkipForwardIcon } from '@/design-system/icons/general/SkipForwardIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { useSessionEnd } from '@/rooms/sessions/channel/useSessionEnd';
import { SessionWaitingConnection } from '@/rooms/sessions/screen/SessionFooter';
import type { SessionScreenProps } from '@/rooms/sessions/screen/types';
import { useRemoteCommands } from './useRemoteCommands';

interface RemoteButtonsProps extends SessionScreenProps {
  /**
   * Comes after the row's own style, so the surrounding remote control can set height and padding.
   */
  readonly style?: StyleProp<ViewStyle>;
}

/** What the presenter can do next. */
export const RemoteButtons = ({ lesson, session, isConnected, style }: RemoteButtonsProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isLarge = useAppSelector(isLargeScreen);
  const color = useAppSelector(getMainColor);
  // Spread into the buttons below; "as const" keeps size and variant as the literal types that the
  // buttons accept.
  const primary = { size: 'large', variant: 'primary-default', color } as const;
  const secondary = { size: 'large', variant: 'secondary-default', color } as const;
  // busy names the command under way, so just the matching button shows it.
  const { busy, statusKey, press } = useRemoteCommands({ lesson, session });
  // The callback takes the presenter to the home page; the hook decides when it is called.
  const { isEnding, end } = useSessionEnd(session, () => dispatch(goToHome()));
  const row = useRef<ViewInstance>(null);
  // The key is undefined while a command is busy. After that it changes with the status or the
  // connection, which are also what can swap the buttons in the row.
  useStayingFocus(row, busy ? undefined : `${statusKey} ${isConnected}`);
  // The final-screen and button rules take the lesson too, as they depend on its content and not
  // just on the status.
  const live = { liveSession: session, lesson };

  // A plain function called during render, not a component, so its buttons belong directly to the
  // row and it must not use hooks.
  const renderButtons = () => {
    // Leaving needs no line.
    if (!isConnected && !isFinishedScreen(session)) return <SessionWaitingConnection />;
    // Starting uses the same 'play' command as pausing and resuming further down.
    if (isWaiting(session))
      return (
        <APPLabelButtonDWQ
          {...primary}
          LeadingIcon={PlayIcon}
          label={t('global-user:live.startLive')}
          isDisabled={busy === 'play'}
          onPress={() => press('play')}
          containerStyle={styles.wide}
        />
      );
    // Checked before the usual row, because at the end there is no next step to offer. One button
    // serves both moments: it reads 'end' while the session still runs and 'quit' once it is
    // finished, and calls the same function either way.
    if (isLiveFinalScreen(live)) {
      const isOver = isFinishedScreen(session);
      return (
        <APPLabelButtonDWQ
          {...primary}
          label={t(`global-user:live.${isOver ? 'quit' : 'end'}`)}
          isLoading={isEnding}
          onPress={end}
          containerStyle={styles.wide}
        />
      );
    }
    // Shared by the labelled and the icon form. The container sets the width, 100 on a phone or up
    // to 240 on a large screen, and the button fills it.
    const prev = {
      ...secondary,
      isDisabled: !isPrevButtonActive(live),
      isLoading: busy === 'prev',
      onPress: () => press('prev'),
      containerStyle: isLarge ? styles.largeStep : styles.step,
      style: styles.filled,
    };
    // Differs from the previous button in its primary look and in its own rule for being active,
    // so one can be disabled while the other works.
    const next = {
      ...primary,
      isDisabled: !isNextButtonActive(live),
      isLoading: busy === 'next',
      onPress: () => press('next'),
      containerStyle: isLarge ? styles.largeStep : styles.step,
      style: styles.filled,
    };
    // Sets both icon and spoken label, so that the button offers the opposite of the present
    // state: play during a break, pause otherwise.
    const hasPaused = Boolean(isPaused(session));
    return (
      <>
        {isLarge ? (
          <APPLabelButtonDWQ {...prev} LeadingIcon={SkipBackIcon} label={t('global-user:prev')} />
        ) : (
          <APPIconButtonDWQ {...prev} Icon={SkipBackIcon} accessibilityLabel={t('global-user:prev')} />
        )}
        <APPIconButtonDWQ
          {...secondary}
          Icon={hasPaused ? PlayIcon : PauseIcon}
          accessibilityLabel={t(`global-user:accessibility.button.${hasPaused ? 'videoPlay' : 'videoPause'}`)}
          isLoading={busy === 'play'}
          onPress={() => press('play')}
        />
        {isLarge ? (
          <APPLabelButtonDWQ {...next} TrailingIcon={SkipForwardIcon} label={t('global-user:next')} />
        ) : (
          <APPIconButtonDWQ {...next} Icon={SkipForwardIcon} accessibilityLabel={t('global-user:next')} />
        )}
      </>
    );
  };
  // The ref stays on this outer View, which remains mounted while the buttons inside it change.
  return (
    <View ref={row} style={[styles.row, style]}>
      {renderButtons()}
    </View>
  );
};

/**
 * "wide" is for the lone start and end buttons; maxWidth keeps its 300 from overflowing a narrower
 * row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  wide: { width: 300, maxWidth: '100%' },
  step: { width: 100 },
  largeStep: { flex: 1, maxWidth: 240 },
  filled: { width: '100%' },
});
