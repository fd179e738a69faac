/** @jest-environment node */
import { type Demo, type Device, startDemo } from './testing/client';

const ADA = '5eed03000000000000000010';
const HEARING = '5eed05000000000000000002';

/**
 * Shared by all tests, as are the attempts they add. The first test expects Ada to have no badges
 * yet, so nothing may win her one before it.
 */
let demo: Demo;
let ada: Device;
let sam: Device;

beforeAll(async () => {
  demo = await startDemo();
  ada = await demo.signIn('ada');
  sam = await demo.signIn('sam');
});
afterAll(() => demo.close());

interface Question {
  readonly _id: string;
  readonly choices: readonly { readonly value: number; readonly good?: boolean }[];
}

/** Ends an attempt with so many right answers. */
const play = async (lessonId: string, clientId: string, right: number) => {
  const { chapters } = (await ada.call('GET', `user/lessons/${lessonId}`)).body;
  const questions: readonly Question[] = chapters.flatMap(
    ({ quizz }: { quizz?: { questions: readonly Question[] } }) => quizz?.questions ?? [],
  );
  // The comparison `index < right` is worked out first. With `right` = 1 the first question gets
  // its good choices, and the later ones get those that are not good. A choice without `good`
  // counts as not good.
  const answers = questions.map(({ _id, choices }, index) => ({
    _questionId: _id,
    results: choices.filter(({ good = false }) => good === index < right),
  }));
  // The attempt reports itself as a success from two right answers on, so 2 succeeds and 0 does
  // not.
  const end = { achieved: 100, stats: { success: right > 1, progressInPercent: 100 } };
  await ada.call('POST', 'user/active-lessons', { clientId, _lessonId: lessonId, answers, ...end });
};

it('tells managers of an attempt what its learner won, and moves the learner’s categories', async () => {
  // Leaves out categories with 0 badges, so an empty list means that nothing was won yet.
  const getCategories = async (who: Device) =>
    (await who.call('GET', 'user/profile/me/category-progression')).body.filter(
      ({ nbrOfBadges }: { nbrOfBadges: number }) => nbrOfBadges,
    );
  expect(await getCategories(ada)).toEqual([]);
  await play(HEARING, 'first', 2);
  await play(HEARING, 'second', 0);
  const read = async (part: string) =>
    (await sam.call('GET', `user/manager/${part}/lesson/${HEARING}/user/${ADA}`)).body;
  // Both attempts are kept: 30 and 10 points make a total of 40, while the best stays 30. Only one
  // badge comes of the two.
  expect(await read('active-lessons')).toMatchObject([{ score: 30 }, { score: 10 }]);
  expect((await read('stats')).lessonStats).toMatchObject({ nbTries: 2, totalScore: 40, bestScore: 30 });
  const { categories } = (await ada.call('GET', `user/lessons/${HEARING}`)).body;
  expect(await getCategories(ada)).toEqual([{ _categoryId: categories[0], nbrOfBadges: 1 }]);
});

it('has judged an opinion as no mistake', async () => {
  const reminder = '5eed05000000000000000017';
  await play(reminder, 'opinion', 3);
  expect((await ada.call('GET', 'user/active-lessons/opinion')).body.successRate).toBe(100);
});

it('shows managers their own decisions about a class', async () => {
  const [{ registrations }] = (await sam.call('GET', 'user/manager/lesson-sessions')).body;
  // The first name stands on both sides of the comparison merely so that a failure shows whose
  // status differs.
  for (const { validations, user } of registrations)
    expect([user.firstName, validations.managers[0].status]).toEqual([user.firstName, validations.status]);
});
