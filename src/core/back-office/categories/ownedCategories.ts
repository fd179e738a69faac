import type { Map } from 'immutable';
import { getImageUrlWithType } from '@/core/model/images';
import type { Id, Images } from '@/core/model/records/common';
import type { Category } from '@/core/model/records/tracks';
import { memo } from '@/helpers/memo';

// The categories as the organisation's own administrators see them: theirs, and those that everybody shares.

export interface OwnedCategory extends Category {
  /** Absent for a category that all organisations share. */
  readonly _ownerId?: Id;
  readonly disabled?: boolean;
}

type OwnedCategories = Map<Id, OwnedCategory>;

export const privateCategories = memo(
  (categories: OwnedCategories): OwnedCategories =>
    categories.filter(({ _ownerId, disabled }) => _ownerId && !disabled),
);

export const ownedCategories = (ownerId: Id, categories: OwnedCategories): OwnedCategories =>
  categories.filter(({ _ownerId, disabled }) => _ownerId === ownerId && !disabled);

export const getChildOfCategory = ({ _id }: OwnedCategory, categories: OwnedCategories): OwnedCategories =>
  categories.filter(({ _parentIds }) => _parentIds?.includes(_id));

export const siteImgUrl = (images: Images | undefined): string | undefined =>
  getImageUrlWithType(images, 'site');
