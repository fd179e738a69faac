/*
 * Holds four small cards of the settings page: who is signed in, whether the device is shared,
 * consent to analytics, and the legal terms. They are independent of each other and share only the
 * styles and the card frame. Each reads its state from the store and dispatches on a press,
 * keeping no state of its own; only the consent goes through `useUserChange`, as it is a setting
 * of the user.
 */
import { StyleSheet, Text, View } from 'react-native';
import { toggleIsSharedDevice } from '@/common/session/sessionThunks';
import { toggleCgusDisplay } from '@/core/context/appContextActions';
import { isSharedDevice } from '@/core/context/configuration/devices';
import { getMainColor } from '@/core/context/design/designSelectors';
import { linkPressed } from '@/core/context/linkActions';
import { updateAnalytic } from '@/core/learner-api/profile/userSettings';
import { getConnectedAsField } from '@/core/model/user/names';
import { hasUserGivenTrackingConsent } from '@/core/model/user/profileFields';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ArrowSquareOutIcon } from '@/design-system/icons/general/ArrowSquareOutIcon';
import { CaretRightIcon } from '@/design-system/icons/general/CaretRightIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { LinkItem } from './LinkItem';
import { SettingSwitch } from './SettingSwitch';
import { SettingsCard } from './SettingsCard';
import { useUserChange } from './useUserChange';

/**
 * Expo puts `EXPO_PUBLIC_` variables into the bundle when it is built, so another page takes a new
 * build, not just a changed environment.
 */
const ANALYTICS_PAGE =
  process.env.EXPO_PUBLIC_ANALYTICS_PAGE_URL || 'https://app.example.org/member/analytics';

export const SignedInUserCard = () => {
  const t = useTranslate();
  // The fallback keeps the word "undefined" out of the spoken label, where the name is put into a
  // template string.
  const name = useAppSelector(({ userProfile }) => getConnectedAsField(userProfile)) ?? '';
  const mainColor = useAppSelector(getMainColor);
  // Trimmed because the spoken label puts a comma right behind it; a trailing space in the
  // translation would otherwise stand before the comma. The surrounding view is `accessible`, so a
  // screen reader reads label and name as one item.
  const label = t('global-user:parameters.loggedAs').trim();
  return (
    <SettingsCard>
      <View accessible aria-label={`${label}, ${name}`}>
        <Text style={styles.label}>{label}</Text>
        <Text style={[styles.name, { color: mainColor }]}>{name}</Text>
      </View>
    </SettingsCard>
  );
};

/**
 * The switch shows what the store says about the device and passes no new value: the thunk does
 * the toggling itself.
 */
export const SharedDeviceSelect = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isShared = useAppSelector(isSharedDevice);
  return (
    <SettingsCard title={t('global-user:parameters.sharedDeviceTitle')}>
      <SettingSwitch
        label={t('global-user:parameters.sharedDeviceDescription')}
        accessibilityLabel={t('global-user:accessibilitySettings.sharedDevice')}
        isOn={isShared}
        onChange={() => dispatch(toggleIsSharedDevice())}
      />
    </SettingsCard>
  );
};

/**
 * Unlike the toggles that are given the user, this request takes the wanted value. With consent
 * given, a press sends false; without it, true. The switch follows the store, so it shows the
 * consent recorded there.
 */
export const AnalyticSettings = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const change = useUserChange();
  const hasConsented = useAppSelector(hasUserGivenTrackingConsent);
  return (
    <SettingsCard>
      <SettingSwitch
        label={t('global-user:analyticSettings.description')}
        isOn={hasConsented}
        onChange={() => change(updateAnalytic(!hasConsented))}
      />
      <LinkItem
        text={t('global-user:analyticSettings.link')}
        Icon={ArrowSquareOutIcon}
        onPress={() => dispatch(linkPressed(ANALYTICS_PAGE))}
      />
    </SettingsCard>
  );
};

/**
 * Dispatches an action of the app's context instead of following a link, hence the caret and not
 * the outward arrow used for analytics.
 */
export const LegalsLink = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  return (
    <SettingsCard>
      <LinkItem
        text={t('global-user:parameters.terms')}
        Icon={CaretRightIcon}
        onPress={() => dispatch(toggleCgusDisplay())}
      />
    </SettingsCard>
  );
};

const styles = StyleSheet.create({
  label: { ...Look.type.hint, color: Look.color.hint },
  name: { marginTop: 4, ...Look.type.text, fontWeight: 'bold' },
});
