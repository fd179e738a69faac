/*
 * Fills the page with a running film, a line of text and a progress bar while work goes on. It
 * measures nothing itself: the caller renders it for as long as the work lasts and passes a new
 * progress each time. The close button depends on onClose, so a caller that omits it offers no way
 * out on this page.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { ProgressBar } from '@/design-system/controls/ProgressBar';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { MovingFilm } from './MovingFilm';

interface ProcessingOverlayProps {
  readonly text: string;
  /** Per cent. */
  readonly progress: number;
  /** Absent where the work can't be left half done. */
  readonly onClose?: () => void;
}

/** Fills the page while films are made ready, and tells how far that is. */
export const ProcessingOverlay = ({ text, progress, onClose }: ProcessingOverlayProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  // The box for the close button is drawn even when it is empty, so it still takes its minimum
  // height. The status role lets screen readers announce changes of the text.
  return (
    <View style={styles.page}>
      <View style={styles.close}>
        {onClose && (
          <APPIconButtonDWQ
            variant="ghost-default"
            size="medium"
            color={mainColor}
            Icon={XIcon}
            accessibilityLabel={t('global-user:close')}
            onPress={onClose}
          />
        )}
      </View>
      <View role="status" style={styles.progress}>
        <MovingFilm />
        <Text style={styles.text}>{text}</Text>
        <ProgressBar progress={progress} color={mainColor} containerStyle={styles.bar} />
      </View>
    </View>
  );
};

/**
 * The bottom padding of 60 lifts the centred content by 30.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  close: { minHeight: 56, alignSelf: 'flex-start', padding: 8 },
  progress: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    paddingHorizontal: 16,
    paddingBottom: 60,
  },
  text: { ...Look.type.text, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
  bar: { width: 200 },
});
