/*
 * Shows a learner's name and identifier, a button for editing, and a grid with completed lessons,
 * success rate, fail rate and, if known, the end date of the account. The figures come from the
 * statistics once those are there. Until then the completed count is taken from the user record
 * and the rates show a dash, so the card can be drawn at once and fills in later. The edit button
 * depends on the group having fields for user creation.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ProfilePictureButton } from '@/common/people/avatar/ProfilePictureButton';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getUserCreationConfigFields } from '@/core/context/configuration/groups';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { UserGroup } from '@/core/model/records/organisation';
import type { ManagedUser } from '@/core/model/records/people';
import type { LearnerStats } from '@/core/model/records/team';
import {
  getDeactivationWarningColor,
  getUserDeactivationDate,
  getUserIdentifier,
  getUserName,
} from '@/core/model/user/profileFields';
import { useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { CalendarIcon } from '@/design-system/icons/general/CalendarIcon';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { XCircleIcon } from '@/design-system/icons/general/XCircleIcon';
import { TvlCapsuleIcon } from '@/design-system/icons/product/TvlCapsuleIcon';
import { Look } from '@/design-system/tokens/look';
import { getPercentage } from '@/helpers/numberHelpers';
import dayjs from '@/i18n/dates';
import { useTranslate } from '@/i18n/useTranslate';
import { FigureGrid } from '../cards/FigureCard';
import { TeamCard } from '../cards/TeamCard';
import { useUserEditing } from './useUserEditing';

interface LearnerSummaryProps {
  readonly user: ManagedUser;
  /**
   * May be undefined; the editing hook and the check for the edit button both receive it as it is.
   */
  readonly group: UserGroup | undefined;
  /** Absent before they have come. */
  readonly stats: LearnerStats['globalStats'];
}

/** Who a learner is, and how the capsules went. */
export const LearnerSummary = ({ user, group, stats }: LearnerSummaryProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // Matters when there is no end date. That leaves three figures, and on a small screen the first
  // one is made wide so that the other two form a pair. With an end date there are four, which
  // pair up by themselves.
  const isLarge = useAppSelector(isLargeScreen);
  const editUser = useUserEditing(user, group);
  // The two sources are not mixed: once statistics exist, a missing count in them means 0 and the
  // user record is no longer consulted.
  const completed = stats ? (stats.nbDistinctLessonCompleted ?? 0) : (user.nbCompletedLessons ?? 0);
  // The share of completed lessons that were succeeded, not of all lessons given. With 6 succeeded
  // out of 8 completed this is 75, which leaves 25 for the fail rate.
  const successRate = getPercentage(stats?.nbDistinctLessonSucceeded, completed);
  // Derived from the success rate so that the two add up to 100. With nothing completed it is set
  // to 0, as the subtraction could otherwise claim failures where nothing was tried.
  const failRate = completed ? 100 - successRate : 0;
  // A dash stands for figures that have not come. A real rate of 0 is shown as 0%, so the two can
  // be told apart.
  const showRate = (rate: number): string => (stats ? `${rate}%` : '–');
  // Decides whether the date figure is in the grid at all, and with that the width of the first
  // figure.
  const endDate = getUserDeactivationDate(user);
  // The alias steps in when the name is null or undefined; an empty name would be kept.
  const name = getUserName(user) ?? user.alias;
  // Shown when it is not empty and differs from the name above, so that a learner who is named by
  // the identifier does not see it twice on the card.
  const identifier = getUserIdentifier(user);
  // The count is optional, and the calls in this component leave it out, so the translation
  // receives undefined for it.
  const text = (key: string, count?: number): string => t(`global-user:team.users.${key}`, { count });
  return (
    <TeamCard>
      <View style={styles.head}>
        <ProfilePictureButton profile={user} size={56} fallbackToAvatar disableAccessibility />
        <View style={styles.texts}>
          <Text role="heading" aria-level={2} numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          {identifier && identifier !== name ? (
            <Text numberOfLines={2} style={styles.identifier}>
              {text('identifier')} <Text style={styles.strong}>{identifier}</Text>
            </Text>
          ) : null}
        </View>
        {getUserCreationConfigFields(group).length > 0 && (
          <APPIconButtonDWQ
            size="medium"
            variant="secondary-default"
            color={mainColor}
            Icon={PencilSimpleIcon}
            accessibilityLabel={t('global-user:team.summary.editUser')}
            onPress={editUser}
          />
        )}
      </View>
      <FigureGrid
        figures={[
          {
            Icon: TvlCapsuleIcon,
            label: text('stats.completed'),
            value: completed,
            color: mainColor,
            // In pairs on a phone, whatever is known.
            isWide: !endDate && !isLarge,
          },
          ...(endDate
            ? [
                {
                  Icon: CalendarIcon,
                  label: text('expirationDate'),
                  value: dayjs(endDate).format('L'),
                  color: getDeactivationWarningColor(user) ?? mainColor,
                },
              ]
            : []),
          {
            Icon: CheckCircleIcon,
            label: text('stats.successRate'),
            value: showRate(successRate),
            color: mainColor,
          },
          { Icon: XCircleIcon, label: text('stats.failRate'), value: showRate(failRate), color: mainColor },
        ]}
      />
    </TeamCard>
  );
};

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  texts: { flex: 1 },
  name: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  identifier: { ...Look.type.hint, color: Look.color.hint },
  strong: { fontWeight: 'bold' },
});
