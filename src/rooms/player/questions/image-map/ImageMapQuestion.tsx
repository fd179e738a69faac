/*
 * Runs a question on a picture where the learner sets pins and names areas. A touch on the picture
 * or an entry in the zone list ends up in the same handler, which either opens the name dialog or
 * changes the pins. The answers live outside: changes go out through onAnswerResultsChange and
 * return in answerResults. Held here are only the open zone, unconfirmed texts, and whether the
 * picture and the scroll to the feedback are done. Once feedback is visible, the same marks are
 * drawn as judged.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { getImageDescription, getImageDescriptionI18n } from '@/common/content/pictures/imageDescriptions';
import {
  FEEDBACK_SCROLL_BOTTOM_DELAY,
  getInnerHorizontalPaddings,
  getInnerVerticalPaddings,
} from '@/common/page/capsuleLayout';
import { getWindowDimensions } from '@/core/context/appContextSelectors';
import { type FreeTextPoint, isAnswerValidAtPoint } from '@/core/model/answers/imageMapAnswers';
import { selectQuestionImage } from '@/core/model/answers/questionAnswers';
import type { ResultPosition } from '@/core/model/records/progress';
import { useAppSelector } from '@/core/store/hooks';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { colors, spacing } from '@/design-system/earlier/tokens';
import { RatioView } from '@/design-system/layout/RatioView';
import { WrappedScrollView } from '@/design-system/layout/WrappedScrollView';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { QuestionFeedback } from '../QuestionFeedback';
import { InstructionText } from '../QuestionInstruction';
import { QuestionTitle } from '../QuestionTitle';
import { areChoicesDisabled, type QuestionComponentProps } from '../questionProps';
import { ImageMapAcceptedAnswerPoint } from './ImageMapAcceptedAnswerPoint';
import { ImageMapPoint } from './ImageMapPoint';
import { ImageMapSucessPoint } from './ImageMapSucessPoint';
import { ImageMapTopBar } from './ImageMapTopBar';
import {
  changePins,
  findZoneAt,
  findZoneName,
  GRID_SIZE,
  getTaps,
  getTypedZones,
  getZoneName,
  isTypedZone,
  judgePins,
  nameZone,
} from './imageMapAnswer';
import { PictureSurface } from './PictureSurface';
import { ZoneList } from './ZoneList';
import { ZoneNameDialog } from './ZoneNameDialog';

/** How near to a pin, on the screen, a touch means that pin. */
const REACH = 22;

/**
 * Draws the learner's pins as they are until feedback is visible, and after that the judged
 * result: zones missed, zones found and pins that hit nothing right.
 */
const Pins = ({ question, answerResults, design, isFeedbackVisible }: QuestionComponentProps) => {
  const t = useTranslate();
  // A pin's key is its position, so the pins that stay keep their mount and don't spring out again
  // when another one is added.
  if (!isFeedbackVisible)
    return getTaps(answerResults).map(({ position }) => (
      <ImageMapPoint key={`${position.left} ${position.top}`} place={position} color={design.mainColor} />
    ));
  // Drawn in the order missed, found, misses, so a wrong pin lies on top where marks overlap. Its
  // label names the zone it fell on, if one is found.
  const { found, missed, misses } = judgePins(question, answerResults);
  return (
    <>
      {missed.map((zone) => (
        <ImageMapSucessPoint key={zone._id} zone={zone} isMissed />
      ))}
      {found.map((zone) => (
        <ImageMapSucessPoint key={zone._id} zone={zone} isMissed={false} />
      ))}
      {misses.map(({ position }) => (
        <ImageMapPoint
          key={`${position.left} ${position.top}`}
          place={position}
          color={colors.error.normal}
          label={[findZoneName(question, position), t('global-user:lesson.chapter.quizz.badAnswerTitle')]
            .filter(Boolean)
            .join(' : ')}
        />
      ))}
    </>
  );
};

