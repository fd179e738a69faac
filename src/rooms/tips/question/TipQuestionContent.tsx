/*
 * Puts a question, its sorted answers and the field for a new one into a discussion frame. `place`
 * steers it: it selects the threads, names the room, keys the draft and tells `writeDiscussion`
 * where the text belongs. In a preview, or for a tip without an id, it is the shared empty place,
 * which names no room and locks the field.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { selectThreads } from '@/core/model/discussion/discussionSelectors';
import { sortQuestionDiscussions } from '@/core/model/discussion/entries';
import type { DiscussionPlace } from '@/core/model/discussion/places';
import type { Tip } from '@/core/model/records/tips';
import { getTipsAuthor } from '@/core/model/tip/getters';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { ChatsCircleIcon } from '@/design-system/icons/general/ChatsCircleIcon';
import { useTranslate } from '@/i18n/useTranslate';
import { DiscussionPostInput } from '@/rooms/social/discussions/composer/DiscussionPostInput';
import { DiscussionFrame, type DiscussionFrameHandle } from '@/rooms/social/discussions/DiscussionFrame';
import { writeDiscussion } from '@/rooms/social/discussions/discussionThunks';
import { getPeopleSearch } from '@/rooms/social/discussions/peopleSearch';
import { useFocusedDiscussionRoom } from '@/rooms/social/discussions/useDiscussionRoom';
import { getAnswerLabel } from './answerLabels';
import { ShownOnly } from './ShownOnly';
import { TipAnswer } from './TipAnswer';
import { TipQuestionHeader } from './TipQuestionHeader';

interface TipQuestionContentProps {
  readonly tip: Tip;
  /** An author looks at the own question: nobody is asked yet. */
  readonly isPreview: boolean;
}

/**
 * Milliseconds that a new answer gets to be laid out before the frame scrolls to it.
 */
const DRAWING = 300;
/**
 * One shared object, because the checks below compare by identity: a fresh `{}` would never equal
 * it.
 */
const NO_PLACE: DiscussionPlace = {};

/** A question of a colleague, the answers to it, and the field for the next one. */
export const TipQuestionContent = ({ tip, isPreview }: TipQuestionContentProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const frame = useRef<DiscussionFrameHandle>(null);
  const isLarge = useAppSelector(isLargeScreen);
  const place = tip._id && !isPreview ? { _tipsId: tip._id } : NO_PLACE;
  const threads = useAppSelector((state) => selectThreads(state, place));
  useFocusedDiscussionRoom(place === NO_PLACE ? undefined : place);

  const answers = sortQuestionDiscussions(threads);
  // The best answers come first: one's own would be out of sight.
  const ownNewId = answers.find(({ toCreate }) => toCreate)?._id;
  // Depends on the id alone, so votes and replies that come in later do not scroll the list again.
  // The clean-up drops a waiting scroll when the id changes or the screen closes within the 300
  // ms.
  useEffect(() => {
    if (!ownNewId) return undefined;
    const timer = setTimeout(() => frame.current?.scrollTo(ownNewId), DRAWING);
    return () => clearTimeout(timer);
  }, [ownNewId]);

  // Built once and shown in one of two spots: below the question on a large screen, in the frame's
  // own slot on a small one. The draft key is the place as text, such as `{"_tipsId":"a"}`, so two
  // questions do not share a draft.
  const composer = (
    <ShownOnly isShownOnly={place === NO_PLACE}>
      <DiscussionPostInput
        draftKey={JSON.stringify(place)}
        placeholder={t('global-user:chat.commentInputPlaceholders.writeAnswer')}
        searchPeople={getPeopleSearch(place)}
        suggestionsSide={isLarge ? 'below' : 'above'}
        onSend={(text) => dispatch(writeDiscussion(place, text))}
      />
    </ShownOnly>
  );
  // The heading depends on an answer's position in the sorted list, which is looked up again by
  // identity for each one drawn.
  return (
    <DiscussionFrame
      ref={frame}
      discussions={answers}
      header={
        <View style={styles.header}>
          <TipQuestionHeader tip={tip} isPreview={isPreview} />
          {isLarge && composer}
        </View>
      }
      empty={
        <ListMessage
          Icon={ChatsCircleIcon}
          title={t('global-user:chat.noContentTipsQuestion.title')}
          text={t('global-user:chat.noContentTipsQuestion.text', { userName: getTipsAuthor(tip) || '...' })}
        />
      }
      renderDiscussion={(answer) => (
        <TipAnswer tip={tip} answer={answer} label={getAnswerLabel(answers, answers.indexOf(answer))} />
      )}
      composer={!isLarge && composer}
    />
  );
};

const styles = StyleSheet.create({ header: { gap: 20 } });
