import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LessonListItem } from '@/common/cards/lessons/LessonListItem';
import { getIntegrationType } from '@/core/context/appParamsSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { startLesson } from '@/core/learner-api/progress/lessonLifeCycle';
import * as access from '@/core/model/lesson/access';
import { activeLessonSelector, getAllAvailableLessons } from '@/core/model/lesson/sources';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { TextInput } from '@/design-system/inputs/TextInput';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

type Reason = 'code' | 'date' | 'live' | 'lms' | 'completion' | 'success';

const START_DATE = 'lesson.startPage.availableCondition.startDate';

/** Keys of title and description. */
const TEXTS: Readonly<Record<Reason, readonly [string, string]>> = {
  code: ['scan.lessonNeedActivationByCodeTitle', 'scan.lessonNeedActivationByCodeDescriptionWeb'],
  date: [`${START_DATE}.title`, `${START_DATE}.description`],
  live: ['lesson.lessonNeedLiveActivationTitle', 'lesson.lessonNeedLiveActivationDescription'],
  lms: ['lesson.lessonNeedLMSActivationTitle', 'lesson.lessonNeedLMSActivationDescription'],
  completion: ['lesson.needCompletionTitle', 'lesson.needCompletionDescription'],
  success: ['lesson.needSuccessTitle', 'lesson.needSuccessDescription'],
};

/** The learner has the lesson's code: it opens with the first record. */
const CodeField = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  const user = useAppSelector(({ userProfile }) => userProfile);
  const [code, setCode] = useState('');
  const [isWrong, setIsWrong] = useState(false);
  const activate = (): void => {
    if (access.isCodeRelatedToLesson(lesson, code.trim().toUpperCase()))
      dispatch(startLesson(user, { ...lesson, lessonActive: undefined }));
    else setIsWrong(true);
  };
  return (
    <View style={styles.code}>
      <TextInput
        value={code}
        accessibilityLabel={t('global-user:scan.lessonNeedActivationByCodeTitle')}
        hasError={isWrong}
        validationMessageLabel={isWrong ? t('global-user:live.wrongCode') : undefined}
        validationMessageType="error"
        onChange={(text) => {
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
        label={t('global-user:validate')}
        onPress={activate}
      />
    </View>
  );
};

/** Why a lesson can't be started, and what to do about it. */
export const LockedReason = ({ lesson }: { readonly lesson: DecoratedLesson }) => {
  const t = useTranslate();
  const records = useAppSelector(activeLessonSelector);
  const available = useAppSelector(getAllAvailableLessons);
  const integrationType = useAppSelector(getIntegrationType);

  const reasons: readonly (readonly [Reason, boolean])[] = [
    ['code', access.lessonNeedCodeActivation(lesson)],
    ['date', access.lessonNeedStartDateActivation(lesson)],
    ['live', access.lessonNeedLiveActivation(lesson)],
    ['lms', access.lessonNeedLMSActivation(lesson, integrationType)],
    ['completion', access.lessonNeedCompletionActivation(lesson, records)],
    ['success', access.lessonNeedSuccessActivation(lesson, records)],
  ];
  const reason = reasons.find(([, holds]) => holds)?.[0] ?? 'date';
  const [title, description] = TEXTS[reason];
  const needed =
    reason === 'completion'
      ? access.getNotAchievedAvailableCompletionLessons(available, lesson)
      : reason === 'success'
        ? access.getNotSucceededAvailableCompletionLessons(available, lesson)
        : [];
  return (
    <View style={styles.block}>
      <View style={styles.message}>
        <Text role="heading" style={styles.title}>
          {t(`global-user:${title}`, { count: needed.length })}
        </Text>
        <Text style={styles.text}>{t(`global-user:${description}`, { count: needed.length })}</Text>
      </View>
      {reason === 'code' && <CodeField lesson={lesson} />}
      {needed.map((item) => (
        <LessonListItem key={item._id} lesson={item} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', gap: 14 },
  message: { gap: 6, padding: 16, borderRadius: Look.corner.field, backgroundColor: '#fcf5ef' },
  title: { ...Look.type.text, fontWeight: 'bold' },
  text: Look.type.text,
  code: { gap: 12, width: '100%' },
});
