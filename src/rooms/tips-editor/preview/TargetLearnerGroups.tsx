/*
 * Shows which groups a tip is aimed at and opens a chooser to change them. What is shown comes
 * from the tip, the groups its author may post to and whether posting to everybody is allowed. A
 * confirmed choice goes two ways: into the filter of the feed and into the tip itself.
 */
import { useState } from 'react';
import { GroupChooserModal } from '@/common/people/groups/GroupChooserModal';
import {
  canUserPostParticularTipsInMasterFeed,
  getFeedUserGroupsWhereUserCanPostParticularTips,
} from '@/core/context/configuration/socialLearning';
import { getDesign } from '@/core/context/design/designSelectors';
import { updateFilter } from '@/core/context/filterActions';
import { FILTER_KEYS } from '@/core/learner-api/lists/filterKeys';
import { editTip } from '@/core/learner-api/tips-writing/editTipActions';
import type { Id } from '@/core/model/records/common';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { EditableTip } from '@/core/store/state/tips';
import { ArrowCircleRightIcon } from '@/design-system/icons/general/ArrowCircleRightIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { AddInput } from '../content/AddInput';
import { Names } from './Names';
import { getTargetGroupIds } from './targetGroups';

/** The communities that see a tip; none means everybody. */
export const TargetLearnerGroups = ({ tip }: { readonly tip: EditableTip }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const design = useAppSelector(getDesign);
  // A tip without a type is treated as 'tips', so both permission lookups below ask about the same
  // type.
  const tipsType = tip.tipsType ?? 'tips';
  const groups = useAppSelector((state) => getFeedUserGroupsWhereUserCanPostParticularTips(state, tipsType));
  const canPostToAll = useAppSelector((state) => canUserPostParticularTipsInMasterFeed(state, tipsType));
  const [isChoosing, setIsChoosing] = useState(false);
  // With groups A and B, no group on the tip and no right to post to everybody, this gives [A];
  // with that right it stays empty. The fallback is worked out for display and for the chooser,
  // and nothing is written to the tip until a choice is confirmed.
  const selectedIds = getTargetGroupIds(tip, groups, canPostToAll);
  // Ids that are not among the groups the author may post to give no tag.
  const names = selectedIds.flatMap((id) => groups.get(id)?.title ?? []);

  // The filter holds one group while the tip can hold several, so the first chosen id is used. An
  // empty choice sets the filter value to undefined.
  const change = (_accessingUserGroupIds: readonly Id[]): void => {
    // The author finds the tip where the feed opens next.
    dispatch(
      updateFilter({ filterKey: FILTER_KEYS.FEED, filter: 'groupId', value: _accessingUserGroupIds[0] }),
    );
    // Replaces the whole list of groups, so groups that were deselected are gone from the tip.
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
