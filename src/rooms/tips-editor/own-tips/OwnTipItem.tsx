/*
 * Draws a tip as a row: its cover or type icon, its title, a line on its state and, if asked, its
 * counts. The same content goes into a plain View or into a Pressable, depending on whether
 * onPress is given. The row keeps no state of its own: selection comes in through isSelected and
 * presses go out through the handlers. The numbers are read from the store by a child that is
 * mounted only when counts are wanted.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { TIP_TYPE_ICONS } from '@/common/cards/tips/tipTypeIcons';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { areUserReactionsAllowed } from '@/core/context/configuration/socialLearning';
import type { Tip } from '@/core/model/records/tips';
import { getAccurateTipsMetrics } from '@/core/model/tip/activity';
import { getFormatedTipsCreatedAt } from '@/core/model/tip/dates';
import { getTipCoverImageUrl, getTipTitle } from '@/core/model/tip/getters';
import { getTipPlan, isHeldBack } from '@/core/model/tip/marks';
import { useAppSelector } from '@/core/store/hooks';
import type { EditableTip } from '@/core/store/state/tips';
import { CheckIcon } from '@/design-system/icons/general/CheckIcon';
import { EyeIcon } from '@/design-system/icons/general/EyeIcon';
import { TvlLikeUpIcon } from '@/design-system/icons/product/TvlLikeUpIcon';
import { TvlUsefullIcon } from '@/design-system/icons/product/TvlUsefullIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { useNumberWithUnits } from '@/i18n/numbers';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { getTipUpdateTime } from './ownTipSections';

interface CountProps {
  readonly Icon: IconComponent;
  readonly color: string;
  readonly count: number;
  readonly label: string;
}

/**
 * One label on the outer View makes icon and number a single picture for screen readers. The label
 * carries the plain count, the visible text the one formatted with units.
 */
const Count = ({ Icon, color, count, label }: CountProps) => {
  const formatNumberWithUnits = useNumberWithUnits();
  return (
    <View role="img" aria-label={`${label}: ${count}`} style={styles.count}>
      <Icon size={16} color={color} />
      <Text style={styles.small}>{formatNumberWithUnits({ num: count })}</Text>
    </View>
  );
};

const TipCounts = ({ tip }: { readonly tip: Tip }) => {
  const t = useTranslate();
  const { views, likes, usefulls } = useAppSelector((state) => getAccurateTipsMetrics(state, tip));
  // Views are shown either way; likes and usefulls come and go together with this setting.
  const hasReactions = useAppSelector(areUserReactionsAllowed);
  return (
    <View style={styles.counts}>
      <Count Icon={EyeIcon} color={Look.color.hint} count={views} label={t('global-user:tips.nbView')} />
      {hasReactions && (
        <>
          <Count
            Icon={TvlLikeUpIcon}
            color={Look.kind.cyan}
            count={likes}
            label={t('global-user:tips.moods.types.likes')}
          />
          <Count
            Icon={TvlUsefullIcon}
            color={Look.kind.green}
            count={usefulls}
            label={t('global-user:tips.moods.types.usefulls')}
          />
        </>
      )}
    </View>
  );
};

interface OwnTipItemProps {
  readonly tip: EditableTip;
  /** Absent: what it lies on leads on. */
  readonly onPress?: () => void;
  /**
   * Works only together with onPress, since the row without it is a plain View.
   */
  readonly onLongPress?: () => void;
  readonly hasCounts: boolean;
  /** Undefined: tips are not being selected. */
  readonly isSelected?: boolean;
}

/** One of the user's own tips, as a row. */
export const OwnTipItem = ({ tip, onPress, onLongPress, hasCounts, isSelected }: OwnTipItemProps) => {
  const t = useTranslate();
  const language = useLanguage();
  const cover = getTipCoverImageUrl(tip);
  // A tip without a type takes the icon of 'information'. The icon is drawn only when there is no
  // cover.
  const TypeIcon = TIP_TYPE_ICONS[tip.tipsType ?? 'information'];
  const updatedAt = getTipUpdateTime(tip);
  // False still means selecting: the row is then an unticked checkbox. Testing for truth instead
  // would turn each unselected row back into a button.
  const isSelecting = isSelected !== undefined;
  // The first case that applies wins, so the order matters: a clash hides a pending publication,
  // and that hides being held back. The time of the last update shows only when none of them
  // holds.
  const getState = (): string => {
    if (tip.clash) return t(`global-user:copies.${tip.clash}`);
    // Published without a line, or before its film has arrived.
    if (getTipPlan(tip) === 'publish') return t('global-user:shareContent.sharingInProgress');
    if (isHeldBack(tip)) return t('global-user:milestones.warningModal.title');
    // LLL is the dayjs format for a localized date with its time. Without an update time the line
    // stays empty.
    return updatedAt
      ? t('global-user:tipsEdit.tipLastUpdate', { lastUpdate: dayjs(updatedAt).format('LLL') })
      : '';
  };
  // Built once for both returns below. The title is trimmed before the fallback is chosen, so a
  // title of three spaces becomes an empty string and gives way to the default one with the
  // creation date.
  const content = (
    <>
      <View style={styles.cover}>
        {cover ? (
          <CachedImage url={cover} style={styles.picture} />
        ) : (
          <TypeIcon size={26} color={Look.color.faint} />
        )}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {getTipTitle(tip).trim() ||
            t('global-user:tipsEdit.defaultTipsTitle', {
              createdAt: getFormatedTipsCreatedAt(tip, language),
            })}
        </Text>
        <Text style={styles.small}>{getState()}</Text>
        {hasCounts && <TipCounts tip={tip} />}
      </View>
    </>
  );
  // Without a Pressable here the press is left to whatever encloses the row. The checkbox role and
  // its mark are missing in this case, even when isSelected is given.
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable
      role={isSelecting ? 'checkbox' : 'button'}
      aria-checked={isSelected}
      onPress={onPress}
      onLongPress={onLongPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, isSelected && styles.selected]}
    >
      {content}
      {isSelecting && (
        <View style={[styles.mark, isSelected && styles.checked]}>
          {isSelected && <CheckIcon size={16} color="white" />}
        </View>
      )}
    </Pressable>
  );
};

/**
 * The row has a least height and no fixed one, so it grows with a title of two lines. The scale of
 * a selected row is a transform and leaves the layout alone: its neighbours don't move.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 74,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 10,
    paddingHorizontal: 16,
    backgroundColor: 'white',
  },
  pressed: { opacity: 0.6 },
  selected: { transform: [{ scale: 0.96 }] },
  cover: {
    width: 54,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: Look.corner.field,
    backgroundColor: Look.color.softLine,
  },
  picture: { width: '100%', height: '100%' },
  texts: { flex: 1, gap: 3 },
  title: { ...Look.type.text, fontWeight: '600', color: Look.color.text },
  small: { ...Look.type.hint, color: Look.color.hint },
  counts: { flexDirection: 'row', gap: 16, marginTop: 2 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  mark: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Look.corner.round,
    backgroundColor: Look.color.line,
  },
  checked: { backgroundColor: Look.kind.cyan },
});
