import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CloseButton } from '@/common/page/CloseButton';
import { getDesign } from '@/core/context/design/designSelectors';
import { getDownloadFilesProgress } from '@/core/offline/cacheSize';
import { useAppSelector } from '@/core/store/hooks';
import { ProgressBar } from '@/design-system/controls/ProgressBar';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';

const STANDSTILL = 20_000;

/** Without a line, or with a full disk, nothing comes: a banner that never moves would only take room. */
const useIsMoving = (progress: number): boolean => {
  const [stoppedAt, setStoppedAt] = useState<number>();
  useEffect(() => {
    const timer = setTimeout(() => setStoppedAt(progress), STANDSTILL);
    return () => clearTimeout(timer);
  }, [progress]);
  return stoppedAt !== progress;
};

/**
 * Tells that media are being fetched for times without a line. The screens end above it: what one presses to go on lies
 * at their lower edge.
 */
export const MediaLoader = () => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const progress = useAppSelector((state) => Math.floor(getDownloadFilesProgress(state)));
  const [isClosed, setIsClosed] = useState(false);
  const isMoving = useIsMoving(progress);
  if (isClosed || !isMoving || !Number.isFinite(progress) || progress >= 100) return null;
  return (
    // Nothing that somebody who listens to the screen has to wait for.
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.banner, { backgroundColor: mainColor }]}
    >
      <View style={styles.middle}>
        <Body type="regular-3" color={mainColorText}>
          {t('global-user:downloadInProgress')}
        </Body>
        <ProgressBar progress={progress} color={mainColorText} barSize={5} containerStyle={styles.bar} />
      </View>
      <CloseButton design={{ mainColor: mainColorText }} onPress={() => setIsClosed(true)} />
    </View>
  );
};

const styles = StyleSheet.create({
  banner: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
  },
  middle: { flex: 1, alignItems: 'center' },
  bar: { width: 200 },
});
