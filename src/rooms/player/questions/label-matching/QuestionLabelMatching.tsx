/*
 * Shows the picture with its zones, and a modal for the zone that was pressed. The answer itself
 * belongs to the caller: it comes in as `answerResults`, the zones and the modal read it through
 * the helpers of `labelPlacement`, and changes go out as a whole new list through
 * `onAnswerResultsChange`. Only the id of the selected zone is state here. Once feedback is
 * visible, each zone also gets a verdict and its right labels.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { getImageDescription, getImageDescriptionI18n } from '@/common/content/pictures/imageDescriptions';
import { CAPSULE_MEDIUM_QUESTION_WIDTH } from '@/common/page/capsuleLayout';
import { denormalizePosition } from '@/core/model/answers/imageMapAnswers';
import { selectQuestionImage } from '@/core/model/answers/questionAnswers';
import type { Box } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { QuestionBaseContent } from '../QuestionBaseContent';
import { QuestionFeedback } from '../QuestionFeedback';
import { QuestionInstruction } from '../QuestionInstruction';
import type { QuestionComponentProps } from '../questionProps';
import { useScrollToEnd } from '../useScrollToEnd';
import { LabelMatchingZone } from './LabelMatchingZone';
import {
  getCorrectLabelsList,
  getEmptyResults,
  getPlacedLabels,
  isZoneRight,
  type MatchingZone,
} from './labelPlacement';
import { SelectedZoneModal } from './SelectedZoneModal';
import { useBoardSize } from './useBoardSize';

/** Side of a zone that has no place, on the screen. */
const DEFAULT_POINT_SIZE = 70;
/**
 * Used where a zone has no position: a square in the top left corner of the picture, which keeps
 * the zone visible and open to presses.
 */
const DEFAULT_BOX: Box = { left: 0, top: 0, width: DEFAULT_POINT_SIZE, height: DEFAULT_POINT_SIZE };

/** Both sides of a zone are measured in shares of the picture's width. */
const getBox = ({ position }: MatchingZone, boardWidth: number): Box =>
  position
    ? denormalizePosition({ position, canvasWidth: boardWidth, canvasHeight: boardWidth })
    : DEFAULT_BOX;

/** A picture with zones, on which the learner puts labels. */
export const QuestionLabelMatching = (props: QuestionComponentProps) => {
  const t = useTranslate();
  const { question, quizz, design, answerResults, onAnswerResultsChange, isLive, hideInstruction } = props;
  const { isFeedbackVisible = false, isOnlooker = false } = props;
  // `undefined` while no modal is open. The id is kept rather than the zone, so the modal works
  // with the zone as the question now has it.
  const [selectedZoneId, setSelectedZoneId] = useState<string | undefined>(undefined);
  const picture = selectQuestionImage(question, 'site');
  const description = useAppSelector((state) => getImageDescription(state, picture));
  // `board.onLayout` belongs on the column, which is as wide as the page allows. On the picture's
  // own frame it would measure the very width that is worked out from it.
  const board = useBoardSize(picture);
  const hasExplanation = isFeedbackVisible && Boolean(question.explanation);

  // The helpers only change entries that exist, so an answer without results is first filled with
  // one unplaced result for each label. Without that, putting a label on a zone would do nothing.
  const isEmpty = answerResults.length === 0;
  const results = isEmpty ? getEmptyResults(question) : answerResults;
  // An effect event reads the latest `results` and callback without making them dependencies. The
  // effect thus runs on mounting and when `isEmpty` flips, not after each moved label. A question
  // without labels reports its empty list once and doesn't loop, as `isEmpty` stays the same.
  const offerEmptyBoard = useEffectEvent(() => {
    // Leaving every label aside may be right: it can be confirmed at once.
    if (isEmpty) onAnswerResultsChange(results);
  });
  // Again for another try after a lost life.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above.
  useEffect(() => offerEmptyBoard(), [isEmpty]);
  // In a browser's low window the picture may lie below the fold.
  const scrollRef = useScrollToEnd({ trigger: Platform.OS === 'web' && !isFeedbackVisible, delay: 1500 });

  const zones = question.zones ?? [];
  // Finds nothing for an id that the question doesn't have, and then no modal is shown.
  const selectedZone = zones.find(({ _id }) => _id === selectedZoneId);
  const isNameShown = question.quizzConfig?.shouldShowZonesName ?? false;
  // Names of the labels that belong on the zone. They are handed on only while feedback is
  // visible. An onlooker then sees them in place of placed labels, and each zone counts as right;
  // a learner's zones are judged by `isZoneRight`.
  const listRightNames = (zone: (typeof zones)[number]): readonly string[] =>
    getCorrectLabelsList(question, zone).map((label) => label.name ?? '');
  return (
    <QuestionBaseContent
      question={question}
      quizz={quizz}
      isLive={isLive}
      triggerScrollToEnd={hasExplanation}
      scrollRef={scrollRef}
    >
      <View onLayout={board.onLayout} style={styles.column}>
        {!hideInstruction && (
          <QuestionInstruction text={t('global-user:lesson.chapter.quizz.labelMatching.instruction')} />
        )}
        <View style={{ width: board.width, height: board.height }}>
          <CachedImage
            url={picture}
            accessibilityLabel={getImageDescriptionI18n(description)}
            style={styles.picture}
          />
          {zones.map((zone, index) => (
            <LabelMatchingZone
              key={zone._id}
              name={isNameShown ? (zone.name ?? '') : String(index + 1)}
              spokenName={zone.name || String(index + 1)}
              isNameShown={isNameShown}
              box={getBox(zone, board.width)}
              labelNames={
                isFeedbackVisible && isOnlooker
                  ? listRightNames(zone)
                  : getPlacedLabels(results, zone).map(({ labelName = '' }) => labelName)
              }
              isRight={isFeedbackVisible ? isOnlooker || isZoneRight(question, zone, results) : undefined}
              rightNames={isFeedbackVisible ? listRightNames(zone) : undefined}
              mainColor={design.mainColor}
              onPress={() => setSelectedZoneId(zone._id)}
            />
          ))}
        </View>
        {hasExplanation && <QuestionFeedback trigger explanation={question.explanation} />}
      </View>
      {selectedZone && (
        <SelectedZoneModal
          props={props}
          zone={selectedZone}
          results={results}
          onClose={() => setSelectedZoneId(undefined)}
        />
      )}
    </QuestionBaseContent>
  );
};

/**
 * The column's largest width also bounds the picture, whose size follows from the measured column.
 * The picture fills its frame, so zones and picture share the same origin and scale.
 */
const styles = StyleSheet.create({
  column: {
    width: '100%',
    maxWidth: CAPSULE_MEDIUM_QUESTION_WIDTH,
    alignItems: 'center',
    gap: 16,
    marginTop: 12,
  },
  picture: { width: '100%', height: '100%', borderRadius: Look.corner.field },
});
