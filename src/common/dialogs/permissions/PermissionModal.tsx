/*
 * Explains the permissions that a screen wants, asks for them on a press and reports the outcome
 * to that screen. The request comes from the store, and the answer is kept in local state, which
 * decides between the asking button and the way to the settings. Each way out goes through
 * `leave`, which hides the dialog first and only then runs the screen's callback.
 */
import { useState } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { DialogCard } from '@/common/dialogs/DialogCard';
import { hidePermissionModal } from '@/core/context/appContextActions';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { openAppSettings } from '@/platform/permissions/permissions';
import type { Permission, PermissionStatus } from '@/platform/permissions/types';
import { afterInteractions } from '@/platform/scheduler/scheduler';
import { askPermissions } from './askPermissions';

/** What a screen hands to `showPermissionModal`. */
interface PermissionModalProps {
  readonly permissions: readonly Permission[];
  readonly permissionsStatus: PermissionStatus;
  readonly onValidate?: () => void;
  /**
   * Receives the very props that the dialog was shown with, so the screen can tell which request
   * was turned down.
   */
  readonly onCancel?: (props: PermissionModalProps) => void;
}

/**
 * Links each permission to the last part of its translation key: `microphone` is read from
 * `permissions.types.recordAudio`. The `Record` type makes a new permission fail to compile until
 * it has an entry here.
 */
const NAMES: Readonly<Record<Permission, string>> = {
  camera: 'camera',
  microphone: 'recordAudio',
  mediaLibrary: 'mediaLibrary',
  appTrackingTransparency: 'appTrackingTransparency',
};

/**
 * Used while the store holds no props, so that the hooks below run in the same order on every
 * render. It lists nothing and has no callbacks.
 */
const NOTHING: PermissionModalProps = { permissions: [], permissionsStatus: 'denied' };

/** Says what a screen needs of the device, and why the system is about to ask. */
export const PermissionModal = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const props = useAppSelector(
    ({ appContextNatif }) => appContextNatif.permissionModalProps as PermissionModalProps | null,
  );
  const { permissions, permissionsStatus, onValidate, onCancel } = props ?? NOTHING;
  // The status from the props counts only at mounting. After that it changes through the answers
  // in `ask` alone.
  const [status, setStatus] = useState(permissionsStatus);
  const [isAsking, setIsAsking] = useState(false);
  const text = (name: string): string => t(`global-user:permissions.${name}`);

  // The callback waits for running interactions, so what the screen does next doesn't compete with
  // the dialog's disappearance. The card's own `close` is not used: hiding is a matter of the
  // store.
  const leave = (then?: () => void): void => {
    dispatch(hidePermissionModal());
    if (then) afterInteractions(then);
  };
  // Shared by the 'later' button and by the card's `onLeave`, so the back button and Escape count
  // as a refusal too.
  const cancel = (): void => leave(onCancel && props ? () => onCancel(props) : undefined);
  const ask = (): void => {
    // Puts the wheel in place of the buttons, so that a second press can't ask again while the
    // system's question is open.
    setIsAsking(true);
    askPermissions(permissions).subscribe({
      next: (answer) => {
        setIsAsking(false);
        setStatus(answer);
        // Only 'granted' leaves the dialog. After 'blocked' the settings take the place of the
        // asking button, and after any other answer that button returns for another try.
        if (answer === 'granted') leave(onValidate);
      },
      // A failed request is reported and ends the wait. As 'unavailable' is not 'blocked', the
      // asking button comes back.
      error: (error: unknown) => {
        captureException(error);
        setIsAsking(false);
        setStatus('unavailable');
      },
    });
  };

  // An iPhone's own question follows, and has this answer itself.
  const canDecline = Platform.OS !== 'ios' || status === 'blocked';
  // Spread into each button before its own props, so that all of them share one size, colour and
  // width.
  const button = { size: 'large', color: mainColor, style: styles.button } as const;
  return (
    <DialogCard label={text('explanation')} onLeave={cancel}>
      {() =>
        isAsking ? (
          <ActivityIndicator size="large" color={mainColor} />
        ) : (
          <>
            <Text style={styles.text}>{text('explanation')}</Text>
            <View>
              {permissions.map((permission) => (
                <Text key={permission} style={styles.permission}>
                  – {text(`types.${NAMES[permission]}`)}
                </Text>
              ))}
            </View>
            {status === 'blocked' ? (
              <>
                <Text style={styles.text}>{text('explanationDenied')}</Text>
                {openAppSettings && (
                  <APPLabelButtonDWQ
                    {...button}
                    variant="secondary-default"
                    label={text('openSettings')}
                    onPress={() => {
                      // Opening the settings neither hides the dialog nor changes `status`. A
                      // failure to open them is reported and has no other effect here.
                      openAppSettings?.().catch(captureException);
                    }}
                  />
                )}
              </>
            ) : (
              <APPLabelButtonDWQ
                {...button}
                variant="primary-default"
                label={text('validate')}
                onPress={ask}
              />
            )}
            {canDecline && (
              <APPLabelButtonDWQ {...button} variant="ghost-default" label={text('later')} onPress={cancel} />
            )}
          </>
        )
      }
    </DialogCard>
  );
};

const styles = StyleSheet.create({
  text: { ...Look.type.text, textAlign: 'center', color: Look.color.text },
  permission: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  button: { minWidth: 250 },
});
