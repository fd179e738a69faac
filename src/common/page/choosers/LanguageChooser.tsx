/*
 * Lets the user pick one language through a FieldSelector. The incoming list is first reworked so
 * that the current locale is in it under the name that localeNameFromCode gives, then turned into
 * value and label pairs. The picked code goes straight to onConfirm; nothing is kept here, so the
 * shown value follows the locale prop.
 */
import type { ComponentProps } from 'react';
import { FieldSelector } from '@/common/page/choosers/FieldSelector';
import { localeNameFromCode } from '@/i18n/localeNames';
import { useTranslate } from '@/i18n/useTranslate';

interface LanguageChooserProps extends Pick<ComponentProps<typeof FieldSelector>, 'maxVisibleItems'> {
  readonly languages: readonly { readonly key: string; readonly label: string }[];
  readonly locale?: string;
  readonly onConfirm: (code: string) => void;
}

type Languages = LanguageChooserProps['languages'];

/** The chosen language goes by its own name, so that people find it; also one that the list lacks. */
const listWithOwn = (languages: Languages, locale: string | undefined): Languages => {
  // An empty locale counts as none, and the list stays as it came.
  if (!locale) return languages;
  const own = { key: locale, label: localeNameFromCode(locale) };
  // For 'fr' in a list of en, fr the place is kept and just the label changes; in a list of en
  // alone it goes in front: fr, en.
  return languages.some(({ key }) => key === locale)
    ? languages.map((language) => (language.key === locale ? own : language))
    : [own, ...languages];
};

export const LanguageChooser = ({ languages, locale, onConfirm, maxVisibleItems }: LanguageChooserProps) => {
  const t = useTranslate();
  return (
    <FieldSelector
      accessibilityLabel={t('global-user:choseLocale')}
      options={listWithOwn(languages, locale).map(({ key, label }) => ({ value: key, label }))}
      value={locale}
      onChange={onConfirm}
      maxVisibleItems={maxVisibleItems}
    />
  );
};
