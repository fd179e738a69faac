/*
 * Draws a line of figures about a tip: reactions at its start, then views, comments and shares at
 * its end. The figures come from the store, and all but the views also depend on what the
 * configuration allows. Counters at zero are left out, and the whole line goes when nothing
 * remains. Of the counters, only comments can be pressed, and only if the caller passes
 * onPressComments.
 */
import { Fragment } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { TipMetricsLine } from '@/common/cards/tips/TipMetricsLine';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import {
  areCommentsAllowed,
  areUserReactionsAllowed,
  canShareTips,
} from '@/core/context/configuration/socialLearning';
import { selectThreads } from '@/core/model/discussion/discussionSelectors';
import { getNbDiscussions } from '@/core/model/discussion/entries';
import type { DiscussionPlace } from '@/core/model/discussion/places';
import type { Tip } from '@/core/model/records/tips';
import { getAccurateTipsMetrics } from '@/core/model/tip/activity';
import { useAppSelector } from '@/core/store/hooks';
import { ChatsCircleIcon } from '@/design-system/icons/general/ChatsCircleIcon';
import { EyeIcon } from '@/design-system/icons/general/EyeIcon';
import { ShareNetworkIcon } from '@/design-system/icons/general/ShareNetworkIcon';
import { Look } from '@/design-system/tokens/look';
import { addCountSuffix } from '@/i18n/locales';
import { useNumberWithUnits } from '@/i18n/numbers';
import { useTranslate } from '@/i18n/useTranslate';
import { getOwnMood } from './tipMoods';

interface TipsWidgetMetricsProps {
  readonly tip: Tip;
  /** Where people write about it. */
  readonly place: DiscussionPlace;
  /** Leads to what was written. */
  readonly onPressComments?: () => void;
}

/** What became of a tip: who liked it, how many saw it, wrote about it and passed it on. */
export const TipsWidgetMetrics = ({ tip, place, onPressComments }: TipsWidgetMetricsProps) => {
  const t = useTranslate();
  const formatNumberWithUnits = useNumberWithUnits();
  const isLarge = useAppSelector(isLargeScreen);
  const canReact = useAppSelector(areUserReactionsAllowed);
  const canComment = useAppSelector(areCommentsAllowed);
  const canShare = useAppSelector(canShareTips);
  const { likes, usefulls, views, shares } = useAppSelector((state) => getAccurateTipsMetrics(state, tip));
  // Comments are counted from the threads stored for the place, not taken from the tip's metrics
  // as the other figures are.
  const nbComments = useAppSelector((state) => getNbDiscussions(selectThreads(state, place)));
  // Reduced to a boolean, since the text only depends on whether the user reacted, not on how.
  const isOwnIncluded = useAppSelector((state) => Boolean(getOwnMood(state, tip)));

  const total = likes + usefulls;
  const getReactions = (): string => {
    // On large screens, a user who reacted gets a text that counts the others. With 5 reactions,
    // their own among them, the key is 'reaction' and the number 4; without their own it is
    // 'usersReaction' and 5. Smaller screens use the mobile key with the full 5 either way.
    const key = isLarge ? (isOwnIncluded ? 'reaction' : 'usersReaction') : 'usersReaction_mobile';
    const named = key === 'reaction' ? total - 1 : total;
    // The key's suffix follows the number that is shown, which can be 0 when the user's own
    // reaction is the only one.
    return t(`global-user:${addCountSuffix({ i18nKey: key, count: named })}`, {
      count: total,
      formatedCount: formatNumberWithUnits({ num: named }),
    });
  };
  // The order here is the order on screen. Filtering happens before drawing, so the dots, placed
  // before each counter but the first, fall only between counters that are shown.
  const counters = [
    { Icon: EyeIcon, num: views, label: t('global-user:view', { count: views }), isShown: true },
    {
      Icon: ChatsCircleIcon,
      num: nbComments,
      label: t('global-user:chat.comment', { count: nbComments }).toLowerCase(),
      isShown: canComment,
      onPress: onPressComments,
    },
    {
      Icon: ShareNetworkIcon,
      num: shares,
      label: t('global-user:share', { count: shares }),
      isShown: canShare,
    },
  ].filter(({ isShown, num }) => isShown && num > 0);

  // Without this, an empty row would still take up its minimum height.
  if (!counters.length && !(canReact && total)) return null;
  return (
    <View style={styles.row}>
      {canReact && total > 0 && <TipMetricsLine tip={tip} text={getReactions()} />}
      <View style={styles.counters}>
        {counters.map(({ Icon, num, label, onPress }, index) => (
          <Fragment key={label}>
            {index > 0 && <Text style={styles.dot}>·</Text>}
            <Pressable
              role={onPress ? 'button' : 'img'}
              aria-label={`${num} ${label}`}
              disabled={!onPress}
              hitSlop={12}
              onPress={onPress}
              style={styles.counter}
            >
              {!isLarge && <Icon size={14} color={INK} />}
              <Text style={styles.text}>
                {formatNumberWithUnits({ num })}
                {isLarge && ` ${label}`}
              </Text>
            </Pressable>
          </Fragment>
        ))}
      </View>
    </View>
  );
};

/**
 * The component may use this from above because its body runs only after the module has loaded.
 * The styles below read it at once, so it has to stay before them.
 */
const INK = Look.color.hint;

/**
 * The automatic start margin pushes the counters to the end of the row, even when no reactions
 * stand before them.
 */
const styles = StyleSheet.create({
  row: { minHeight: 24, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  counters: { flexDirection: 'row', alignItems: 'center', gap: 6, marginStart: 'auto' },
  counter: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  dot: { fontWeight: 'bold', color: INK },
  text: { ...Look.type.fact, color: INK },
});
