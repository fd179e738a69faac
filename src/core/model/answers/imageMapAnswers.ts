/*
 * Places the zones of picture questions on the screen and judges what the learner touched or
 * typed. Positions are converted between the stored canvas and the drawn one, by a factor for each
 * axis. Choices are recognised by their value, typed zones by the place of their accepted answers,
 * since a typed result carries no other link to its zone. getAllPoints joins both kinds for
 * display, and isAnswerValidImageMap demands that both are satisfied.
 */
import { memo } from '@/helpers/memo';
import type { Box } from '../records/common';
import type { Answer, AnswerResult, ResultPosition } from '../records/progress';
import type { Choice, FreeText, QuizzQuestion } from '../records/questions';
import { isAnswerValueInAcceptedAnswers, isFreeTextAnswerValid } from './textAnswers';

// Zones and touches are kept on a canvas of 3000 by 3000, whatever size the picture has on the screen.

const CANVAS_SIZE = 3000;

type AcceptedAnswer = NonNullable<FreeText['acceptedAnswers']>[number];

interface Canvas {
  readonly canvasWidth: number;
  readonly canvasHeight: number;
}

interface Placed {
  readonly position?: Box;
}

/** A zone where the learner types: several texts may be accepted there. */
export interface FreeTextPoint extends Placed {
  readonly type: 'free-text';
  readonly _id?: string;
  readonly pointList: readonly AcceptedAnswer[];
  readonly value?: string | number;
}

export type ImageMapPoint = Choice | FreeTextPoint;

/**
 * The edges belong to the area: with left 10 and width 20, X may be 10 and may be 30. Two zones
 * that share an edge can therefore both contain one touch.
 */
export const isClickInsideArea = ({
  X,
  Y,
  left,
  top,
  width,
  height,
}: Box & { readonly X: number; readonly Y: number }): boolean =>
  top <= Y && Y <= top + height && left <= X && X <= left + width;

/**
 * The click and the point must be on the same scale, because nothing is converted here. A point
 * without a position is not hit.
 */
export const isPointAtClickPosition = ({
  point,
  clickX,
  clickY,
}: {
  readonly point: Placed;
  readonly clickX: number;
  readonly clickY: number;
}): boolean => Boolean(point.position && isClickInsideArea({ X: clickX, Y: clickY, ...point.position }));

const scale = (position: Box, horizontal: number, vertical: number): Box => ({
  left: position.left * horizontal,
  top: position.top * vertical,
  width: position.width * horizontal,
  height: position.height * vertical,
});

/**
 * 0.33333 becomes 0.3333; the error is at most half of the fourth decimal, far below TOLERANCE.
 */
const roundToFourDecimals = (value: number): number => Math.round(value * 10_000) / 10_000;

/**
 * On a canvas of 600 by 300 the factors are 5 and 10, so left 60 and top 30 both become 300. Width
 * follows the horizontal factor and height the vertical one. A canvas of size 0 would divide by
 * zero, so it must be measured first.
 */
export const normalizePosition = ({
  position,
  canvasWidth,
  canvasHeight,
}: Canvas & { readonly position: Box }): Box => {
  const scaled = scale(position, CANVAS_SIZE / canvasWidth, CANVAS_SIZE / canvasHeight);
  return {
    left: roundToFourDecimals(scaled.left),
    top: roundToFourDecimals(scaled.top),
    width: roundToFourDecimals(scaled.width),
    height: roundToFourDecimals(scaled.height),
  };
};

/**
 * The way back, without rounding: on 600 by 300, left 300 becomes 60 and top 300 becomes 30.
 */
export const denormalizePosition = ({
  position,
  canvasWidth,
  canvasHeight,
}: Canvas & { readonly position: Box }): Box =>
  scale(position, canvasWidth / CANVAS_SIZE, canvasHeight / CANVAS_SIZE);

/**
 * A point without a position is returned as the same object; one with a position is copied, and
 * the stored record stays as it was.
 */
const withPosition = <Point extends Placed>(point: Point, change: (position: Box) => Box): Point =>
  point.position ? { ...point, position: change(point.position) } : point;

export const normalizePoint = <Point extends Placed>({
  point,
  ...canvas
}: Canvas & { readonly point: Point }): Point =>
  withPosition(point, (position) => normalizePosition({ position, ...canvas }));

