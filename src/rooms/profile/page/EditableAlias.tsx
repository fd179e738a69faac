/*
 * Offers a text field with a save button that appears once something is typed. Saving sends the
 * trimmed text as the alias; success empties the field, and with it removes the button, while
 * failure keeps the text. The field starts empty and doesn't show the current alias. The button
 * and the keyboard's submit key both go through the same save function.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { updateUserProfile } from '@/core/learner-api/profile/userSettings';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { TextInput } from '@/design-system/inputs/TextInput';
import { defaultErrorToast, defaultSuccessToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';

/** Lets somebody choose what others call them. */
export const EditableAlias = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const [text, setText] = useState('');
  const [isSaving, setIsSaving] = useState(false);
  const alias = text.trim();
  // Two conditions: a single character fails on its length, and a row of spaces fails because
  // nothing is left after trimming.
  const isValid = text.length > 1 && alias !== '';

  const save = (): void => {
    // The keyboard's submit key calls this too, and the button's disabled and loading states don't
    // hold it back. Without this check it could send an invalid alias or a second request.
    if (!isValid || isSaving) return;
    Keyboard.dismiss();
    setIsSaving(true);
    dispatch(updateUserProfile({ alias })).subscribe({
      next: () => {
        // Hides the button as well, since that only shows while there is text.
        setText('');
        defaultSuccessToast({ text: t('global-user:profile.alias.aliasHasBeenUpdated') });
      },
      // What was typed stays for another try.
      error: () => {
        setIsSaving(false);
        defaultErrorToast();
      },
      // Not called after an error, which is why the error handler resets the flag itself.
      complete: () => setIsSaving(false),
    });
  };
  return (
    <View style={styles.form}>
      <TextInput
        size="large"
        value={text}
        placeholder={t('global-user:profile.alias.placeholder')}
        accessibilityLabel={t('global-user:profile.alias.accessibilityLabel')}
        onChange={setText}
        onClear={() => setText('')}
        onSubmitEditing={save}
        containerStyle={styles.field}
      />
      {text !== '' && (
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={mainColor}
          label={t('global-user:profile.alias.saveAliasBtn')}
          isDisabled={!isValid}
          isLoading={isSaving}
          onPress={save}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  form: {
    width: '100%',
    maxWidth: 400,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  // Room to read what is typed: a long button takes a row of its own.
  field: { flexGrow: 1, flexShrink: 1, flexBasis: 190 },
});
