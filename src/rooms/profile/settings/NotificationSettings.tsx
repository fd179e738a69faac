/*
 * Shows switches for notifications on the device and by e-mail, the second only for users with an
 * address. Both read the user from the store and send changes through `useUserChange`.
 */
import { toggleEmailNotif, toggleNativeNotif } from '@/core/learner-api/profile/userSettings';
import { useAppSelector } from '@/core/store/hooks';
import { useTranslate } from '@/i18n/useTranslate';
import { SettingSwitch } from './SettingSwitch';
import { SettingsCard } from './SettingsCard';
import { useUserChange } from './useUserChange';

export const NotificationSettings = () => {
  const t = useTranslate();
  const change = useUserChange();
  const user = useAppSelector(({ userProfile }) => userProfile);
  // The service stores what is disabled, while the switches show what is on, hence the negations
  // below. Missing settings therefore count as on: `!undefined` is true, and only a truthy
  // `disabled` turns a switch off.
  const { emails, notifications } = user.notificationsSettings ?? {};
  return (
    <SettingsCard title={t('global-user:notificationsettings.title')}>
      <SettingSwitch
        label={t('global-user:notificationsettings.nativeToggle')}
        accessibilityLabel={t('global-user:accessibilityLabel.settings.phoneNotification')}
        isOn={!notifications?.disabled}
        onChange={() => change(toggleNativeNotif(user))}
      />
      {user.email ? (
        <SettingSwitch
          label={t('global-user:notificationsettings.emailToggle')}
          accessibilityLabel={t('global-user:accessibilityLabel.settings.emailNotification')}
          isOn={!emails?.disabled}
          onChange={() => change(toggleEmailNotif(user))}
        />
      ) : null}
    </SettingsCard>
  );
};
