/*
 * A required, controlled text field for a question's title: it keeps nothing itself, shows an
 * empty text while the title is undefined, and hands each change to its owner through onChange.
 */
import { TextInput } from '@/design-system/inputs/TextInput';
import { useTranslate } from '@/i18n/useTranslate';

interface ChangeQuestionTitleProps {
  readonly title?: string;
  readonly onChange: (title: string) => void;
}

export const ChangeQuestionTitle = ({ title = '', onChange }: ChangeQuestionTitleProps) => {
  const t = useTranslate();
  const placeholder = t('global-user:createQuestion.questionTitle.placeholder');
  return (
    <TextInput
      isRequired
      label={t('global-user:question')}
      placeholder={placeholder}
      accessibilityLabel={placeholder}
      value={title}
      onChange={onChange}
    />
  );
};
