import { Refusal } from '../http/refusal';
import { type Call, route } from '../http/router';
import { findLesson } from '../lessons';

// Lessons whose next question depends on the answers before.

const KIND = 'adaptive-path';
const ENOUGH = 3;
const RIGHT = 100;

/** Scores by question, in the order of the answers. */
type Scores = Readonly<Record<string, number>>;

const getKey = ({ person }: Call, lessonId: string): string => `${person._id}/${lessonId}`;

/** One path for each learner and lesson, whatever the attempt: only a reset begins anew. */
const getPath = (call: Call, lessonId: string): Scores =>
  (call.data.find(KIND, getKey(call, lessonId))?.scores as Scores | undefined) ?? {};

const describe = (lessonId: string, scores: Scores) => {
  const lesson = findLesson(lessonId);
  if (!lesson) throw new Refusal(404, { message: 'No such lesson' });
  const given = Object.values(scores);
  const right = given.filter((score) => score === RIGHT).length;
  if (right >= ENOUGH) return { learning_path_status: 'Succeeded' };
  if (given.length - right >= ENOUGH) return { learning_path_status: 'Failed' };
  // After a right answer on to a harder question, after a wrong one to the easiest that is left.
  const open = lesson.chapters
    .flatMap(({ quizz }) => quizz?.questions ?? [])
    .filter(({ _id }) => !Object.hasOwn(scores, _id));
  const next = given.at(-1) === RIGHT ? open.at(-1) : open[0];
  return { learning_path_status: 'InProgress', lms_resource_id: next?._id };
};

const answer = (call: Call): object => {
  const { data, body } = call;
  const lessonId = String(body.lms_learning_path_id);
  const scores = { ...getPath(call, lessonId), [String(body.lms_resource_id)]: Number(body.score) };
  data.keep(KIND, getKey(call, lessonId), { scores });
  return describe(lessonId, scores);
};

export const adaptiveCalls = [
  route('POST', 'user/active-lessons/adaptive/send-al-resource/{id}', answer),
  route('GET', 'user/active-lessons/adaptive/al-resource/{lessonId}', (call) => {
    const { lessonId = '' } = call.params;
    return describe(lessonId, getPath(call, lessonId));
  }),
  route('POST', 'user/active-lessons/adaptive/reset-al-resource/{lessonId}', (call) => {
    call.data.forget(KIND, getKey(call, call.params.lessonId ?? ''));
    return {};
  }),
];
