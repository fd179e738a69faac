/*
 * Builds the page on which the content of the edited tip is written. The tip comes from the
 * edition context, and its type and whether it is a milestone decide which blocks appear. The
 * fields keep no text of their own: they show what the getters read from the tip, and a change
 * goes out as an editNotion action with the tip's cid and just the changed field.
 */
import { StyleSheet, View } from 'react-native';
import { editNotion } from '@/core/learner-api/tips-writing/editTipActions';
import { getTipContent, getTipTitle, isMilestoneTips } from '@/core/model/tip/getters';
import { useAppDispatch } from '@/core/store/hooks';
import { TextArea } from '@/design-system/inputs/TextArea';
import { TextInput } from '@/design-system/inputs/TextInput';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { AddQuestion } from '../question/AddQuestion';
import { useEditedTip } from '../stack/editionContext';
import { ImageChooser } from './ImageChooser';
import { StepNotice } from './StepNotice';
import { StepPage } from './StepPage';
import { VideoChooser } from './VideoChooser';

/** What the tip says: a picture or a film, title and text, and a question if its author likes. */
export const TipsEditContentRoot = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const tip = useEditedTip();
  // Decides two blocks at once: a milestone gets the notice at the top and no question at the
  // bottom, other tips the reverse.
  const isMilestone = isMilestoneTips(tip);
  return (
    <StepPage>
      {isMilestone && <StepNotice text={t('global-user:tipsEdit.modalInformationTip.content')} />}
      {tip.tipsType === 'information' && <ImageChooser tip={tip} />}
      {tip.tipsType === 'tips' && <VideoChooser tip={tip} />}
      <View style={styles.card}>
        <TextInput
          isRequired
          label={t('global-user:tipsEdit.content.title')}
          value={getTipTitle(tip)}
          onChange={(name) => dispatch(editNotion(tip.cid, { name }))}
        />
        <TextArea
          isRequired
          label={t('global-user:tipsEdit.content.content')}
          value={getTipContent(tip)}
          onChange={(content) => dispatch(editNotion(tip.cid, { content }))}
          style={styles.text}
        />
      </View>
      {!isMilestone && <AddQuestion tip={tip} />}
    </StepPage>
  );
};

/**
 * Height and maxHeight are the same, so a long text does not stretch the card.
 */
const styles = StyleSheet.create({
  card: {
    gap: 16,
    padding: 16,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  text: { height: 139, maxHeight: 139, alignItems: 'stretch' },
});
