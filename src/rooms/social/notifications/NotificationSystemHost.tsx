import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import * as Animatable from '@/common/page/animatable';
import { removeNotification } from '@/core/context/bannerThunks';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

const LEVELS: Readonly<Record<string, { readonly ground: string; readonly ink: string }>> = {
  success: { ground: Tokens.color.background.success.default, ink: Tokens.color.text.success.secondary },
  info: { ground: Tokens.color.background.info.default, ink: Tokens.color.text.info.secondary },
  error: { ground: Tokens.color.background.danger.default, ink: Tokens.color.text.danger.secondary },
  warning: { ground: Tokens.color.background.warning.default, ink: Tokens.color.text.warning.secondary },
  bad: { ground: Look.color.softLine, ink: Look.color.hint },
};

/** Shows the banners that wait, one after the other. */
export const NotificationSystemHost = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const banner = useAppSelector(({ notificationSystem }) => notificationSystem.notifications.first());

  useEffect(() => {
    if (!banner?.duration) return undefined;
    const timer = setTimeout(() => dispatch(removeNotification(0)), banner.duration);
    return () => clearTimeout(timer);
  }, [banner, dispatch]);

  if (!banner) return null;
  const level = banner.level && Object.hasOwn(LEVELS, banner.level) ? LEVELS[banner.level] : undefined;
  const color = level?.ink ?? banner.textColor ?? Tokens.color.text.neutral.primary;
  return (
    <Animatable.View
      key={banner.id ?? banner.text}
      animation="fadeInDown"
      role="alert"
      style={[styles.banner, { backgroundColor: level?.ground ?? banner.backgroundColor ?? 'white' }]}
    >
      <View style={styles.texts}>
        {banner.title ? <Text style={[styles.title, { color }]}>{banner.title}</Text> : null}
        {banner.text ? <Text style={[styles.text, { color }]}>{banner.text}</Text> : null}
      </View>
      <Pressable
        role="button"
        aria-label={t('global-user:close')}
        hitSlop={12}
        onPress={() => dispatch(removeNotification(0))}
      >
        <XIcon size={18} color={color} />
      </Pressable>
    </Animatable.View>
  );
};

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: 16,
    alignSelf: 'center',
    width: '90%',
    maxWidth: 480,
    flexDirection: 'row',
    gap: 12,
    padding: 16,
    borderRadius: Tokens.radius.md,
    ...Tokens.shadow.strong,
  },
  texts: { flex: 1, gap: 4 },
  title: { fontWeight: 'bold', ...Look.type.text },
  text: Look.type.hint,
});
