import { StyleSheet } from 'react-native';
import { TipsVerticalCardItem } from '@/common/cards/tips/TipsVerticalCardItem';
import { pushPage } from '@/common/navigation/navigationService';
import { MAIN_STACK_ROUTES } from '@/common/navigation/routes';
import { isMilestoneTips } from '@/core/model/tip/getters';
import { StepPage } from '../content/StepPage';
import { useEditedTip } from '../stack/editionContext';
import { AddCategories } from './AddCategories';
import { TargetLearnerGroups } from './TargetLearnerGroups';

/** The tip as others will see it, and who they are. */
export const TipsEditPreviewRoot = () => {
  const tip = useEditedTip();
  const open = () => pushPage(MAIN_STACK_ROUTES.ViewTipPage, { tipsIdOrCid: tip.cid, isPreview: true });
  return (
    <StepPage>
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
