import { FieldSelector } from '@/common/page/choosers/FieldSelector';
import { useTranslate } from '@/i18n/useTranslate';

interface LanguageChooserProps {
  readonly languages: readonly { readonly key: string; readonly label: string }[];
  readonly locale?: string;
  readonly onConfirm: (code: string) => void;
}

export const LanguageChooser = ({ languages, locale, onConfirm }: LanguageChooserProps) => {
  const t = useTranslate();
  return (
    <FieldSelector
      accessibilityLabel={t('global-user:choseLocale')}
      options={languages.map(({ key, label }) => ({ value: key, label }))}
      value={locale}
      onChange={onConfirm}
    />
  );
};
