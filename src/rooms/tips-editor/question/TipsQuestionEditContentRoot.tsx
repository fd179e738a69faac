/*
 * The page on which a question to colleagues is written: a notice, a card with title and
 * description, then categories and learner groups. The fields have no state of their own. They
 * read the edited tip from the store and dispatch editNotion with its cid, so a change is shown
 * once the store has it. The two sections below get the same tip and sit outside the card.
 */
import { StyleSheet, View } from 'react-native';
import { editNotion } from '@/core/learner-api/tips-writing/editTipActions';
import { getTipContent, getTipTitle } from '@/core/model/tip/getters';
import { useAppDispatch } from '@/core/store/hooks';
import { TextArea } from '@/design-system/inputs/TextArea';
import { TextInput } from '@/design-system/inputs/TextInput';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { StepNotice } from '../content/StepNotice';
import { StepPage } from '../content/StepPage';
import { AddCategories } from '../preview/AddCategories';
import { TargetLearnerGroups } from '../preview/TargetLearnerGroups';
import { useEditedTip } from '../stack/editionContext';

/** Asks colleagues something. */
export const TipsQuestionEditContentRoot = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // Comes from the route's cid and the store, not from props, which is why this page can be used
  // as a step without being given anything.
  const tip = useEditedTip();
  // Shortens the keys that share one prefix: say('question') looks up
  // global-user:tipsEdit.content.question. The notice's text lies under another prefix and is
  // therefore looked up with t itself.
  const say = (key: string): string => t(`global-user:tipsEdit.content.${key}`);
  return (
    <StepPage>
      <StepNotice title={say('questionTitle')} text={t('global-user:tipsEdit.modalQuestionTip.content')} />
      <View style={styles.card}>
        <TextInput
          label={say('question')}
          placeholder={say('questionPlaceholder')}
          accessibilityLabel={say('questionPlaceholder')}
          helperTextLabel={say('questionHelperText')}
          value={getTipTitle(tip)}
          onChange={(name) => dispatch(editNotion(tip.cid, { name }))}
        />
        <TextArea
          label={say('description')}
          placeholder={say('descriptionPlaceholder')}
          accessibilityLabel={say('descriptionPlaceholder')}
          helperTextLabel={say('descriptionHelperText')}
          value={getTipContent(tip)}
          onChange={(content) => dispatch(editNotion(tip.cid, { content }))}
          style={styles.text}
        />
      </View>
      <AddCategories tip={tip} />
      <TargetLearnerGroups tip={tip} />
    </StepPage>
  );
};

/**
 * The description has its height and maxHeight both at 139, so the card doesn't grow with a long
 * text.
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
