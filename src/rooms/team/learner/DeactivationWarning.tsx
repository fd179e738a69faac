/*
 * Shows a card with the date on which a user's account ends, or nothing when that is far off,
 * unknown or already dismissed. Ignoring dispatches an action with the learner's id, and the card
 * disappears once the selector for that id reports the warning as ignored, so no local state is
 * involved. Both buttons depend on the group having fields for user creation; without them the
 * warning stays readable but offers no action.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getUserCreationConfigFields } from '@/core/context/configuration/groups';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { UserGroup } from '@/core/model/records/organisation';
import type { ManagedUser } from '@/core/model/records/people';
import {
  getDaysBeforeDeactivation,
  getDeactivationWarningColor,
  getUserDeactivationDate,
  getUserName,
} from '@/core/model/user/profileFields';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { WarningIcon } from '@/design-system/icons/general/WarningIcon';
import { Look } from '@/design-system/tokens/look';
import dayjs from '@/i18n/dates';
import { useLanguage } from '@/i18n/useLanguage';
import { useTranslate } from '@/i18n/useTranslate';
import { TeamCard } from '../cards/TeamCard';
import { getLearnerId } from '../learnerId';
import { isUserDeactivationWarningIgnored } from '../managerSelectors';
import { hideUserDeactivationWarning } from '../requests/learnerRequests';
import { useUserEditing } from './useUserEditing';

/**
 * An exclusive limit: 6 days left shows the warning, 7 days left does not.
 */
const DAYS_OF_WARNING = 7;

interface DeactivationWarningProps {
  readonly user: ManagedUser;
  /**
   * May be undefined, and is handed on like that both to the editing hook and to the check for the
   * buttons.
   */
  readonly group: UserGroup | undefined;
}

/** Says that an account ends within a week, until the manager has read it. */
export const DeactivationWarning = ({ user, group }: DeactivationWarningProps) => {
  const t = useTranslate();
  const language = useLanguage();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // Called before the early return below, as hooks must run in the same order on every render,
  // even when no card is shown.
  const editUser = useUserEditing(user, group);
  // The same id is used to read the ignored state and to set it. Were they to differ, pressing
  // ignore would leave the card in place.
  const userId = getLearnerId(user);
  const isIgnored = useAppSelector((state) => isUserDeactivationWarningIgnored(state, userId));
  const days = getDaysBeforeDeactivation(user);
  // Undefined is checked on its own, before the comparison. There is no lower limit, so 0 or a
  // negative number of days still shows the card.
  if (isIgnored || days === undefined || days >= DAYS_OF_WARNING) return null;
  // One colour for both the border and the icon, so that they agree on how pressing the matter is.
  const color = getDeactivationWarningColor(user);
  return (
    <TeamCard style={[styles.card, { borderColor: color }]}>
      <View role="alert" style={styles.row}>
        <WarningIcon size={28} color={color} weight="fill" />
        <View style={styles.texts}>
          <Text style={styles.title}>
            {t('global-user:team.deactivationWarning.indication', { userName: getUserName(user) })}
          </Text>
          <Text style={styles.text}>
            {t('global-user:team.deactivationWarning.explanation')}{' '}
            <Text style={styles.strong}>
              {dayjs(getUserDeactivationDate(user)).locale(language).format('L')}
            </Text>
          </Text>
        </View>
      </View>
      {getUserCreationConfigFields(group).length > 0 && (
        <View style={styles.buttons}>
          <APPLabelButtonDWQ
            size="medium"
            variant="secondary-default"
            color={mainColor}
            label={t('global-user:ignore')}
            onPress={() => dispatch(hideUserDeactivationWarning(userId))}
          />
          <APPLabelButtonDWQ
            size="medium"
            variant="primary-default"
            color={mainColor}
            label={t('global-user:modify')}
            onPress={editUser}
          />
        </View>
      )}
    </TeamCard>
  );
};

const styles = StyleSheet.create({
  card: { borderWidth: 2 },
  row: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
  title: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  text: { ...Look.type.hint, color: Look.color.hint },
  strong: { fontWeight: 'bold' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
});