/** A picture on which the learner finds spots, and names areas. */
export const ImageMapQuestion = (props: QuestionComponentProps) => {
  const t = useTranslate();
  const { question, quizz, design, answerResults, onAnswerResultsChange, isLive } = props;
  const { isFeedbackVisible = false } = props;
  const window = useAppSelector(getWindowDimensions);
  // Becomes true when the picture has loaded and also when it failed, so a broken picture doesn't
  // block the question.
  const [isPictureSettled, setIsPictureSettled] = useState(false);
  // The name dialog is open as long as a zone is set here and answering is allowed.
  const [activeZone, setActiveZone] = useState<FreeTextPoint | undefined>(undefined);
  // Texts from the name dialog by zone id, kept when it is closed without confirming. They aren't
  // part of the answer and are lost when the question unmounts.
  const [drafts, setDrafts] = useState<Readonly<Record<string, string>>>({});
  const [isScrolledDown, setIsScrolledDown] = useState(false);
  const hasExplanation = isFeedbackVisible && Boolean(question.explanation);
  useEffect(() => {
    if (!hasExplanation) return undefined;
    // The third argument is handed to the setter, so this sets isScrolledDown to true after the
    // delay.
    const timer = setTimeout(setIsScrolledDown, FEEDBACK_SCROLL_BOTTOM_DELAY, true);
    return () => clearTimeout(timer);
  }, [hasExplanation]);

  const thumbnail = selectQuestionImage(question, 'mobile');
  const picture = selectQuestionImage(question, 'site') ?? thumbnail;
  // A question without a picture counts as loaded. Otherwise the indicator would turn forever and
  // the touch surface would never appear.
  const isLoaded = isPictureSettled || !picture;
  const description = useAppSelector((state) => getImageDescription(state, picture));
  // Takes away the touch surface, the zone list and the dialog together. The description then
  // moves from the surface to the image itself, so that it is spoken in one place.
  const isDisabled = areChoicesDisabled(props);

  // The spot is in units of the grid, while size is the length on the screen that the whole grid
  // covers.
  const touch = (spot: ResultPosition, size: number): void => {
    const zone = findZoneAt(question, spot);
    // An area to be named opens its dialog and never gets a pin from this touch.
    if (zone && isTypedZone(zone)) {
      setActiveZone(zone);
      return;
    }
    // Turns the reach from screen to grid units. On a picture 420 wide, 22 is about 5.2 % of the
    // grid; at 210 it is about 10.5 %, so the reach feels the same to a finger at each size. The
    // zone list passes GRID_SIZE as the size, which makes the reach 22 grid units.
    const reach = (REACH * GRID_SIZE) / size;
    const results = changePins({ question, results: answerResults, spot, reach });
    // Relies on changePins giving back the same array when nothing changes. A copy with equal
    // content would be reported as a new answer.
    if (results !== answerResults) onAnswerResultsChange(results);
  };

  // Closes the dialog and keeps its text, confirmed or not. When the zone is opened again, this
  // draft comes before the stored name, even if it is empty.
  const leaveZone = (zone: FreeTextPoint, text: string): void => {
    setDrafts({ ...drafts, [zone._id ?? '']: text });
    setActiveZone(undefined);
  };

  // The layers over the picture go from the touch surface to the areas to the pins. Until feedback
  // is visible the marks let every touch through to the surface; after that, box-none leaves it to
  // each mark whether it takes touches. The zone list doesn't wait for the picture, so the
  // question can be answered before it has loaded.
  return (
    <WrappedScrollView
      allowAutoScroll={false}
      triggerScrollDown={isScrolledDown}
      bounces={false}
      contentContainerStyle={[
        styles.page,
        {
          paddingHorizontal: getInnerHorizontalPaddings(window),
          paddingVertical: getInnerVerticalPaddings(window),
        },
      ]}
    >
      <QuestionTitle question={question} quizz={quizz} hideQuizzType={isLive} />
      <ImageMapTopBar
        question={question}
        answerResults={answerResults}
        isFeedbackVisible={isFeedbackVisible}
      />
      <RatioView ratio={1} maxWidth={420} style={styles.canvas}>
        {!isLoaded && <ActivityIndicator color={design.mainColor} style={StyleSheet.absoluteFill} />}
        <CachedImage
          url={picture}
          thumbnailUrl={thumbnail}
          // What takes the touches says it.
          accessibilityLabel={isDisabled ? getImageDescriptionI18n(description) : ''}
          onLoad={() => setIsPictureSettled(true)}
          // Who can't get the picture isn't held up by it.
          onBroken={() => setIsPictureSettled(true)}
          style={styles.picture}
        />
        {!isDisabled && isLoaded && (
          <PictureSurface label={getImageDescriptionI18n(description)} onTouch={touch} />
        )}
        <View style={[StyleSheet.absoluteFill, { pointerEvents: isFeedbackVisible ? 'box-none' : 'none' }]}>
          {getTypedZones(question).map((zone) => (
            <ImageMapAcceptedAnswerPoint
              key={zone._id}
              zone={zone}
              name={getZoneName(zone, answerResults)}
              isRight={
                isFeedbackVisible
                  ? isAnswerValidAtPoint({ normalizedPoint: zone, question, answerResults })
                  : undefined
              }
              isDisabled={isDisabled}
              onPress={() => setActiveZone(zone)}
            />
          ))}
          <Pins {...props} />
        </View>
      </RatioView>
      {!isDisabled && (
        <ZoneList
          question={question}
          answerResults={answerResults}
          onTouch={(spot) => touch(spot, GRID_SIZE)}
        />
      )}
      {!isFeedbackVisible && (
        <InstructionText>{t('global-user:lesson.chapter.quizz.imagemap.instruction')}</InstructionText>
      )}
      {hasExplanation && <QuestionFeedback trigger explanation={question.explanation} />}
      {activeZone && !isDisabled && (
        <ZoneNameDialog
          startText={drafts[activeZone._id ?? ''] ?? getZoneName(activeZone, answerResults)}
          onConfirm={(name) => {
            // Only confirming changes the answer; closing the dialog goes straight to leaveZone.
            onAnswerResultsChange(nameZone(activeZone, answerResults, name));
            // The confirmed name replaces an older draft, which would otherwise come up at the
            // next opening.
            leaveZone(activeZone, name);
          }}
          onClose={(text) => leaveZone(activeZone, text)}
        />
      )}
    </WrappedScrollView>
  );
};

/**
 * The canvas must not clip, or pins and names near the edge of the picture would be cut off.
 */
const styles = StyleSheet.create({
  page: {
    flexDirection: 'column',
    flexWrap: 'nowrap',
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.$4,
  },
  // Marks reach over the edges.
  canvas: { overflow: 'visible' },
  picture: { width: '100%', height: '100%', borderRadius: Look.corner.field },
});
