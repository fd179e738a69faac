import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CloseButton } from '@/common/page/CloseButton';
import { getDesign } from '@/core/context/design/designSelectors';
import { getDownloadFilesProgress } from '@/core/offline/cacheSize';
import { useAppSelector } from '@/core/store/hooks';
import { ProgressBar } from '@/design-system/controls/ProgressBar';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';

/** Tells that media are being fetched for times without a line. */
export const MediaLoader = () => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const progress = useAppSelector((state) => Math.floor(getDownloadFilesProgress(state)));
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed || !Number.isFinite(progress) || progress >= 100) return null;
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
    position: 'absolute',
    bottom: 0,
    width: '100%',
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
  },
  middle: { flex: 1, alignItems: 'center' },
  bar: { width: 200 },
});