export const denormalizePoint = <Point extends Placed>({
  point,
  ...canvas
}: Canvas & { readonly point: Point }): Point =>
  withPosition(point, (position) => denormalizePosition({ position, ...canvas }));

/**
 * Unlike normalizePoint it does not round. The height comes before the width here, and since both
 * are numbers, a swap would go unnoticed.
 */
export const selectNormalizedPoint = <Point extends Placed>(
  point: Point,
  canvasHeight: number,
  canvasWidth: number,
): Point =>
  withPosition(point, (position) => scale(position, CANVAS_SIZE / canvasWidth, CANVAS_SIZE / canvasHeight));

export const filterGoodChoices = <Item extends { readonly good?: boolean }>(
  list: readonly Item[] | undefined,
): readonly Item[] => (list ?? []).filter(({ good }) => good);

/**
 * The canvas is spread over single numbers, height first, where the neighbouring functions take an
 * object.
 */
export const selectDenormalizedPoints = memo(
  (
    points: readonly Choice[] | undefined,
    canvasHeight: number,
    canvasWidth: number,
    isOnlyGood: boolean,
  ): readonly Choice[] =>
    (isOnlyGood ? filterGoodChoices(points) : (points ?? [])).map((point) =>
      denormalizePoint({ point, canvasHeight, canvasWidth }),
    ),
);

export const getGoodImageMapChoicePoints = (question: QuizzQuestion | undefined): readonly Choice[] =>
  filterGoodChoices(question?.choices);

export { getGoodImageMapChoicePoints as getImageMapGoodChoices };

/**
 * Accepted answers without a position belong to no zone and are left out of everything that works
 * by place.
 */
const getPlacedAnswers = (question: QuizzQuestion | undefined): readonly AcceptedAnswer[] =>
  (question?.freeText?.acceptedAnswers ?? []).filter(({ position }) => position);

/** Accepted answers at one and the same place make one zone. */
export const getAcceptedAnswersPoints = ({
  question,
  ...canvas
}: Canvas & { readonly question: QuizzQuestion | undefined }): readonly FreeTextPoint[] => {
  const zones = new Map<string, AcceptedAnswer[]>();
  for (const answer of getPlacedAnswers(question)) {
    const { left, top, width, height } = answer.position ?? {};
    // The key is made from the stored position, before scaling, so grouping does not depend on the
    // size of the canvas. All four numbers have to be equal, with no tolerance: a different width
    // alone starts another zone.
    const place = [left, top, width, height].join(' ');
    const zone = zones.get(place) ?? [];
    zone.push(denormalizePoint({ point: answer, ...canvas }));
    zones.set(place, zone);
  }
  // Zones come out in the order in which their first accepted answer appears, and take their _id
  // and position from that answer.
  return [...zones.values()].map((pointList) => ({
    type: 'free-text',
    _id: pointList[0]?._id,
    position: pointList[0]?.position,
    pointList,
  }));
};

/** Stored places went through a rounding, so they are compared with a little room. */
const TOLERANCE = 0.001;

/**
 * The upper left corner decides; width and height are not compared. With a corner stored as
 * 100.3333, a result at 100.33333 is the same place, while one at 100.34 is not. A missing
 * position equals nothing, not even another missing one.
 */
const isSamePlace = (one: ResultPosition | undefined, other: ResultPosition | undefined): boolean =>
  one !== undefined &&
  other !== undefined &&
  Math.abs(one.left - other.left) <= TOLERANCE &&
  Math.abs(one.top - other.top) <= TOLERANCE;

/** The typed zones of an answer, with what was typed. */
export const getAcceptedAnswersPointsOfPoints = ({
  question,
  points,
  ...canvas
}: Canvas & {
  readonly question: QuizzQuestion | undefined;
  readonly points: readonly AnswerResult[] | undefined;
}): readonly FreeTextPoint[] | undefined =>
  points
    ?.filter(({ type }) => type !== 'choice-ref')
    .map(({ position, value }) => {
      // Compared on the stored scale first, scaled afterwards. The other way round, TOLERANCE
      // would be measured in screen units.
      const pointList = getPlacedAnswers(question)
        .filter((answer) => isSamePlace(answer.position, position))
        .map((point) => denormalizePoint({ point, ...canvas }));
      // When no accepted answer lies at that place, the entry still appears with its value, but
      // with an empty pointList and without _id or position.
      return {
        type: 'free-text',
        _id: pointList[0]?._id,
        position: pointList[0]?.position,
        pointList,
        value,
      };
    });

