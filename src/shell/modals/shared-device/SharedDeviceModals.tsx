/*
 * Draws the three dialogs of a device that several people may use: the session is over, is it
 * still you, and whose device is this. None of them decides when it shows; the rules in
 * globalModals do that from the store. Answers that keep the session hand their dispatches to the
 * dialog's close function, while signing out dispatches directly and leaves the dialog standing.
 * The buttons share one look through Choice.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { DialogCard } from '@/common/dialogs/DialogCard';
import { UserAvatarWithPoints } from '@/common/people/avatar/UserAvatarWithPoints';
import { logout, toggleIsSharedDevice } from '@/common/session/sessionThunks';
import { toggleIdentityCheckModal } from '@/core/context/appContextActions';
import { getNeedIdentityCheckDuration } from '@/core/context/configuration/devices';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getUserDisplayName } from '@/core/model/user/names';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { noteThere } from '@/shell/logged/InactivityTimers';

interface ChoiceProps {
  readonly label: string;
  /**
   * Left out, the button is simply ready to be pressed.
   */
  readonly isLoading?: boolean;
  readonly onPress: () => void;
}

/**
 * Loading also disables the button, so a second press does nothing while the first is being worked
 * on. The color hook sits inside the props but still runs on each render, as hooks must.
 */
const Choice = ({ label, isLoading, onPress }: ChoiceProps) => (
  <APPLabelButtonDWQ
    size="large"
    variant="primary-default"
    color={useAppSelector(getMainColor)}
    label={label}
    accessibilityLabel={label}
    isLoading={isLoading}
    isDisabled={isLoading}
    onPress={onPress}
    containerStyle={styles.wide}
    style={styles.wide}
  />
);

/** The lock stays until the session has ended, which waits for what is still to be sent. */
const SignOutChoice = ({ label }: { readonly label: string }) => {
  const dispatch = useAppDispatch();
  const [isLeaving, setIsLeaving] = useState(false);
  return (
    <Choice
      label={label}
      isLoading={isLeaving}
      onPress={() => {
        // Set ahead of the dispatch, so the button turns to loading and takes no further press
        // while the logout runs.
        setIsLeaving(true);
        dispatch(logout());
      }}
    />
  );
};

/** The device is shared, and nobody has touched it for long: the session is over. */
export const NeedLoginModal = () => {
  const t = useTranslate();
  // The same sentence is both the visible text and the label of the dialog. The render function
  // ignores close, so signing out is the only answer this dialog offers.
  const text = t('global-user:sharedDevice.needLoginModal.description');
  return (
    <DialogCard label={text}>
      {() => (
        <>
          <Text style={styles.text}>{text}</Text>
          <SignOutChoice label={t('global-user:sharedDevice.needLoginModal.loginBtn')} />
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
  // The setting is in milliseconds and the sentence wants minutes: 300,000 / 60,000 gives 5.
  // Nothing is rounded, so 90,000 would read as 1.5.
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
            onPress={() =>
              close(() => {
                // The rule for "identity-check" reads this flag, so the dialog stays the current
                // modal until it is false.
                dispatch(toggleIdentityCheckModal(false));
                // Only the answer to go on dispatches this to the inactivity timers. Signing out
                // leaves it out, since that session ends anyway.
                dispatch(noteThere());
              })
            }
          />
          <SignOutChoice label={t('global-user:sharedDevice.checkIdentityModal.loginBtn')} />
        </>
      )}
    </DialogCard>
  );
};

/** Asked once a device, where an organisation has both kinds. */
export const ChooseDeviceTypeModal = () => {
  // There is no third way out of this dialog: one button stores false, the other true. The thunk
  // gets the wanted value rather than flipping the old one, so sending the same answer twice asks
  // for the same result.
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

/**
 * The components above use these styles before the line that defines them. That works because they
 * read them on render, when the whole module has been evaluated. "wide" goes to both the container
 * and the button, so the choices have equal width however long their labels are.
 */
const styles = StyleSheet.create({
  text: { ...Look.type.text, textAlign: 'center' },
  name: { ...Look.type.title, fontWeight: 'bold', textAlign: 'center' },
  wide: { width: '100%' },
});
