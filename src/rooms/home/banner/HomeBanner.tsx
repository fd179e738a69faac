/*
 * Draws the home banner for smaller windows: a curved image, the learner's avatar with points
 * between two round shortcuts, then the name and an optional message. Member configuration decides
 * which shortcuts appear, and each one dispatches a navigation thunk. Colours and message come
 * from the design in the store. The row with the avatar is pulled up over the image by a negative
 * margin, so the order of image and row matters.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { goToAiAssistant, goToMemorize, goToObjective } from '@/common/navigation/navigationThunks';
import { UserAvatarWithPoints } from '@/common/people/avatar/UserAvatarWithPoints';
import { canUseAiAssistant, noSprintMemorize } from '@/core/context/configuration/memberConfig';
import { getDesign } from '@/core/context/design/designSelectors';
import { getDisplayName } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ChatsCircleIcon } from '@/design-system/icons/general/ChatsCircleIcon';
import { TvlMemorizeIcon } from '@/design-system/icons/product/TvlMemorizeIcon';
import { TvlSprintIcon } from '@/design-system/icons/product/TvlSprintIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { CurvedHomeBannerImage } from './HomeBannerImage';

const CIRCLE_BTN_SIZE = 56;
/**
 * Serves two purposes: it enlarges the circle, and it caps how far the label may grow with the
 * system font. Sharing it keeps both in proportion.
 */
const LARGE_FONT_GROWTH = 1.4;

interface CircleBtnProps {
  readonly Icon: IconComponent;
  readonly text: string;
  readonly onPress: () => void;
}

/**
 * The text is both the visible label and the accessible name, so the name stays whole even where
 * the single line is cut off.
 */
const CircleBtn = ({ Icon, text, onPress }: CircleBtnProps) => {
  const { mainColor } = useAppSelector(getDesign);
  const isLargeFont = Tokens.font.useIsLargeFontSizeEnabled();
  // With large fonts 56 becomes 78.4, and half of that, 39.2, is the radius that keeps it a
  // circle. The icon stays at 30 either way.
  const size = CIRCLE_BTN_SIZE * (isLargeFont ? LARGE_FONT_GROWTH : 1);
  return (
    <Pressable
      role="button"
      aria-label={text}
      onPress={onPress}
      style={({ pressed }) => [styles.shortcut, pressed && styles.pressed]}
    >
      <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
        <Icon size={30} color={mainColor} />
      </View>
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={LARGE_FONT_GROWTH}
        style={[styles.label, { color: mainColor }]}
      >
        {text}
      </Text>
    </Pressable>
  );
};

/** Phones and tablets: the learner in the middle, practice at both sides. */
export const HomeBanner = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText, message } = useAppSelector(getDesign);
  const name = useAppSelector(getDisplayName);
  // The selector tells that practice is switched off, so it is turned around once here and read
  // positively below.
  const canPractise = !useAppSelector(noSprintMemorize);
  const hasAssistant = useAppSelector(canUseAiAssistant);

  // The left side has room for one shortcut, and the assistant goes first. A learner with both
  // gets the assistant here and memorize on the right, and no sprint shortcut in this banner.
  const renderLeft = () => {
    if (hasAssistant)
      return (
        <CircleBtn
          Icon={ChatsCircleIcon}
          text={t('global-user:home.assistant')}
          onPress={() => dispatch(goToAiAssistant())}
        />
      );
    // Without practice this gives false, which React renders as nothing. The side around it stays,
    // so the avatar does not move.
    return (
      canPractise && (
        <CircleBtn
          Icon={TvlSprintIcon}
          text={t('global-user:home.pomodoro')}
          onPress={() => dispatch(goToObjective())}
        />
      )
    );
  };
  // The message is chosen with a ternary because an empty string left over from && would be a bare
  // text inside a View, which React Native does not allow.
  return (
    <View style={styles.banner}>
      <CurvedHomeBannerImage />
      <View style={styles.row}>
        <View style={styles.side}>{renderLeft()}</View>
        <UserAvatarWithPoints
          size={88}
          circleSize={3}
          isAvatarImage
          withAvatarsModal
          pointsBackgroundColor={mainColor}
          pointsTextColor={mainColorText}
        />
        <View style={styles.side}>
          {canPractise && (
            <CircleBtn
              Icon={TvlMemorizeIcon}
              text={t('global-user:challenge.memorize')}
              onPress={() => dispatch(goToMemorize())}
            />
          )}
        </View>
      </View>
      <Text role="heading" aria-level={2} numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {message ? (
        <Text numberOfLines={2} style={styles.message}>
          {message}
        </Text>
      ) : null}
    </View>
  );
};

/** How far the learner's picture reaches into the banner. */
const OVERLAP = 56;

/**
 * Both sides share the free width equally, up to 120 each, which keeps the avatar centred even
 * when one of them is empty. The row starts 56 higher than it would by itself, and since it
 * follows the image it is drawn on top of it. Aligning to the end puts avatar and shortcuts on a
 * common lower edge.
 */
const styles = StyleSheet.create({
  banner: { paddingBottom: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: 12,
    marginTop: -OVERLAP,
    paddingHorizontal: 12,
  },
  side: { flex: 1, maxWidth: 120, alignItems: 'center' },
  shortcut: { alignItems: 'center', gap: 6 },
  pressed: { opacity: 0.6 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    ...Tokens.shadow.medium,
  },
  label: { ...Look.type.hint, fontWeight: 'bold' },
  name: {
    marginTop: 4,
    paddingHorizontal: 20,
    ...Look.type.title,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Look.color.text,
  },
  message: { paddingHorizontal: 20, ...Look.type.hint, textAlign: 'center', color: Look.color.hint },
});
