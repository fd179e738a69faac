/*
 * Shows a dialog that explains a live session in three steps, takes a few options and creates the
 * session. The options live in local state until the start button hands them to
 * writeLiveSessionRequest, whose result goes to create. Once the session exists, its id comes back
 * through the callback given to useSessionCreation, which opens the session and closes the dialog.
 * Cancelling only calls onClose, so nothing is requested.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { goToLessonSession } from '@/common/navigation/lesson/routeActions';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { isRankingActive } from '@/core/model/lesson/getters';
import type { Lesson } from '@/core/model/records/lessons';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Checkbox } from '@/design-system/forms/Checkbox';
import { AppModal } from '@/design-system/modals/AppModal';
import { Body } from '@/design-system/typography/Body';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';
import { writeLiveSessionRequest } from './sessionRequest';
import { useSessionCreation } from './useSessionCreation';

interface CreateSessionLiveModalProps {
  readonly lesson: Lesson;
  readonly onClose: () => void;
}

/**
 * Each number is shown to the user and also ends the translation key of its text, as in "step-2".
 * A further step needs a text under its own key.
 */
const STEPS = [1, 2, 3];

/** Starts a live session at once, and says what will happen. */
export const CreateSessionLiveModal = ({ lesson, onClose }: CreateSessionLiveModalProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isLarge = useAppSelector(isLargeScreen);
  const design = useAppSelector(getDesign);
  const userId = useAppSelector(({ userProfile }) => userProfile._id);
  // Runs with the id of the new session, so the dialog stays open, with its button loading, while
  // the request is under way.
  const { isCreating, create } = useSessionCreation((sessionId) => {
    dispatch(goToLessonSession({ lessonId: lesson._id, sessionId }));
    onClose();
  });
  // Undefined means that the user hasn't touched the box, which is not the same as false. The
  // request then carries undefined rather than a choice.
  const [hasRanking, setHasRanking] = useState<boolean>();
  const [isSigned, setIsSigned] = useState(false);
  const [onlyQuestions, setOnlyQuestions] = useState(false);

  // The box shows the lesson's and design's own setting until it is pressed. If that setting is
  // true, the first press stores false, and from then on the stored choice wins.
  const isRanked = hasRanking ?? isRankingActive({ lesson, design });
  const start = (): void => {
    // Without a user id the press does nothing, as the request needs one.
    if (userId) create(writeLiveSessionRequest(lesson._id, userId, { hasRanking, isSigned, onlyQuestions }));
  };
  const texts = 'global-user:session.creation.tutorial';
  // The ranking box is left out when the design disables rankings, and the one for questions only
  // when the lesson has none. Boolean matters there: a count of 0 would otherwise be rendered
  // itself, and React Native doesn't accept bare text or numbers inside a View.
  return (
    <AppModal isVisible onClose={onClose} style={styles.modal}>
      <View style={[styles.content, { padding: isLarge ? 24 : 20 }]}>
        <ScrollView contentContainerStyle={styles.texts}>
          <Heading namespace="Vedo" level={isLarge ? 4 : 5} style={styles.title}>
            {t(`${texts}.title`)}
          </Heading>
          {STEPS.map((step) => (
            <View key={step} style={styles.step}>
              <Body type="bold-2">{`${step}.`}</Body>
              <Body type="regular-2" style={styles.fill}>
                {t(`${texts}.step-${step}`)}
              </Body>
            </View>
          ))}
          <View style={styles.options}>
            {!design.rankingDisabled && (
              <Checkbox
                size="medium"
                label={t(`${texts}.enableRanking`)}
                checked={isRanked}
                onPress={() => setHasRanking(!isRanked)}
              />
            )}
            <Checkbox
              size="medium"
              label={t(`${texts}.requestParticipantsSignature`)}
              checked={isSigned}
              onPress={() => setIsSigned(!isSigned)}
            />
            {Boolean(lesson.nbQuestions) && (
              <Checkbox
                size="medium"
                label={t(`${texts}.onlyPlayQuestions`)}
                checked={onlyQuestions}
                onPress={() => setOnlyQuestions(!onlyQuestions)}
              />
            )}
          </View>
        </ScrollView>
        <View style={[styles.buttons, isLarge && styles.row]}>
          <APPLabelButtonDWQ
            size="large"
            variant="primary-default"
            color={design.mainColor}
            label={t('global-user:start')}
            isLoading={isCreating}
            onPress={start}
            containerStyle={isLarge && styles.fill}
            style={styles.wide}
          />
          <APPLabelButtonDWQ
            size="large"
            variant="secondary-default"
            color={design.mainColor}
            label={t('global-user:cancel')}
            onPress={onClose}
            containerStyle={isLarge && styles.fill}
            style={styles.wide}
          />
        </View>
      </View>
    </AppModal>
  );
};

/**
 * Start comes first among the buttons, so it is on top in a narrow window. The reversed row puts
 * it last on a large screen, after cancel, where both share the width equally.
 */
const styles = StyleSheet.create({
  modal: { maxWidth: 520 },
  // On a phone held sideways the texts scroll, and the buttons stay.
  content: { flexShrink: 1, gap: 12 },
  texts: { gap: 12 },
  title: { marginBottom: 4, textAlign: 'center' },
  step: { flexDirection: 'row', gap: 8 },
  fill: { flex: 1 },
  options: { gap: 4, marginTop: 4 },
  buttons: { gap: 12, marginTop: 8 },
  row: { flexDirection: 'row-reverse' },
  wide: { width: '100%' },
});
