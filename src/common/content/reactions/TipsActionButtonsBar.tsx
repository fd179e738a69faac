import { Pressable, StyleSheet, Text, View } from 'react-native';
import { shareTip } from '@/common/content/reactions/shareTip';
import { areUserReactionsAllowed, canShareTips } from '@/core/context/configuration/socialLearning';
import type { Tip } from '@/core/model/records/tips';
import { MOODS } from '@/core/model/tip/moods';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ShareNetworkIcon } from '@/design-system/icons/general/ShareNetworkIcon';
import { TvlLikeUpIcon } from '@/design-system/icons/product/TvlLikeUpIcon';
import { TvlUsefullIcon } from '@/design-system/icons/product/TvlUsefullIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { getOwnMood, toggleMood } from './tipMoods';

const BUTTONS = [
  { mood: MOODS.LIKE, label: 'likes', Icon: TvlLikeUpIcon, color: '#0c7390' },
  { mood: MOODS.USEFULL, label: 'usefulls', Icon: TvlUsefullIcon, color: '#0a7a56' },
] as const;

const SHARE_INK = Look.color.hint;

/** Says what one thinks of a tip, and passes it on. */
export const TipsActionButtonsBar = ({ tip }: { readonly tip: Tip }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isAllowed = useAppSelector(areUserReactionsAllowed);
  const canShare = useAppSelector(canShareTips);
  const own = useAppSelector((state) => getOwnMood(state, tip));
  if (!isAllowed && !canShare) return null;
  return (
    <View style={styles.bar}>
      {isAllowed &&
        BUTTONS.map(({ mood, label, Icon, color }) => {
          const isOn = own === mood;
          const ink = isOn ? 'white' : color;
          return (
            <Pressable
              key={mood}
              role="button"
              aria-pressed={isOn}
              hitSlop={4}
              onPress={() => dispatch(toggleMood(tip, mood))}
              style={({ pressed }) => [
                styles.button,
                { borderColor: color },
                isOn && { backgroundColor: color },
                pressed && styles.pressed,
              ]}
            >
              <Icon size={16} color={ink} />
              <Text style={[styles.label, { color: ink }]}>
                {t(`global-user:tips.moods.types.${label}`)}{' '}
              </Text>
            </Pressable>
          );
        })}
      {canShare && (
        <Pressable
          role="button"
          hitSlop={4}
          onPress={() => dispatch(shareTip(tip))}
          style={({ pressed }) => [styles.button, styles.share, pressed && styles.pressed]}
        >
          <ShareNetworkIcon size={16} color={SHARE_INK} />
          <Text style={[styles.label, { color: SHARE_INK }]}>{t('global-user:chat.share')} </Text>
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  button: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: Look.corner.round,
  },
  share: { marginStart: 'auto', borderColor: Look.color.line },
  pressed: { opacity: 0.6 },
  label: { ...Look.type.fact, fontWeight: '600' },
});
