/*
 * Draws the question of a tip above its sorted answers, with a field to write another. A place,
 * made from the tip's id, ties the parts together: it selects the threads, names the room to
 * follow and receives the new answer. In a preview, or for a tip without an id, there is no place,
 * and so no field either. An answer that is still being created is scrolled into view.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { isLargeScreen } from '@/app/context/appContextSelectors';
import { ListMessage } from '@/catalog/lists/ListMessage';
import { ChatsCircleIcon } from '@/design-system/icons/general/ChatsCircleIcon';
import { useTranslate } from '@/i18n/useTranslate';
import type { Tip } from '@/model/records/tips';
import { getTipsAuthor } from '@/model/tip/getters';
import { DiscussionPostInput } from '@/social/discussions/composer/DiscussionPostInput';
import { DiscussionFrame, type DiscussionFrameHandle } from '@/social/discussions/DiscussionFrame';
import { selectThreads } from '@/social/discussions/discussionSelectors';
import { writeDiscussion } from '@/social/discussions/discussionThunks';
import { sortQuestionDiscussions } from '@/social/discussions/entries';
import { getPeopleSearch } from '@/social/discussions/peopleSearch';
import type { DiscussionPlace } from '@/social/discussions/places';
import { useFocusedDiscussionRoom } from '@/social/discussions/useDiscussionRoom';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getAnswerLabel } from './answerLabels';
import { TipAnswer } from './TipAnswer';
import { TipQuestionHeader } from './TipQuestionHeader';

interface TipQuestionContentProps {
  readonly tip: Tip;
  /** An author looks at the own question: nobody is asked yet. */
  readonly isPreview: boolean;
}

/**
 * Milliseconds to wait before scrolling, which gives the list time to draw the new answer.
 */
const DRAWING = 300;
/**
 * One shared object, so that the selector gets the same argument at each drawing when there is no
 * place.
 */
const NO_PLACE: DiscussionPlace = {};

/** A question of a colleague, the answers to it, and the field for the next one. */
export const TipQuestionContent = ({ tip, isPreview }: TipQuestionContentProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const frame = useRef<DiscussionFrameHandle>(null);
  const isLarge = useAppSelector(isLargeScreen);
  const place = tip._id && !isPreview ? { _tipsId: tip._id } : undefined;
  const threads = useAppSelector((state) => selectThreads(state, place ?? NO_PLACE));
  useFocusedDiscussionRoom(place);

  const answers = sortQuestionDiscussions(threads);
  // The best answers come first: one's own would be out of sight.
  const ownNewId = answers.find(({ toCreate }) => toCreate)?._id;
  // Runs again only when the id changes, so other answers that come in do not move the reader.
  // When no answer is being created any more, the list stays where it is.
  useEffect(() => {
    if (!ownNewId) return undefined;
    const timer = setTimeout(() => frame.current?.scrollTo(ownNewId), DRAWING);
    // Drops a scroll that is still due when the id changes or the view goes away.
    return () => clearTimeout(timer);
  }, [ownNewId]);

  // Built once and put in one of two spots: under the question on a large screen, or in the
  // frame's own composer slot on a small one. The draft key is the place as text, such as
  // {"_tipsId":"a1"}, so that each tip has a key of its own.
  const composer = place && (
    <DiscussionPostInput
      draftKey={JSON.stringify(place)}
      placeholder={t('global-user:chat.commentInputPlaceholders.writeAnswer')}
      searchPeople={getPeopleSearch(place)}
      suggestionsSide={isLarge ? 'below' : 'above'}
      onSend={(text) => dispatch(writeDiscussion(place, text))}
    />
  );
  // The label depends on where an answer stands among the sorted ones, hence the whole list and
  // the index are passed on.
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
