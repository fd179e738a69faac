/*
 * Counts down what an answer still lacks: pins to place and zones to name. Both numbers are worked
 * out on each render from the question and the answer results, so the bar has no state that could
 * fall behind them. A counter appears if the question has something of its kind, and both go once
 * the feedback is visible, while the bar keeps its minimum height.
 */
import { StyleSheet, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { getGoodImageMapChoicePoints } from '@/core/model/answers/imageMapAnswers';
import type { AnswerResult } from '@/core/model/records/progress';
import type { QuizzQuestion } from '@/core/model/records/questions';
import { useAppSelector } from '@/core/store/hooks';
import { colors } from '@/design-system/earlier/tokens';
import { PencilSimpleIcon } from '@/design-system/icons/general/PencilSimpleIcon';
import { TvlHotSpotIcon } from '@/design-system/icons/product/TvlHotSpotIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { Heading } from '@/design-system/typography/Heading';
import { Label } from '@/design-system/typography/Label';
import { useTranslate } from '@/i18n/useTranslate';
import { getTaps, getTypedZones, getZoneName } from './imageMapAnswer';

interface HeaderLabelProps {
  readonly Icon: IconComponent;
  readonly number: number;
  readonly label: string;
}

/**
 * The outer view is one element for screen readers and speaks number and label together, so the
 * nested texts are not read out one after the other.
 */
const ImageMapHeaderLabel = ({ Icon, number, label }: HeaderLabelProps) => {
  const mainColor = useAppSelector(getMainColor);
  return (
    <View accessible aria-label={`${number} ${label}`} style={styles.counter}>
      <Icon size={22} weight="fill" color={mainColor} />
      <Label type="regular-1" color={colors.neutral.$80}>
        <Heading namespace="Vedo" level={5} color={mainColor}>
          {number}
        </Heading>{' '}
        {label}
      </Label>
    </View>
  );
};

interface ImageMapTopBarProps {
  readonly question: QuizzQuestion;
  readonly answerResults: readonly AnswerResult[];
  readonly isFeedbackVisible: boolean;
}

/** How much there is still to find and to name. */
export const ImageMapTopBar = ({ question, answerResults, isFeedbackVisible }: ImageMapTopBarProps) => {
  const t = useTranslate();
  const texts = 'global-user:lesson.chapter.quizz.imagemap';
  // Not the limit for pins: changePins accepts as many as the question has choices, misleading
  // ones included. With 2 zones here and 3 choices, a third pin would give 2 - 3, which is held at
  // 0 below. A pin counts wherever it stands, so the number doesn't betray whether it hit.
  const zonesToFind = getGoodImageMapChoicePoints(question).length;
  // Zones to name are counted apart from the pins, since their answers are texts and getTaps
  // leaves those out.
  const zonesToName = getTypedZones(question);
  // Whoever places more pins than there are zones has none left.
  const toPlace = Math.max(0, zonesToFind - getTaps(answerResults).length);
  // getZoneName gives an empty string both for a zone without an answer and for one whose text is
  // empty, so both still count. Whether a name is right plays no part.
  const toName = zonesToName.filter((zone) => !getZoneName(zone, answerResults)).length;
  return (
    <View style={styles.bar}>
      {!isFeedbackVisible && zonesToFind > 0 && (
        <ImageMapHeaderLabel
          Icon={TvlHotSpotIcon}
          number={toPlace}
          label={t(`${texts}.pointToPlace`, { count: toPlace })}
        />
      )}
      {!isFeedbackVisible && zonesToName.length > 0 && (
        <ImageMapHeaderLabel
          Icon={PencilSimpleIcon}
          number={toName}
          label={t(`${texts}.freeTextPoints`, { count: toName })}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    maxWidth: 420,
    minHeight: 24,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: 12,
  },
  counter: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
