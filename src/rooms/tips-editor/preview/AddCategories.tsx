/*
 * Shows the names of a tip's categories in a pressable field and opens a chooser to change them.
 * The tip in the store remains the source of what is shown: the chooser works on its own
 * selection, and confirming it dispatches an edit, after which the new names come back through the
 * tip prop.
 */
import { useState } from 'react';
import { editTip } from '@/core/learner-api/tips-writing/editTipActions';
import { selectAllCategories } from '@/core/model/category/categories';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { EditableTip } from '@/core/store/state/tips';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { PlusCircleIcon } from '@/design-system/icons/general/PlusCircleIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { AddInput } from '../content/AddInput';
import { CategoryChooserModal } from './CategoryChooserModal';
import { Names } from './Names';

/** The categories in which a tip is found. */
export const AddCategories = ({ tip }: { readonly tip: EditableTip }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const categories = useAppSelector(selectAllCategories);
  // The chooser is mounted just while this is true, so each opening starts again from the ids of
  // the tip.
  const [isChoosing, setIsChoosing] = useState(false);
  const ids = tip._categoryIds ?? [];
  // An id without a known category yields an empty array, which flatMap drops, so the tags hold no
  // gaps.
  const names = ids.flatMap((id) => categories.get(id)?.name ?? []);
  return (
    <>
      <AddInput
        title={t('global-user:tipsEdit.content.categories')}
        Icon={names.length ? PencilSimpleIcon : PlusCircleIcon}
        isDisabled={categories.isEmpty()}
        onPress={() => setIsChoosing(true)}
      >
        {names.length ? <Names names={names} /> : t('global-user:tipsEdit.noCategories')}
      </AddInput>
      {isChoosing && (
        <CategoryChooserModal
          categories={categories}
          selectedCategories={ids}
          onValidate={(_categoryIds) => {
            // Works on the current tip handed in by editTip, not on the one from this render, so
            // other fields are carried over as they are at that moment.
            dispatch(editTip(tip.cid, (current) => ({ ...current, _categoryIds })));
            setIsChoosing(false);
          }}
          onClose={() => setIsChoosing(false)}
        />
      )}
    </>
  );
};