/**
 * onlyGood thins out the choices alone; typed zones are in the list either way. Choices come
 * first, so typed zones lie behind them in the order.
 */
export const getAllPoints = ({
  question,
  onlyGood = false,
  ...canvas
}: Canvas & {
  readonly question: QuizzQuestion | undefined;
  readonly onlyGood?: boolean;
}): readonly ImageMapPoint[] => [
  ...selectDenormalizedPoints(question?.choices, canvas.canvasHeight, canvas.canvasWidth, onlyGood),
  ...getAcceptedAnswersPoints({ question, ...canvas }),
];

/** Zones may touch or overlap: what was typed in one never counts for its neighbour. */
export const allAnswersValidAtTheirPosition = ({
  question,
  results,
}: {
  readonly question: QuizzQuestion;
  readonly results: readonly AnswerResult[];
}): boolean =>
  results.every(
    ({ type, value, position }) =>
      type === 'choice-ref' ||
      isAnswerValueInAcceptedAnswers({
        acceptedAnswers: getPlacedAnswers(question).filter((answer) =>
          isSamePlace(answer.position, position),
        ),
        answerValue: value,
      }),
  );

/** Feedback of one typed zone. */
export const isAnswerValidAtPoint = ({
  normalizedPoint,
  question,
  answerResults,
}: {
  readonly normalizedPoint: Placed | undefined;
  readonly question: QuizzQuestion | undefined;
  readonly answerResults: readonly AnswerResult[] | undefined;
}): boolean => {
  const zone = normalizedPoint?.position;
  // Without a point, or when it has no position, nothing is at the same place and the result is
  // false.
  const accepted = getPlacedAnswers(question).filter(({ position }) => isSamePlace(zone, position));
  // Text and zone must agree in the same result: a right word typed at another place does not help
  // this zone.
  return Boolean(
    answerResults?.some(
      ({ position, value }) =>
        isSamePlace(zone, position) &&
        accepted.some((answer) => isFreeTextAnswerValid({ answer, answerValue: value })),
    ),
  );
};

/** Accepted answers at one place are one zone: any of them names it. */
const areAllZonesNamed = (question: QuizzQuestion, results: readonly AnswerResult[]): boolean =>
  getPlacedAnswers(question).every((zone) =>
    results.some(({ type, position }) => type !== 'choice-ref' && isSamePlace(position, zone.position)),
  );

/**
 * Values may be stored as number or as text; "3" and 3 both become 3 and can meet in the set
 * below.
 */
const toInteger = (value: unknown): number => Number.parseInt(String(value), 10);

/** Touches beside the zones do not make an answer wrong here: the question itself limits their number. */
export const isAnswerValidImageMap = (question: QuizzQuestion, answer: Answer): boolean => {
  const { results } = answer;
  // An empty answer is wrong even if the question has no zones to find.
  if (!results?.length) return false;
  // Whoever names an area "1" has not touched the zone with that value.
  const touches = results.filter(({ type }) => type !== 'free-text');
  // A set, so touching one zone twice counts once. With good values 1 and 2, touches on 1, 2 and 5
  // are enough, while 1 and 1 are not.
  const touched = new Set(touches.map(({ value }) => toInteger(value)));
  // True when there are no good choices, so a question with typed zones alone is decided by the
  // second part.
  const areZonesFound = getGoodImageMapChoicePoints(question).every(({ value }) =>
    touched.has(toInteger(value)),
  );
  const hasTypedZones = Boolean(question.freeText?.acceptedAnswers?.length);
  // The two typed checks complete each other: the first sees to it that no zone is left out, the
  // second that what was typed fits its place. With zones A and B, a correct text at A alone
  // passes the second but fails the first.
  return (
    areZonesFound &&
    (!hasTypedZones ||
      (areAllZonesNamed(question, results) && allAnswersValidAtTheirPosition({ question, results })))
  );
};
