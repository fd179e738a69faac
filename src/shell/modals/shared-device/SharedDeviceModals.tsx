import { StyleSheet, Text } from 'react-native';
import { DialogCard } from '@/common/dialogs/DialogCard';
import { UserAvatarWithPoints } from '@/common/people/avatar/UserAvatarWithPoints';
import { logout, toggleIsSharedDevice } from '@/common/session/sessionThunks';
import { toggleIdentityCheckModal, toggleNeedLoginModal } from '@/core/context/appContextActions';
import { getNeedIdentityCheckDuration } from '@/core/context/configuration/devices';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getUserDisplayName } from '@/core/model/user/names';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface ChoiceProps {
  readonly label: string;
  readonly onPress: () => void;
}

const Choice = ({ label, onPress }: ChoiceProps) => (
  <APPLabelButtonDWQ
    size="large"
    variant="primary-default"
    color={useAppSelector(getMainColor)}
    label={label}
    accessibilityLabel={label}
    onPress={onPress}
    containerStyle={styles.wide}
    style={styles.wide}
  />
);

/** The device is shared, and nobody has touched it for long: the session is over. */
export const NeedLoginModal = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const text = t('global-user:sharedDevice.needLoginModal.description');
  return (
    <DialogCard label={text}>
      {(close) => (
        <>
          <Text style={styles.text}>{text}</Text>
          <Choice
            label={t('global-user:sharedDevice.needLoginModal.loginBtn')}
            onPress={() =>
              close(() => {
                dispatch(toggleNeedLoginModal(false));
                dispatch(logout());
              })
            }
          />
        </>
      )}
    </DialogCard>
  );
};

/** The device is shared, and has lain idle: is it still the same person? */
export const CheckIdentityModal = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const profile = useAppSelector(({ userProfile }) => userProfile);
  const minutes = useAppSelector(getNeedIdentityCheckDuration) / 60_000;
  const text = t('global-user:sharedDevice.checkIdentityModal.description', { minutes });
  return (
    <DialogCard label={text}>
      {(close) => (
        <>
          <UserAvatarWithPoints size={100} hideScore hideProgressCircle isTouchable={false} />
          <Text style={styles.name}>{getUserDisplayName(profile)}</Text>
          <Text style={styles.text}>{text}</Text>
          <Choice
            label={t('global-user:sharedDevice.checkIdentityModal.continuBtn')}
            onPress={() => close(() => dispatch(toggleIdentityCheckModal(false)))}
          />
          <Choice
            label={t('global-user:sharedDevice.checkIdentityModal.loginBtn')}
            onPress={() =>
              close(() => {
                dispatch(toggleIdentityCheckModal(false));
                dispatch(logout());
              })
            }
          />
        </>
      )}
    </DialogCard>
  );
};

/** Asked once a device, where an organisation has both kinds. */
export const ChooseDeviceTypeModal = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const title = t('global-user:sharedDevice.chooseDeviceTypeModal.welcome');
  return (
    <DialogCard label={title}>
      {(close) => (
        <>
          <Text style={styles.name}>{title}</Text>
          <Text style={styles.text}>{t('global-user:sharedDevice.chooseDeviceTypeModal.description')}</Text>
          <Choice
            label={t('global-user:sharedDevice.chooseDeviceTypeModal.ownDeviceBtn')}
            onPress={() => close(() => dispatch(toggleIsSharedDevice(false)))}
          />
          <Choice
            label={t('global-user:sharedDevice.chooseDeviceTypeModal.sharedDeviceBtn')}
            onPress={() => close(() => dispatch(toggleIsSharedDevice(true)))}
          />
        </>
      )}
    </DialogCard>
  );
};

const styles = StyleSheet.create({
  text: { ...Look.type.text, textAlign: 'center' },
  name: { ...Look.type.title, fontWeight: 'bold', textAlign: 'center' },
  wide: { width: '100%' },
});
