import {
  type FreeTextPoint,
  getAcceptedAnswersPoints,
  getAllPoints,
  type ImageMapPoint,
  isPointAtClickPosition,
} from '@/core/model/answers/imageMapAnswers';
import { BAD_POINT_VALUE } from '@/core/model/quiz/vocabularies';
import type { Box } from '@/core/model/records/common';
import type { AnswerResult, ResultPosition } from '@/core/model/records/progress';
import type { Choice, QuizzQuestion } from '@/core/model/records/questions';

// Everything here is measured on the grid that lies over the picture, whatever size it has on the screen.

export const GRID_SIZE = 3000;
const GRID = { canvasWidth: GRID_SIZE, canvasHeight: GRID_SIZE };

type Results = readonly AnswerResult[];
type Placed = AnswerResult & { readonly position: ResultPosition };

export const isTypedZone = (point: ImageMapPoint): point is FreeTextPoint =>
  'type' in point && point.type === 'free-text';

export const getTypedZones = (question: QuizzQuestion): readonly FreeTextPoint[] =>
  getAcceptedAnswersPoints({ question, ...GRID });

/** The pins, in the order in which they were placed. */
export const getTaps = (results: Results): readonly Placed[] =>
  results.filter((result): result is Placed => result.type === 'choice-ref' && result.position !== undefined);

/** A zone may be overlapped by another: one that is to be found comes first. */
export const findZoneAt = (question: QuizzQuestion, spot: ResultPosition): ImageMapPoint | undefined => {
  const hits = getAllPoints({ question, ...GRID }).filter((point) =>
    isPointAtClickPosition({ point, clickX: spot.left, clickY: spot.top }),
  );
  return hits.find((point) => !isTypedZone(point) && point.good) ?? hits[0];
};

/** What the author calls the place under a pin. */
export const findZoneName = (question: QuizzQuestion, spot: ResultPosition): string | undefined => {
  const zone = findZoneAt(question, spot);
  return zone && !isTypedZone(zone) ? zone.name : undefined;
};

const round = (value: number): number => Math.round(value * 10_000) / 10_000;

/** Places a pin, or takes away the one that stands there. There are as many pins as the question has zones for them. */
export const changePins = ({
  question,
  results,
  spot,
  reach,
}: {
  readonly question: QuizzQuestion;
  readonly results: Results;
  readonly spot: ResultPosition;
  /** How near to a pin a touch still means that pin. */
  readonly reach: number;
}): Results => {
  const taps = getTaps(results);
  const touched = taps.find(
    ({ position }) =>
      Math.abs(position.left - spot.left) < reach && Math.abs(position.top - spot.top) < reach,
  );
  if (touched) return results.filter((result) => result !== touched);
  if (taps.length >= (question.choices?.length ?? 0)) return results;
  const zone = findZoneAt(question, spot);
  const pin: AnswerResult = {
    type: 'choice-ref',
    value: zone && !isTypedZone(zone) ? zone.value : BAD_POINT_VALUE,
    position: { left: round(spot.left), top: round(spot.top) },
  };
  return [...taps, pin, ...results.filter(({ type }) => type === 'free-text')];
};

const isOfZone = ({ position }: FreeTextPoint, result: AnswerResult): boolean =>
  result.type === 'free-text' &&
  position !== undefined &&
  result.position !== undefined &&
  // Stored places went through a rounding.
  Math.abs(result.position.left - position.left) < 0.001 &&
  Math.abs(result.position.top - position.top) < 0.001;

export const getZoneName = (zone: FreeTextPoint, results: Results): string =>
  String(results.find((result) => isOfZone(zone, result))?.value ?? '');

export const nameZone = (zone: FreeTextPoint, results: Results, value: string): Results => {
  const named = { ...zone, value };
  return results.some((result) => isOfZone(zone, result))
    ? results.map((result) => (isOfZone(zone, result) ? named : result))
    : [...results, named];
};

const isInZone =
  (zone: Choice) =>
  ({ position }: Placed): boolean =>
    isPointAtClickPosition({ point: zone, clickX: position.left, clickY: position.top });

export const hasPinIn = (zone: Choice, results: Results): boolean => getTaps(results).some(isInZone(zone));

export const getMiddle = ({ left, top, width, height }: Box): ResultPosition => ({
  left: left + width / 2,
  top: top + height / 2,
});

/** What a judged answer shows: zones that were found or missed, and pins that meant nothing. */
export const judgePins = (question: QuizzQuestion, results: Results) => {
  const taps = getTaps(results);
  const zones = (question.choices ?? []).filter(({ good, position }) => good && position);
  return {
    found: zones.filter((zone) => taps.some(isInZone(zone))),
    missed: zones.filter((zone) => !taps.some(isInZone(zone))),
    misses: taps.filter((tap) => !zones.some((zone) => isInZone(zone)(tap))),
  };
};
