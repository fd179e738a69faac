/*
 * Shows a form with a lesson chooser and a question editor, and turns what is entered into a
 * lesson suggestion. The draft lives in the store, not in the component: every change goes through
 * keep, comes back through the selector and so outlasts the screen. Handing in needs a lesson that
 * is among the available ones. It then creates the suggestion, puts an empty question in place of
 * the old one, waits for the journal and only then opens the dialog that confirms it.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDrawerRoute } from '@/common/navigation/navigationService';
import { Chooser } from '@/common/page/choosers/Chooser';
import { DESKTOP_SMALL_CONTAINER_WIDTH } from '@/common/page/desktopLayout';
import { IconPanelPage } from '@/common/page/IconPanelPage';
import { createDefaultQuestionWithoutId } from '@/core/authoring/factories/questions';
import { listOf } from '@/core/model/collections';
import { sortLessonsByTitle } from '@/core/model/lesson/sorts';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import type { DraftQuestion } from '@/core/model/records/questions';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { whenJournaled } from '@/core/store/persistence/journal';
import type { LessonSuggestionDraft } from '@/core/store/state/lessons';
import { FormLabel } from '@/design-system/forms/FormLabel';
import { TvlSuggestionIcon } from '@/design-system/icons/product/TvlSuggestionIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { CreateQuestionForm } from '@/rooms/tips-editor/question/CreateQuestionForm';
import { SuggestionSent } from './SuggestionSent';
import { createLessonSuggestion, getSuggestionDraft, keepSuggestionDraft } from './suggestionActions';

/**
 * Has no lessonId key, and that matters: spread over a draft it replaces the question and leaves
 * the chosen lesson alone.
 */
const EMPTY: LessonSuggestionDraft = { question: createDefaultQuestionWithoutId() };

/** A learner proposes a question for a lesson. What is written stays until it is handed in. */
export default function SuggestContent() {
  const t = useTranslate();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const lessons = sortLessonsByTitle(useAppSelector(getAllAvailableLessons));
  // The selector gives null when nothing was kept, and the form then starts from the empty draft.
  const draft = useAppSelector(getSuggestionDraft) ?? EMPTY;
  const [isSent, setIsSent] = useState(false);
  // Looked up anew on each render, so a draft whose lesson is no longer available counts as having
  // none: the chooser shows no selection and validate does nothing.
  const lesson = listOf(lessons).find(({ _id }) => _id === draft.lessonId);
  // Merges into the draft of the current render. Two calls from the same render both start from
  // that draft, so the second would undo what the first changed in another field.
  const keep = (change: Partial<LessonSuggestionDraft>) =>
    dispatch(keepSuggestionDraft({ ...draft, ...change }));

  const validate = async (question: DraftQuestion): Promise<void> => {
    // Returns before anything is dispatched, so the draft stays as it is.
    if (!lesson) return;
    dispatch(createLessonSuggestion(question, lesson));
    // The next one is often about the same lesson.
    keep(EMPTY);
    // The thanks must not come before the suggestion is written down. If the wait fails, isSent
    // stays false and no dialog appears.
    await whenJournaled();
    setIsSent(true);
  };
  return (
    <View style={styles.page}>
      <IconPanelPage
        title={t('global-user:header.suggestContent')}
        Icon={TvlSuggestionIcon}
        showMenuButton={isDrawerRoute({ routeName: 'SuggestContent', navigation })}
      >
        <View style={styles.form}>
          <View style={styles.lesson}>
            <FormLabel isRequired label={t('global-user:lessons')} />
            <Chooser
              items={listOf(lessons)}
              selectedId={lesson?._id}
              placeholder={t('global-user:contentSuggest.selectLesson')}
              onChoose={(lessonId) => keep({ lessonId })}
            />
          </View>
          <CreateQuestionForm
            question={draft.question}
            onChange={(question) => keep({ question })}
            hasRelatedLesson={Boolean(lesson)}
            onValidate={validate}
          />
        </View>
      </IconPanelPage>
      {isSent && <SuggestionSent onClose={() => setIsSent(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: { width: '100%', maxWidth: DESKTOP_SMALL_CONTAINER_WIDTH, gap: 24, padding: 16, paddingBottom: 40 },
  lesson: { gap: 6 },
});
