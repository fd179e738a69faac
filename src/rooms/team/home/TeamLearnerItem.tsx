/*
 * Shows one learner of a group as a pressable row with facts and tags that depend on the active
 * filter. The user record gives completed lessons, time spent and last connection; the filter
 * decides which of them appear and whether a rank is shown. The three tags are worked out first,
 * independently of one another, and share a line that is left out when none applies. Pressing the
 * row opens the learner's stats.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { goToTeamUserStats } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import type { ManagedUser } from '@/core/model/records/people';
import { getDaysBeforeDeactivation } from '@/core/model/user/profileFields';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { TagItem } from '@/design-system/controls/TagItem';
import { ClockCountdownIcon } from '@/design-system/icons/general/ClockCountdownIcon';
import { ClockIcon } from '@/design-system/icons/general/ClockIcon';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { humanizeDuration } from '@/i18n/durations';
import { getLanguage } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';
import { LEARNER_PICTURE_SIZE, LearnerRow } from '../cards/LearnerRow';
import { getInactivityBoundary, hasOldConnection, type LearnerFilter } from '../userLists';

interface TeamLearnerItemProps {
  readonly user: ManagedUser;
  readonly groupId: Id;
  /** Place among the learners, by completed capsules. */
  readonly rank: number;
  readonly filter: LearnerFilter | undefined;
  /** A notification announced the end of the account. */
  readonly isToBeDeactivated: boolean;
}

/**
 * Inclusive: ranks 1 to 3 count as top.
 */
const MOST_TOP_USERS = 3;
/**
 * The tag for an ending account is for those with more days left than this, or with an unknown
 * number.
 */
const DAYS_OF_WARNING = 7;
const RED = Look.color.danger;

/**
 * Icon and text take the same colour, which comes last in the style array and so overrides the
 * grey of factText.
 */
const Fact = ({ Icon, text, color }: { Icon: IconComponent; text: string; color: string }) => (
  <View style={styles.fact}>
    <Icon size={16} color={color} />
    <Text style={[styles.factText, { color }]}>{text}</Text>
  </View>
);

/** What a manager wants to know of a learner at first sight. */
export const TeamLearnerItem = memo(
  ({ user, groupId, rank, filter, isToBeDeactivated }: TeamLearnerItemProps) => {
    const t = useTranslate();
    const dispatch = useAppDispatch();
    const mainColor = useAppSelector(getMainColor);
    // Where the record has no _userId, its _id serves for navigation. Missing counts become 0, so
    // the comparisons below simply leave their facts out.
    const { _id, _userId = _id, lastConnexionDate, nbCompletedLessons = 0, totalTimeSpent = 0 } = user;
    const isInactiveList = filter === 'inactive';
    const days = getDaysBeforeDeactivation(user);
    // Needs the notification as well as the date. With 8 days left, or none known, the tag is
    // shown; with 7 or fewer it isn't.
    const isEndingSoon = isToBeDeactivated && (days === undefined || days > DAYS_OF_WARNING);
    // A good rank alone is not enough: in a group where nobody has completed anything, ranks 1 to
    // 3 exist too, yet none of them gets the tag. The list of inactive learners leaves it out
    // altogether.
    const isTop =
      !isInactiveList && Boolean(lastConnexionDate) && nbCompletedLessons > 0 && rank <= MOST_TOP_USERS;
    // The tag is left out under the top filter, which is about rank. Under the other filters it
    // depends on the last connection alone, so one learner can be both top and inactive.
    const isInactive = filter !== 'top' && hasOldConnection(user, getInactivityBoundary());
    // Shortens the keys of this row to what follows team.users. Spreading undefined gives an empty
    // object, so the values can be omitted.
    const text = (key: string, values?: object): string => t(`global-user:team.users.${key}`, { ...values });
    // The rank is passed as a mark only under the top filter, and from 100 on it takes another
    // text style, as #100 has one character more than #99. Under the inactive filter the facts
    // give way to the time since the last connection, in the user's language. A learner without
    // any connection gets the red line under every filter, and it then stands in place of that
    // time.
    return (
      <LearnerRow
        user={user}
        onPress={() => dispatch(goToTeamUserStats(groupId, _userId))}
        mark={
          filter === 'top' ? (
            <View style={[styles.rank, { borderColor: mainColor }]}>
              <Text
                allowFontScaling={false}
                style={[styles.rankText, rank > 99 && styles.longRank, { color: mainColor }]}
              >
                #{rank}
              </Text>
            </View>
          ) : undefined
        }
      >
        {!isInactiveList && (nbCompletedLessons > 0 || totalTimeSpent > 0) && (
          <View style={styles.line}>
            {nbCompletedLessons > 0 && (
              <Fact
                Icon={TvlCapsuleIcon}
                text={text('stats.completedLessons', { count: nbCompletedLessons })}
                color={Look.color.hint}
              />
            )}
            {totalTimeSpent > 0 && (
              <Fact Icon={ClockIcon} text={humanizeDuration(totalTimeSpent)} color={Look.color.hint} />
            )}
          </View>
        )}
        {isInactiveList && lastConnexionDate && (
          <Text style={styles.factText}>
            {text('lastConnexion')}{' '}
            <Text style={styles.strong}>{dayjs(lastConnexionDate).locale(getLanguage()).fromNow()}</Text>
          </Text>
        )}
        {!lastConnexionDate && <Fact Icon={ClockCountdownIcon} text={text('neverConnected')} color={RED} />}
        {(isInactive || isTop || isEndingSoon) && (
          <View style={styles.line}>
            {isInactive && <TagItem variant="secondary-danger" label={text('isInactive')} />}
            {isTop && <TagItem variant="secondary-success" label={text('isTop3Users')} />}
            {isEndingSoon && <TagItem variant="secondary-warning" label={text('soonDeactivated')} />}
          </View>
        )}
      </LearnerRow>
    );
  },
);

/**
 * The rank is a circle of the same size as the learner's picture, since its radius is half of that
 * constant.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 4 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  factText: { ...Look.type.hint, color: Look.color.hint },
  strong: { fontWeight: 'bold' },
  rank: {
    width: LEARNER_PICTURE_SIZE,
    height: LEARNER_PICTURE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: LEARNER_PICTURE_SIZE / 2,
    backgroundColor: 'white',
  },
  rankText: { ...Look.type.text, fontWeight: 'bold' },
  longRank: Look.type.fact,
});
