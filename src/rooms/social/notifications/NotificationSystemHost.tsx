/*
 * Shows the first banner of the store's queue and takes it out when it is closed, by its button or
 * by its timer. The next in the queue then becomes the first and appears. The host owns the queue
 * handling and a count of closed banners, while the banner component owns the timer and the looks.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import * as Animatable from '@/common/page/animatable';
import { removeNotification } from '@/core/context/bannerThunks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { BannerNotification } from '@/core/store/state/appContext';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * A known level decides both colours, ahead of those the banner brings along.
 */
const LEVELS: Readonly<Record<string, { readonly ground: string; readonly ink: string }>> = {
  success: { ground: Tokens.color.background.success.default, ink: Tokens.color.text.success.secondary },
  info: { ground: Tokens.color.background.info.default, ink: Tokens.color.text.info.secondary },
  error: { ground: Tokens.color.background.danger.default, ink: Tokens.color.text.danger.secondary },
  warning: { ground: Tokens.color.background.warning.default, ink: Tokens.color.text.warning.secondary },
  bad: { ground: Look.color.softLine, ink: Look.color.hint },
};

interface BannerProps {
  readonly banner: BannerNotification;
  readonly onClose: () => void;
}

const Banner = ({ banner, onClose }: BannerProps) => {
  const t = useTranslate();
  // Without a duration the banner stays until the user closes it, as 0 starts no timer.
  const { level = '', title, text, duration = 0, backgroundColor, textColor, style, children } = banner;
  // The host makes a new closing function on each render. Through the effect event the timer calls
  // the latest one, without having it as a dependency that would start the countdown again.
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (duration <= 0) return undefined;
    const timer = setTimeout(() => close(), duration);
    // A banner closed by hand must take its timer along. Left running, it would later remove
    // whichever banner is first by then.
    return () => clearTimeout(timer);
  }, [duration]);

  // Only the table's own names count. A level such as 'toString' would otherwise find what every
  // object inherits.
  const look = Object.hasOwn(LEVELS, level) ? LEVELS[level] : undefined;
  // With level 'info' a textColor is passed over. With an unknown level it is used, and the
  // neutral colour comes last.
  const color = look?.ink ?? textColor ?? Tokens.color.text.neutral.primary;
  return (
    <Animatable.View
      animation="fadeInLeft"
      role="alert"
      style={[styles.banner, { backgroundColor: look?.ground ?? backgroundColor ?? 'white' }, style]}
    >
      <View style={styles.texts}>
        {title ? <Text style={[styles.title, { color }]}>{title}</Text> : null}
        {text ? <Text style={[styles.text, { color }]}>{text}</Text> : null}
        {children}
      </View>
      <Pressable role="button" aria-label={t('global-user:close')} hitSlop={12} onPress={onClose}>
        <XIcon size={20} color={color} />
      </Pressable>
    </Animatable.View>
  );
};

/** Shows the banners that wait, one after the other. */
export const NotificationSystemHost = () => {
  const dispatch = useAppDispatch();
  const banner = useAppSelector(({ notificationSystem }) => notificationSystem.notifications.first());
  // Two that say the same are two: each comes in anew, and stays for its own time.
  const [nbClosed, setNbClosed] = useState(0);
  if (!banner) return null;
  const close = (): void => {
    // Index 0 is the banner on screen, since the selector above takes the first one.
    dispatch(removeNotification(0));
    // The new count changes the key, so React mounts a fresh banner. Without that, a next banner
    // of equal duration would leave the timer effect untouched and never close by itself.
    setNbClosed(nbClosed + 1);
  };
  return <Banner key={nbClosed} banner={banner} onClose={close} />;
};

/**
 * The flat corners lie on the start side, where the banner touches the screen's edge. Start and
 * end swap in languages written from right to left.
 */
const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    start: 0,
    bottom: '10%',
    width: '90%',
    maxWidth: 400,
    flexDirection: 'row',
    gap: 12,
    padding: 20,
    borderStartStartRadius: 0,
    borderEndStartRadius: 0,
    borderStartEndRadius: Look.corner.card,
    borderEndEndRadius: Look.corner.card,
    ...Tokens.shadow.strong,
  },
  texts: { flex: 1, gap: 4 },
  title: { ...Look.type.title, fontWeight: 'bold' },
  text: Look.type.hint,
});
