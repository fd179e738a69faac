/*
 * Lets the user pick one language, through the desktop or the mobile select depending on the
 * screen. It keeps no selection of its own: the caller passes the current locale and hears only of
 * a change.
 */
import { isLargeScreen } from '@/app/context/appContextSelectors';
import { getMainColor } from '@/design-system/design/designSelectors';
import { SelectDesktop } from '@/design-system/selects/SelectDesktop';
import { SelectMobile } from '@/design-system/selects/SelectMobile';
import { useTranslate } from '@/i18n/useTranslate';
import { useAppSelector } from '@/store/hooks';

interface LanguageChooserProps {
  readonly languages: readonly { readonly key: string; readonly label: string }[];
  /**
   * Without it nothing is selected, and the first pick counts as a change.
   */
  readonly locale?: string;
  readonly onConfirm: (code: string) => void;
}

export const LanguageChooser = ({ languages, locale, onConfirm }: LanguageChooserProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  const props = {
    size: 'medium',
    items: languages.map(({ key, label }) => ({ id: key, label })),
    selectedIds: locale ? [locale] : [],
    accessibilityLabel: t('global-user:choseLocale'),
    // Only the first id counts. With fr as the locale, picking en confirms en, while picking fr
    // again or emptying the selection does nothing.
    onSelectedIdsChange: ([code]: readonly (string | number)[]) => {
      if (code !== undefined && code !== locale) onConfirm(String(code));
    },
  } as const;
  return isLarge ? <SelectDesktop {...props} /> : <SelectMobile {...props} mainColor={mainColor} />;
};
