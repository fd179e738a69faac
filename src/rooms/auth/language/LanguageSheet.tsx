/*
 * Lists languages in a modal or a bottom sheet and makes the pressed one the preferred locale. The
 * locale itself lives in the store; only the search text is kept here, and it goes through
 * useShownItems together with the list to give the rows that are drawn. A press closes the sheet
 * before the change is dispatched, so a failure is told in a toast and not in the sheet.
 */
import { useState } from 'react';
import { SelectionModalOrSheet } from '@/common/page/choosers/SelectionModalOrSheet';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { changePreferedLocale } from '@/core/language/localeActions';
import { getPreferedLocale } from '@/core/language/localeSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useShownItems } from '@/design-system/selects/useSelectItems';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { getSortedLangCodes } from '@/i18n/contentLanguages';
import { getNamedLocales } from '@/i18n/localeNames';
import { useTranslate } from '@/i18n/useTranslate';

export interface LanguageSheetProps {
  /** All languages in which texts of the organisation may exist, not only those of the interface. */
  readonly hasContentLanguages?: boolean;
  readonly mainColor: string;
  readonly onClose: () => void;
}

/** Chooses the language for whoever has no settings yet. */
export default function LanguageSheet({
  hasContentLanguages = false,
  mainColor,
  onClose,
}: LanguageSheetProps) {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isLarge = useAppSelector(isLargeScreen);
  const locale = useAppSelector(getPreferedLocale) ?? '';
  const [search, setSearch] = useState('');
  // Both sources give entries with a key and a label. The key becomes the id of the row, and that
  // id is what is compared with the locale, both for the selected mark and on a press.
  const languages = hasContentLanguages ? getSortedLangCodes() : getNamedLocales();
  const items = useShownItems({
    items: languages.map(({ key, label }) => ({ id: key, label })),
    search,
    type: 'select',
    isAllSelected: false,
  });

  return (
    <SelectionModalOrSheet
      isVisible
      useBottomSheet={!isLarge}
      size="large"
      items={items}
      selectedIds={new Set([locale])}
      accessibilityLabel={t('global-user:lang')}
      searchValue={search}
      onSearch={setSearch}
      onSearchClear={() => setSearch('')}
      onItemPress={({ id }) => {
        onClose();
        // Pressing the present language only closes the sheet.
        if (id !== locale)
          dispatch(changePreferedLocale(String(id))).subscribe({ error: () => defaultErrorToast() });
      }}
      onClose={onClose}
      mainColor={mainColor}
    />
  );
}
