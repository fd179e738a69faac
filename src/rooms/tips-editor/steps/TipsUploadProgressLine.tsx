/*
 * Shows one line with a text and a bar for the uploads that belong to a tip. It looks up the tip's
 * own files in the upload map of the store, joins their progress into one average and disappears
 * once there is nothing left to report.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getOwnFilesOfTip } from '@/core/learner-api/tips-writing/editTipActions';
import { sumBy } from '@/core/model/collections';
import { useAppSelector } from '@/core/store/hooks';
import type { EditableTip } from '@/core/store/state/tips';
import { ProgressBar } from '@/design-system/controls/ProgressBar';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

/** How far the files of a tip have come; nothing when all have arrived. */
export const TipsUploadProgressLine = ({ tip }: { readonly tip: EditableTip }) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const allUploads = useAppSelector(({ memberTips }) => memberTips.uploads);
  // A file without an entry in the map adds nothing, so it neither lowers the average nor keeps
  // the line visible.
  const uploads = getOwnFilesOfTip(tip).flatMap((address) => allUploads.get(address) ?? []);
  // True for an empty list as well, so the division by uploads.length below never meets zero.
  if (uploads.every(({ status }) => status === 'uploaded')) return null;

  // A failure is told only when no upload is 'requested' any more and at least one has not
  // arrived. One requested beside one failed still reads as uploading. Progress values of 1 and
  // 0.5 give a bar at 0.75.
  const hasFailed = !uploads.some(({ status }) => status === 'requested');
  return (
    <View role="status" style={styles.line}>
      <Text style={[styles.text, hasFailed && styles.warning]}>
        {t(`global-user:tipsEdit.uploads.${hasFailed ? 'errorRetry' : 'uploading'}`)}
      </Text>
      <ProgressBar
        progress={sumBy(uploads, ({ progress }) => progress) / uploads.length}
        color={mainColor}
        barSize={4}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  line: { gap: 6, paddingHorizontal: 16, paddingVertical: 8, backgroundColor: 'white' },
  text: { ...Look.type.hint, textAlign: 'center', color: Look.color.hint },
  warning: { color: Tokens.color.text.warning.primary },
});
