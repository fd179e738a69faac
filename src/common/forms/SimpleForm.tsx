import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VersionModal } from '@/common/dialogs/VersionModal';
import type { FieldDefinition } from '@/core/model/records/organisation';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { BroughtBackNotice } from './BroughtBackNotice';
import { type FormErrors, type FormValues, getInitialValues, isFieldShown } from './fieldRules';
import { SimpleFormField } from './SimpleFormField';
import { type SubmitForm, useFormState } from './useFormState';

interface SimpleFormProps {
  readonly fields: readonly FieldDefinition[];
  /** Taken whole; without them the definitions say where each field starts. Give the form a key to start it anew. */
  readonly initialValues?: FormValues;
  readonly validate?: (values: FormValues) => FormErrors;
  /** Call the function that comes with the values once the work has ended, however it ended. */
  readonly onSubmit: SubmitForm;
  /** Its presence shows the cancel button. */
  readonly onCancel?: () => void;
  /** What is typed is kept on the device under this key until its owner calls `keepFormDraft(draftKey)`. */
  readonly draftKey?: string;
  readonly isLoading?: boolean;
  readonly mainColor?: string;
  readonly confirmBtnText?: string;
  readonly confirmBtnTextColor?: string;
  readonly cancelBtnText?: string;
  readonly cancelBtnTextColor?: string;
  /** For a page, which scrolls as a whole. */
  readonly disableScroll?: boolean;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly scrollViewContentStyle?: StyleProp<ViewStyle>;
  readonly buttonsContainerStyle?: StyleProp<ViewStyle>;
}

const DEFAULT_COLOR = Look.kind.blue;

/** A form that the service describes. In a dialog its fields scroll above its buttons. */
export const SimpleForm = ({
  fields,
  initialValues,
  validate,
  onSubmit,
  onCancel,
  draftKey,
  isLoading = false,
  mainColor = DEFAULT_COLOR,
  confirmBtnText,
  confirmBtnTextColor,
  cancelBtnText,
  cancelBtnTextColor,
  disableScroll = false,
  containerStyle,
  scrollViewContentStyle,
  buttonsContainerStyle,
}: SimpleFormProps) => {
  const t = useTranslate();
  const [firstValues] = useState(() => initialValues ?? getInitialValues(fields));
  const form = useFormState({
    initialValues: firstValues,
    isNew: !initialValues,
    validate,
    onSubmit,
    draftKey,
  });

  const hasErrors = Object.keys(form.errors).length > 0;

  const notice = form.isBroughtBack && <BroughtBackNotice onDrop={form.drop} />;
  const list = fields
    .filter((field) => isFieldShown(field, form.values))
    .map((field) => {
      const name = field.fieldDefinitionName;
      return (
        <SimpleFormField
          key={name}
          field={field}
          value={form.values[name]}
          error={form.errors[name]}
          onChange={(value, shouldValidate) => form.change(name, value, shouldValidate)}
          onBlur={form.check}
          isClearable={!field.required}
          mainColor={mainColor}
        />
      );
    });

  const buttons = (
    <View style={[styles.buttons, buttonsContainerStyle]}>
      {onCancel && (
        <APPLabelButtonDWQ
          size="large"
          variant="secondary-default"
          color={cancelBtnTextColor ?? mainColor}
          label={cancelBtnText ?? t('global-user:cancel')}
          containerStyle={styles.button}
          style={styles.box}
          onPress={onCancel}
        />
      )}
      <APPLabelButtonDWQ
        size="large"
        variant="primary-default"
        color={mainColor}
        label={confirmBtnText ?? t('global-user:validate')}
        labelStyle={confirmBtnTextColor && !hasErrors ? { color: confirmBtnTextColor } : undefined}
        containerStyle={styles.button}
        style={styles.box}
        isLoading={isLoading || form.isSubmitting}
        isDisabled={hasErrors}
        onPress={form.submit}
      />
    </View>
  );
  return (
    <View style={[styles.form, containerStyle]}>
      {disableScroll ? (
        <>
          <View style={[styles.fields, scrollViewContentStyle]}>
            {notice}
            {list}
          </View>
          {buttons}
        </>
      ) : (
        <DialogContent style={[styles.fields, scrollViewContentStyle]} foot={buttons}>
          {notice}
          {list}
        </DialogContent>
      )}
      {form.mustChoose && <VersionModal onChoose={form.choose} onClose={() => form.choose()} />}
    </View>
  );
};

const styles = StyleSheet.create({
  form: { width: '100%', maxWidth: 600, flexShrink: 1 },
  fields: { gap: Tokens.spacing.lg },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: Tokens.spacing.md, paddingTop: Tokens.spacing.lg },
  // Side by side; a long label takes a row of its own.
  button: { flexGrow: 1, minWidth: 110 },
  box: { width: '100%' },
});
