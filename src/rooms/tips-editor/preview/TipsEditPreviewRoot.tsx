/*
 * Puts together the preview step of the tip editor: a card of the edited tip, with the fields for
 * categories and groups below it. The tip comes from the editing context and is passed down, while
 * the fields dispatch their own changes. Milestone tips get the card without these two fields. A
 * notice appears above the card when the hook reports that the file is elsewhere.
 */
import { StyleSheet } from 'react-native';
import { TipsVerticalCardItem } from '@/common/cards/tips/TipsVerticalCardItem';
import { pushPage } from '@/common/navigation/navigationService';
import { MAIN_STACK_ROUTES } from '@/common/navigation/routes';
import { isMilestoneTips } from '@/core/model/tip/getters';
import { useTranslate } from '@/i18n/useTranslate';
import { StepNotice } from '../content/StepNotice';
import { StepPage } from '../content/StepPage';
import { useEditedTip } from '../stack/editionContext';
import { useIsFileElsewhere } from '../stack/useIsFileElsewhere';
import { AddCategories } from './AddCategories';
import { TargetLearnerGroups } from './TargetLearnerGroups';

/** The tip as others will see it, and who they are. */
export const TipsEditPreviewRoot = () => {
  const t = useTranslate();
  const tip = useEditedTip();
  const isElsewhere = useIsFileElsewhere(tip);
  // Opens the tip by its cid, the id that the edit actions use as well, and marks the page as a
  // preview.
  const open = () => pushPage(MAIN_STACK_ROUTES.ViewTipPage, { tipsIdOrCid: tip.cid, isPreview: true });
  return (
    <StepPage>
      {isElsewhere && <StepNotice text={t('global-user:copies.fileElsewhere')} />}
      <TipsVerticalCardItem tip={tip} onPress={open} style={styles.card} />
      {!isMilestoneTips(tip) && (
        <>
          <AddCategories tip={tip} />
          <TargetLearnerGroups tip={tip} />
        </>
      )}
    </StepPage>
  );
};

const styles = StyleSheet.create({ card: { width: 200, alignSelf: 'center', marginBottom: 12 } });
