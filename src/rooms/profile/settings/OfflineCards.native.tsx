/*
 * Shows the settings for storage on the phone: a slider for the room downloads may take and,
 * unless the device is shared, a button that deletes unpacked courses. The slider works in whole
 * megabytes and keeps its position locally while it moves; the limit in the store is in bytes and
 * is updated when the slide ends. Deleting asks for confirmation first and reports its outcome in
 * a toast.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isSharedDevice } from '@/core/context/configuration/devices';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getHumanFileSize, getMaxAllowedCacheSize } from '@/core/offline/cacheSize';
import { deleteAllSCORMFiles, updateAllowedMaxFileSize } from '@/core/offline/evictions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Slider } from '@/design-system/controls/Slider';
import { AppConfirmModal } from '@/design-system/modals/AppConfirmModal';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { SettingsCard } from './SettingsCard';

/**
 * Decimal megabytes. Reading and writing the limit both use this factor, so they have to change
 * together.
 */
const MEGABYTE = 1_000_000;
/**
 * The slider's upper end: 2000 × 1,000,000 gives 2,000,000,000 bytes.
 */
const MOST_MEGABYTES = 2000;

/** How much room downloads may take. */
const OfflineCard = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const limit = useAppSelector(getMaxAllowedCacheSize);
  // Taken from the store on the first render only; a later change of the limit does not move the
  // slider. A limit of 500,400,000 bytes becomes 500, and ending a slide there would store
  // 500,000,000.
  const [megabytes, setMegabytes] = useState(() => Math.round(limit / MEGABYTE));
  // The end of a slide may come before its last value is drawn.
  const latest = useRef(megabytes);
  // The ref is set at once, while the state only shows with the next render. The text and slider
  // draw from the state; the end of the slide reads the ref.
  const change = (value: number): void => {
    latest.current = value;
    setMegabytes(value);
  };
  // Dragging changes only local state. The limit is dispatched once, on completion, and not for
  // each of the many steps on the way.
  return (
    <SettingsCard title={t('global-user:parameters.offlineFileSize')}>
      <Text style={styles.size}>{getHumanFileSize(megabytes * MEGABYTE)}</Text>
      <Slider
        maximumValue={MOST_MEGABYTES}
        step={1}
        value={megabytes}
        minimumTrackTintColor={mainColor}
        aria-label={t('global-user:accessibilityLabel.settings.diskSpaceTitle')}
        onValueChange={change}
        onSlidingComplete={() => dispatch(updateAllowedMaxFileSize(latest.current * MEGABYTE))}
      />
    </SettingsCard>
  );
};

/** Deletes the courses that lie unpacked on the phone. */
const ClearCacheCard = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // Follows the store, so the button becomes disabled by itself once no unpacked folder is listed
  // any more.
  const hasCourses = useAppSelector(({ files }) => !files.unzippedDirs.isEmpty());
  const [isAsking, setIsAsking] = useState(false);
  const text = (name: string): string => t(`global-user:parameters.cache.${name}`);

  // The dialog closes before the deletion starts, so the outcome shows only in the toast. The
  // deletion counts as successful when it completes; values on the way are ignored.
  const clear = (): void => {
    setIsAsking(false);
    dispatch(deleteAllSCORMFiles()).subscribe({
      complete: () => defaultSuccessToast({ text: text('toast.success') }),
      error: () => defaultErrorToast({ text: text('toast.error') }),
    });
  };
  return (
    <SettingsCard title={text('title')}>
      <Text style={styles.text}>{text('description')}</Text>
      <View style={styles.button}>
        <APPLabelButtonDWQ
          size="large"
          variant="secondary-default"
          color={mainColor}
          isDisabled={!hasCourses}
          label={text('clearButton')}
          onPress={() => setIsAsking(true)}
        />
      </View>
      <AppConfirmModal
        isVisible={isAsking}
        mainColor={mainColor}
        title={text('modal.title')}
        description={text('modal.description')}
        confirmBtnLabel={text('modal.deleteButton')}
        onConfirm={clear}
        onClose={() => setIsAsking(false)}
      />
    </SettingsCard>
  );
};

/** What lies on the phone for times without a line. */
export const OfflineCards = () => {
  // On a shared device the deletion is not offered, while the limit for downloads can still be
  // set.
  const isShared = useAppSelector(isSharedDevice);
  return (
    <>
      <OfflineCard />
      {!isShared && <ClearCacheCard />}
    </>
  );
};

const styles = StyleSheet.create({
  size: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  text: { ...Look.type.text, color: Look.color.hint },
  button: { alignSelf: 'flex-start' },
});
