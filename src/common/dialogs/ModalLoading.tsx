import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type ViewInstance } from 'react-native';
import { getCurrentPortal } from '@/common/dialogs/portals/modalSelectors';
import { hidePortal } from '@/common/dialogs/portals/portals';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { PORTAL_Z_INDEX } from '@/design-system/provider/GlobalPortal';
import { useTranslate } from '@/i18n/useTranslate';

/** Most modals are there before an eye could follow. */
const PATIENCE = 300;

interface WaitingProps {
  /** Without it there is no way past the modal. */
  readonly onLeave?: () => void;
}

const Veil = ({ onLeave }: WaitingProps) => {
  const t = useTranslate();
  const veil = useRef<ViewInstance>(null);
  useDialogLayer(veil, onLeave);
  return (
    <View ref={veil} tabIndex={-1} style={styles.veil}>
      {onLeave && (
        <Pressable
          role="button"
          aria-label={t('global-user:close')}
          onPress={onLeave}
          style={StyleSheet.absoluteFill}
        />
      )}
      <ActivityIndicator size="large" color="white" />
    </View>
  );
};

const Waiting = ({ onLeave }: WaitingProps) => {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setIsLate, PATIENCE, true);
    return () => clearTimeout(timer);
  }, []);
  return <View style={styles.area}>{isLate && <Veil onLeave={onLeave} />}</View>;
};

/** Stands where a modal will be: what lies behind it can't be used any more, and shows why. */
export const ModalLoading = () => <Waiting />;

/** The same for what a screen raised. Without a line it may never come, so it can be given up. */
export const PortalLoading = () => {
  const dispatch = useAppDispatch();
  const type = useAppSelector(getCurrentPortal)?.type;
  return <Waiting onLeave={() => type && dispatch(hidePortal(type))} />;
};

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, zIndex: PORTAL_Z_INDEX + 1 },
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.6)' },
});
