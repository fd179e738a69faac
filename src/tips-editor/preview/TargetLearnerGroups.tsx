/*
 * Shows which groups a tip is meant for and lets its author change them. The groups on offer and
 * the right to post to everybody depend on the tip's type; with the tip itself they yield the
 * selected ids. Those ids feed both the names in the row and the chooser, which is mounted only
 * while it is open. A confirmed choice is dispatched to the store, and no copy of it is held here.
 */
import { useState } from 'react';
import { updateFilter } from '@/app/context/filterActions';
import {
  canUserPostParticularTipsInMasterFeed,
  getFeedUserGroupsWhereUserCanPostParticularTips,
} from '@/config/socialLearning';
import { getDesign } from '@/design-system/design/designSelectors';
import { ArrowCircleRightIcon } from '@/design-system/icons/general/ArrowCircleRightIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { FILTER_KEYS } from '@/learner-api/lists/filterKeys';
import type { Id } from '@/model/records/common';
import { GroupChooserModal } from '@/social/groups/GroupChooserModal';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { EditableTip } from '@/store/state/tips';
import { AddInput } from '../content/AddInput';
import { editTip } from '../editTipActions';
import { Names } from './Names';
import { getTargetGroupIds } from './targetGroups';

/** The communities that see a tip; none means everybody. */
export const TargetLearnerGroups = ({ tip }: { readonly tip: EditableTip }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  // A draft without a type gets the posting rights of 'tips'.
  const tipsType = tip.tipsType ?? 'tips';
  const groups = useAppSelector((state) => getFeedUserGroupsWhereUserCanPostParticularTips(state, tipsType));
  const canPostToAll = useAppSelector((state) => canUserPostParticularTipsInMasterFeed(state, tipsType));
  const [isChoosing, setIsChoosing] = useState(false);
  const selectedIds = getTargetGroupIds(tip, groups, canPostToAll);
  // An id whose group is not among those on offer adds no name, so an empty list of names can also
  // stand beside selected ids.
  const names = selectedIds.flatMap((id) => groups.get(id)?.title ?? []);

  const change = (_accessingUserGroupIds: readonly Id[]): void => {
    // The author finds the tip where the feed opens next.
    dispatch(
      updateFilter({ filterKey: FILTER_KEYS.FEED, filter: 'groupId', value: _accessingUserGroupIds[0] }),
    );
    // The change starts from the tip as the store has it at that moment, not from the one that was
    // drawn, so that other edits are kept.
    dispatch(editTip(tip.cid, (current) => ({ ...current, _accessingUserGroupIds })));
    setIsChoosing(false);
  };
  return (
    <>
      <AddInput
        title={t('global-user:tipsEdit.content.userGroup')}
        Icon={ArrowCircleRightIcon}
        isDisabled={groups.isEmpty()}
        onPress={() => setIsChoosing(true)}
      >
        {names.length ? <Names names={names} /> : t('global-user:groups.mainGroup')}
      </AddInput>
      {isChoosing && (
        <GroupChooserModal
          type="multi-select"
          design={design}
          groups={groups}
          selectedGroupIds={selectedIds}
          disableGroupRemoval={!canPostToAll}
          onChange={change}
          onClose={() => setIsChoosing(false)}
        />
      )}
    </>
  );
};
