/*
 * Draws the buttons with which a user reacts to a tip or shares it, each group only if the
 * configuration allows it. Pressing a mood dispatches toggleMood, and whether a button is on is
 * read back from the store through getOwnMood, so the buttons keep no state. Sharing dispatches
 * shareTip, which opens a portal.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { shareTip } from '@/common/content/reactions/shareTip';
import { isSmallScreen } from '@/core/context/appContextSelectors';
import { areUserReactionsAllowed, canShareTips } from '@/core/context/configuration/socialLearning';
import type { Tip } from '@/core/model/records/tips';
import { MOODS } from '@/core/model/tip/moods';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ShareNetworkIcon } from '@/design-system/icons/general/ShareNetworkIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { REACTION_LOOKS } from './reactionLooks';
import { getOwnMood, toggleMood } from './tipMoods';

/**
 * The last part of each translation key. A mood added to the bar needs an entry here and one in
 * REACTION_LOOKS, which supplies its icon and colour.
 */
const MOOD_LABELS = { [MOODS.LIKE]: 'likes', [MOODS.USEFULL]: 'usefulls' } as const;

interface ActionButtonProps {
  readonly Icon: IconComponent;
  readonly label: string;
  /** Its ground while it is on. */
  readonly color?: string;
  /**
   * Left undefined for sharing, so that button isn't announced as one that can be on or off.
   */
  readonly isOn?: boolean;
  readonly onPress: () => void;
}

const ActionButton = ({ Icon, label, color, isOn, onPress }: ActionButtonProps) => {
  // Small screens drop the visible words; the aria-label still carries them.
  const isSmall = useAppSelector(isSmallScreen);
  // White is meant for the coloured ground. While the button is off, the icon alone takes the
  // colour and the words stay in the text colour; without a colour, both use the text colour.
  const ink = isOn ? 'white' : Look.color.text;
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-pressed={isOn}
      onPress={onPress}
      style={({ pressed }) => [styles.button, isOn && { backgroundColor: color }, pressed && styles.pressed]}
    >
      <Icon size={18} color={isOn ? ink : (color ?? ink)} />
      {!isSmall && (
        <Text numberOfLines={1} style={[styles.label, { color: ink }]}>
          {label}
        </Text>
      )}
    </Pressable>
  );
};

/** Says what one thinks of a tip, and passes it on. */
export const TipsActionButtonsBar = ({ tip }: { readonly tip: Tip }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isAllowed = useAppSelector(areUserReactionsAllowed);
  const canShare = useAppSelector(canShareTips);
  // One mood at most comes back, so the two mood buttons are never on together.
  const own = useAppSelector((state) => getOwnMood(state, tip));
  // Has to stay below the hooks, which must run in the same order on each render.
  if (!isAllowed && !canShare) return null;
  return (
    <View style={styles.bar}>
      {isAllowed &&
        [MOODS.LIKE, MOODS.USEFULL].map((mood) => (
          <ActionButton
            key={mood}
            {...REACTION_LOOKS[mood]}
            label={t(`global-user:tips.moods.types.${MOOD_LABELS[mood]}`)}
            isOn={own === mood}
            onPress={() => dispatch(toggleMood(tip, mood))}
          />
        ))}
      {canShare && (
        <ActionButton
          Icon={ShareNetworkIcon}
          label={t('global-user:chat.share')}
          onPress={() => dispatch(shareTip(tip))}
        />
      )}
    </View>
  );
};

/**
 * Buttons grow to share the line up to 160 wide, and shrink before their one-line label is cut.
 */
const styles = StyleSheet.create({
  // Some languages need a second line for their words.
  bar: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: {
    flexGrow: 1,
    flexShrink: 1,
    maxWidth: 160,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderRadius: Look.corner.round,
    backgroundColor: Look.color.page,
  },
  pressed: { opacity: 0.6 },
  label: { flexShrink: 1, ...Look.type.hint, fontWeight: '600' },
});
