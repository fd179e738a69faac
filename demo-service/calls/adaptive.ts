import { newId } from '../content/ids';
import { placedLessons } from '../content/tracks';
import type { Data } from '../data';
import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';

const KIND = 'adaptive-path';
const ENOUGH = 3;

/** Scores by question, in the order of the answers. */
type Scores = Readonly<Record<string, number>>;

const getPath = (data: Data, key: string): Scores =>
  (data.records.kept[KIND]?.[key]?.scores as Scores | undefined) ?? {};

const describe = (lessonId: string, scores: Scores) => {
  const lesson = placedLessons.find(({ _id }) => _id === lessonId);
  if (!lesson) throw new Refusal(404);
  const questions = lesson.chapters.flatMap(({ quizz }) => quizz?.questions ?? []);
  const given = Object.values(scores);
  const right = given.filter((score) => score === 100).length;
  if (right >= ENOUGH) return { learning_path_status: 'Succeeded' };
  if (given.length - right >= ENOUGH) return { learning_path_status: 'Failed' };
  // After a right answer on to a harder question, after a wrong one to the easiest that is left.
  const open = questions.filter(({ _id }) => !(_id in scores));
  const next = given.at(-1) === 100 ? open.at(-1) : open[0];
  return { learning_path_status: 'InProgress', lms_resource_id: next?._id };
};

const start = ({ data, personId, params }: Call) => {
  data.keep(KIND, `${params.lessonId}/${personId}`, { scores: {} }, newId);
  return {};
};

export const adaptiveCalls = [
  route('POST', 'user/active-lessons/adaptive/send-al-resource/{id}', ({ data, personId, body }) => {
    const lessonId = String(body.lms_learning_path_id);
    const key = `${lessonId}/${personId}`;
    const known = getPath(data, key);
    const isOver = describe(lessonId, known).learning_path_status !== 'InProgress';
    const scores = { ...(isOver ? {} : known), [String(body.lms_resource_id)]: Number(body.score) };
    data.keep(KIND, key, { scores }, newId);
    return describe(lessonId, scores);
  }),
  route('GET', 'user/active-lessons/adaptive/al-resource/{lessonId}', ({ data, personId, params }) =>
    describe(params.lessonId ?? '', getPath(data, `${params.lessonId}/${personId}`)),
  ),
  route('POST', 'user/active-lessons/adaptive/reset-al-resource/{lessonId}', start),
];
