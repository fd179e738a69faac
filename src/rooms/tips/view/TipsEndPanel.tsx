/*
 * Closes a tip with its title and author, a mark, the moods and a share button, above a bar that
 * stays in place while the rest scrolls. Settings in the store, the kind of tip and the preview
 * flag decide which of the moods and the share button appear. The button in the bar only calls
 * back, so whoever draws the page decides what ending means.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { shareTip } from '@/common/content/reactions/shareTip';
import { areUserReactionsAllowed, canShareTips } from '@/core/context/configuration/socialLearning';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Tip } from '@/core/model/records/tips';
import { isMilestoneTips } from '@/core/model/tip/getters';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ShareNetworkIcon } from '@/design-system/icons/general/ShareNetworkIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { EndMark } from './EndMark';
import { TipsMoodRating } from './TipsMoodRating';
import { TipTitleWithAuthor } from './TipTitleWithAuthor';

interface TipsEndPanelProps {
  readonly tip: Tip;
  readonly isPreview: boolean;
  readonly isVisible: boolean;
  readonly onTerminatePress: () => void;
}

/** The last page of a tip: who wrote it, and what the learner thinks of it. */
export const TipsEndPanel = ({ tip, isPreview, isVisible, onTerminatePress }: TipsEndPanelProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const dispatch = useAppDispatch();
  // A preview hides sharing altogether. The selector stands first so that its hook runs on each
  // render, whatever the tip is.
  const canShare = useAppSelector(canShareTips) && !isMilestoneTips(tip) && !isPreview;
  // Unlike sharing, the moods stay in a preview: they show how the page will look, and
  // TipsMoodRating ignores the presses there. A milestone tip gets neither.
  const canReact = useAppSelector(areUserReactionsAllowed) && !isMilestoneTips(tip);
  // The mark is mounted only while the page is visible, so it starts afresh on each visit. Its box
  // keeps 210 by 165 in the meantime, so the parts around it do not jump when it comes or goes.
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <TipTitleWithAuthor tip={tip} textColor={mainColor} isVisible={isVisible} />
        <View style={styles.mark}>{isVisible && <EndMark />}</View>
        {canReact && <TipsMoodRating tip={tip} isPreview={isPreview} />}
        {canShare && (
          <APPLabelButtonDWQ
            size="medium"
            variant="secondary-default"
            color={mainColor}
            LeadingIcon={ShareNetworkIcon}
            label={t('global-user:tips.shareTips')}
            onPress={() => dispatch(shareTip(tip))}
          />
        )}
      </ScrollView>
      <View style={styles.bar}>
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={mainColor}
          label={t('global-user:terminate')}
          onPress={onTerminatePress}
          containerStyle={styles.button}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 28, padding: 24 },
  mark: { width: 210, height: 165 },
  bar: {
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
  },
  button: { width: '100%', maxWidth: 320 },
});
