/*
 * Lets a learner leave a comment on a lesson. The button and the keyboard's submit both run the
 * same send step, which creates a discussion, empties the field and shows a toast.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { getMainColor } from '@/design-system/design/designSelectors';
import { TextInput } from '@/design-system/inputs/TextInput';
import { defaultSuccessToast } from '@/design-system/toasts/toasts';
import { useTranslate } from '@/i18n/useTranslate';
import type { Id } from '@/model/records/common';
import { createDiscussion } from '@/social/createDiscussion';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** A word for the next learners. It is kept at once, and sent when there is a line. */
export const LessonEndPageComment = ({ lessonId }: { readonly lessonId: Id }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  const [text, setText] = useState('');
  // The trimmed text serves both the check and the discussion: " Nice " is sent as "Nice", and
  // blanks alone count as nothing.
  const title = text.trim();

  const send = (): void => {
    // Needed besides the disabled button, because submitting from the keyboard doesn't pass
    // through it. Without a user id the text stays in the field.
    if (!title || !userId) return;
    dispatch(createDiscussion({ _userId: userId, title, _lessonId: lessonId }));
    // Doesn't wait for an answer to the dispatch. Emptying the field also disables the button, so
    // a second press can't send the same text again.
    setText('');
    defaultSuccessToast({ text: t('global-user:lesson.finish.commentSuccessToast') });
  };
  return (
    <View style={styles.column}>
      <TextInput
        value={text}
        onChange={setText}
        onSubmitEditing={send}
        placeholder={t('global-user:lesson.finish.commentPlaceholder')}
        accessibilityLabel={t('global-user:lesson.finish.commentTitle')}
      />
      <APPLabelButtonDWQ
        size="medium"
        variant="secondary-default"
        color={mainColor}
        label={t('global-user:lesson.finish.commentLabel')}
        isDisabled={!title}
        onPress={send}
        containerStyle={styles.button}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  column: { width: '100%', gap: 8 },
  button: { alignSelf: 'flex-end' },
});
