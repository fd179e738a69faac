/*
 * Collects the name, the duration and the options of a new session, and turns them into a request
 * when the user submits. Each input has its own local state, and nothing leaves the form before
 * submit gathers it all for writeSessionRequest and passes the result to onSubmit. The session
 * type comes from the parent and decides whether the live options are shown. The parent also owns
 * the loading state and the way back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldSelector } from '@/common/page/choosers/FieldSelector';
import { getDesign } from '@/core/context/design/designSelectors';
import { isRankingActive } from '@/core/model/lesson/getters';
import type { DecoratedLesson } from '@/core/model/lesson/types';
import { useAppSelector } from '@/core/store/hooks';
import { APPIconButtonDWQ } from '@/design-system/buttons/APPIconButtonDWQ';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Switch } from '@/design-system/controls/Switch';
import { FormLabel } from '@/design-system/forms/FormLabel';
import { ArrowLeftIcon } from '@/design-system/icons/general/ArrowLeftIcon';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { TextInput } from '@/design-system/inputs/TextInput';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import dayjs from '@/i18n/dates';
import { getLanguage } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';
import { CreationStep } from './CreationStep';
import { type LessonSessionCreationRequest, type SessionType, writeSessionRequest } from './sessionRequest';

/**
 * Runs from 0 to 23.
 */
const HOURS = Array.from({ length: 24 }, (_, hour) => hour);
const MINUTES = [0, 10, 15, 20, 30, 40, 50];

const FORM = 'global-user:session.creation.form';

interface LessonSessionCreationFormProps {
  readonly lesson: DecoratedLesson;
  readonly sessionType: SessionType;
  readonly isLoading: boolean;
  readonly onSubmit: (request: LessonSessionCreationRequest) => void;
  /** To the other type. */
  readonly onBack?: () => void;
}

export const LessonSessionCreationForm = ({
  lesson,
  sessionType,
  isLoading,
  onSubmit,
  onBack,
}: LessonSessionCreationFormProps) => {
  const t = useTranslate();
  const design = useAppSelector(getDesign);
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  // The function runs only for the first render, so the suggested name keeps the time at which the
  // form was opened and later renders don't overwrite what the user types.
  const [title, setTitle] = useState(
    () => `${lesson.title} - ${dayjs().locale(getLanguage()).format('LLL')}`,
  );
  // Undefined means not chosen yet and shows the placeholder. Zero is a real choice in both lists,
  // so these must be compared with undefined and not tested for truth.
  const [hours, setHours] = useState<number>();
  const [minutes, setMinutes] = useState<number>();
  const [isSigned, setIsSigned] = useState(false);
  const [onlyQuestions, setOnlyQuestions] = useState(false);
  // Stays undefined until the switch is used, so the request can tell an untouched switch from one
  // that was turned off. What is shown meanwhile comes from isRankingActive.
  const [hasRanking, setHasRanking] = useState<boolean>();

  const isLive = sessionType === 'live';
  const submit = (): void => {
    // The request needs the user's id; until it is known, pressing the button has no effect.
    if (!userId) return;
    // The live options go along for a basic session too, where their switches are hidden and they
    // keep their first values: false and undefined.
    const form = { title, hours, minutes, isSigned, onlyQuestions, hasRanking };
    onSubmit(writeSessionRequest(lesson._id, userId, sessionType, form));
  };
  // The selector works with strings, so a count goes in as text and comes back through Number: 15
  // is listed as "15" and stored as 15 again. The count is also given to the translation, which
  // can then choose between singular and plural.
  const listCounts = (counts: readonly number[], key: string) =>
    counts.map((count) => ({ value: String(count), label: t(`global-user:${key}`, { count }) }));
  // A plain function and not a component: a component defined in here would be a new type at each
  // render, and React would mount its switches afresh every time. The key must exist under the
  // form's inputs in the translations.
  const renderSwitch = (key: string, isChecked: boolean, onChange: (isChecked: boolean) => void) => (
    <View style={styles.switch}>
      <Switch
        label={t(`${FORM}.inputs.${key}.label`)}
        isChecked={isChecked}
        onChange={onChange}
        color={design.mainColor}
      />
    </View>
  );
  const inputs = `${FORM}.inputs`;
  // A name of spaces alone keeps the button disabled, since the check trims it; the name itself is
  // passed on as typed. The arrow appears only if the parent gave a way back.
  return (
    <CreationStep
      texts={FORM}
      buttons={
        <>
          {onBack && (
            <APPIconButtonDWQ
              size="large"
              variant="secondary-default"
              color={design.mainColor}
              Icon={ArrowLeftIcon}
              accessibilityLabel={t('global-user:back')}
              onPress={onBack}
            />
          )}
          <APPLabelButtonDWQ
            size="large"
            variant="primary-default"
            color={design.mainColor}
            label={t(`${FORM}.button.createSession`)}
            isDisabled={!title.trim()}
            isLoading={isLoading}
            onPress={submit}
            containerStyle={styles.create}
          />
        </>
      }
    >
      <TextInput
        size="large"
        isRequired
        label={t(`${inputs}.sessionName.label`)}
        accessibilityLabel={t(`${inputs}.sessionName.accessibilityLabel`)}
        value={title}
        onChange={setTitle}
        TrailingIcon={PencilSimpleIcon}
      />
      <View>
        <FormLabel size="medium" label={t(`${inputs}.duration.label`)} />
        <View style={styles.duration}>
          <View style={styles.half}>
            <FieldSelector
              accessibilityLabel={t(`${inputs}.duration.hourPlaceholder`)}
              placeholder={t(`${inputs}.duration.hourPlaceholder`)}
              options={listCounts(HOURS, 'hourCount')}
              value={hours === undefined ? undefined : String(hours)}
              onChange={(value) => setHours(Number(value))}
            />
          </View>
          <View style={styles.half}>
            <FieldSelector
              accessibilityLabel={t(`${inputs}.duration.minutePlaceholder`)}
              placeholder={t(`${inputs}.duration.minutePlaceholder`)}
              options={listCounts(MINUTES, 'minuteCount')}
              value={minutes === undefined ? undefined : String(minutes)}
              onChange={(value) => setMinutes(Number(value))}
            />
          </View>
        </View>
        <Body type="regular-3" style={styles.hint}>
          {t(`${inputs}.duration.info`)}
        </Body>
      </View>
      {renderSwitch('requestSignatures', isSigned, setIsSigned)}
      {isLive &&
        renderSwitch('enableRanking', hasRanking ?? isRankingActive({ lesson, design }), setHasRanking)}
      {isLive &&
        Boolean(lesson.nbQuestions) &&
        renderSwitch('liveOnlyPlayQuestions', onlyQuestions, setOnlyQuestions)}
    </CreationStep>
  );
};

/**
 * The two halves need 200 + 12 + 200 = 412 points to stand side by side. In a row of 358 points
 * the second wraps below and each grows to the full width; in one of 580 each gets 284.
 */
const styles = StyleSheet.create({
  create: { flex: 1 },
  // One below the other where their texts would be cut.
  duration: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 8 },
  half: { flexGrow: 1, flexBasis: 200 },
  hint: { marginTop: 6 },
  switch: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: Look.corner.field,
    backgroundColor: 'white',
  },
});
