/*
 * Asks for a lesson's code and starts the lesson when the code fits. The check runs here, against
 * the lesson itself, and a wrong code shows an error under the field until the text is changed.
 * The button and the keyboard's submit key both go through `activate`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useKnownRecords } from '@/common/navigation/lesson/useKnownRecords';
import { getMainColor } from '@/core/context/design/designSelectors';
import { startLesson } from '@/core/learner-api/progress/lessonLifeCycle';
import { isCodeRelatedToLesson } from '@/core/model/lesson/access';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { TextInput } from '@/design-system/inputs/TextInput';
import { useTranslate } from '@/i18n/useTranslate';

/** The learner has the lesson's code: it opens with the first record. */
export const LessonCodeField = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const user = useAppSelector(({ userProfile }) => userProfile);
  const areRecordsKnown = useKnownRecords('ordinary');
  const [code, setCode] = useState('');
  const [isWrong, setIsWrong] = useState(false);
  // The submit key doesn't pass through the button, so its loading state is no protection. The
  // records are therefore checked again here, and nothing happens until they are known.
  const activate = (): void => {
    if (!areRecordsKnown) return;
    // Spaces around the code and its case don't count: ` ab12 ` is compared as `AB12`. The field
    // itself keeps what was typed. On a match, the lesson is handed over without an attempt, so
    // that a first one is begun.
    if (isCodeRelatedToLesson(lesson, code.trim().toUpperCase()))
      dispatch(startLesson(user, { ...lesson, lessonActive: undefined }));
    else setIsWrong(true);
  };
  return (
    <View style={styles.code}>
      <TextInput
        value={code}
        placeholder={t('global-user:search.codeInputPlaceholder')}
        accessibilityLabel={t('global-user:scan.lessonNeedActivationByCodeTitle')}
        hasError={isWrong}
        validationMessageLabel={isWrong ? t('global-user:live.wrongCode') : undefined}
        validationMessageType="error"
        onChange={(text) => {
          // Every change takes the error away; the new text is not judged before the next submit.
          setCode(text);
          setIsWrong(false);
        }}
        onSubmitEditing={activate}
      />
      <APPLabelButtonDWQ
        size="large"
        variant="primary-default"
        color={mainColor}
        isDisabled={!code.trim()}
        isLoading={!areRecordsKnown}
        label={t('global-user:validate')}
        onPress={activate}
      />
    </View>
  );
};

const styles = StyleSheet.create({ code: { gap: 12, width: '100%' } });
