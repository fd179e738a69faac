/*
 * Shows a button until the camera permission is granted, then a square camera view that hands each
 * accepted code to onCode. A permission check on mount decides which of the two appears first;
 * pressing the button asks again and may end in a modal. Codes pass through a time limit on their
 * way out, and a pause takes the camera away while its frame stays.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { askPermissions, checkPermissions } from '@/common/dialogs/permissions/askPermissions';
import { showPermissionModal } from '@/core/context/appContextActions';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { TvlQrCodeIcon } from '@/design-system/icons/product/TvlQrCodeIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { CodeCamera } from '@/platform/codeCamera/CodeCamera';

/** The camera reports what it sees many times a second. */
const PAUSE = 750;
const PERMISSIONS = ['camera'] as const;

interface CodeScanFrameProps {
  readonly isPaused: boolean;
  readonly isInvalid: boolean;
  readonly onCode: (code: string) => void;
}

/** The camera looks for codes until it is paused. Who refuses it can type. */
export const CodeScanFrame = ({ isPaused, isInvalid, onCode }: CodeScanFrameProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const [isAllowed, setIsAllowed] = useState(false);
  // A ref, since a new time needs no render and look must read the latest one at once. Starting at
  // 0 lets the first code through.
  const lastLook = useRef(0);
  useEffect(() => {
    const request = checkPermissions(PERMISSIONS).subscribe({
      next: (status) => setIsAllowed(status === 'granted'),
      // A failed check leaves isAllowed false, so the button stays and the user can still ask.
      error: () => {},
    });
    return () => request.unsubscribe();
  }, []);

  const allow = (): void => {
    askPermissions(PERMISSIONS).subscribe({
      next: (permissionsStatus) => {
        setIsAllowed(permissionsStatus === 'granted');
        // The system asks no more: without a word the button would seem dead.
        if (permissionsStatus === 'blocked')
          dispatch(
            showPermissionModal({
              permissions: PERMISSIONS,
              permissionsStatus,
              onValidate: () => setIsAllowed(true),
            }),
          );
      },
      error: () => {},
    });
  };
  const look = (code: string): void => {
    // The limit counts time, not codes: after one accepted at 10000 ms, even a different code at
    // 10400 is dropped, and the next can pass from 10750.
    if (isPaused || Date.now() - lastLook.current < PAUSE) return;
    lastLook.current = Date.now();
    onCode(code);
  };
  if (!isAllowed)
    return (
      <APPLabelButtonDWQ
        size="large"
        variant="secondary-default"
        color={mainColor}
        LeadingIcon={TvlQrCodeIcon}
        label={t('global-user:live.scanCode')}
        onPress={allow}
      />
    );
  return (
    <View style={[styles.frame, { borderColor: isInvalid ? Look.color.danger : mainColor }]}>
      {!isPaused && <CodeCamera onCode={look} style={styles.camera} />}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: {
    width: 260,
    height: 260,
    overflow: 'hidden',
    borderWidth: 4,
    borderRadius: Look.corner.card,
    backgroundColor: Look.color.text,
  },
  camera: { flex: 1 },
});
