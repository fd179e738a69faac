/*
 * Checks how a parsed answer is cleaned before the store sees it. Each answer goes first through
 * `readNulls`, which drops nulls and unfit lists in place, then through `readRecords`, which drops
 * records without their key or throws. The action type picks the key and decides whether list
 * names such as `choices` are read as lists at all. The reports of broken records are remembered
 * for the whole run of these tests, so their order matters to the last one.
 */
import {
  FETCH_ACTIVE_LESSONS,
  FETCH_SKILLS,
  FETCH_TIP,
  FETCH_TIPS,
  FETCH_TRACK,
  FETCH_TRACKS,
  FETCH_USER_NOTIFICATIONS,
  SEND_UPDATE_ACTIVE_LESSON,
} from '@/core/store/actions/generalActionTypes';
import { captureMessage } from '@/platform/crashReporting/crashReporting';
import { readNulls, readRecords } from './readAnswer';
import { getListFields } from './recordKinds';

jest.mock('@/platform/crashReporting/crashReporting');

/**
 * The order counts: `readNulls` has taken the nulls out of a list before `readRecords` looks for
 * keys, so a null among the records is never reported as a broken one.
 */
const read = (type: string, answer: unknown): unknown =>
  readRecords(type, readNulls(answer, getListFields(type)));
/**
 * It stands in both the answer and the expected result. Reading works in place, so it must hold
 * nothing that reading would change.
 */
const question = { _id: 'q' };

// In the quiz case `[question, null, {}]` loses the null first and then `{}` for lack of an `_id`,
// which leaves one question. `quizz` has no `questions` and goes whole. 'UNKNOWN' is in no table
// of keys: its lists are known by field name alone.
it.each([
  ['null is absent', FETCH_USER_NOTIFICATIONS, [{ _id: 'n', title: null }], [{ _id: 'n' }]],
  ['a record without its key goes alone', FETCH_TIPS, [{ cid: 'a' }, null, {}, 'b'], [{ cid: 'a' }]],
  [
    'so it does beside other things',
    FETCH_TRACKS,
    { results: [{}, { _id: 't' }], x: 1 },
    { results: [{ _id: 't' }], x: 1 },
  ],
  ['a missing list is empty', FETCH_USER_NOTIFICATIONS, null, []],
  [
    'what is no list is none',
    FETCH_TRACKS,
    { results: [{ _id: 't', icons: '', langs: {} }] },
    { results: [{ _id: 't' }] },
  ],
  [
    'a quiz without questions is none, and a broken question goes alone',
    FETCH_TRACKS,
    {
      results: [
        {
          _id: 'l',
          chapters: [
            {
              _id: 'c',
              quizz: { _id: 'z' },
              entryQuizz: { questions: [question, null, {}] },
            },
          ],
        },
      ],
    },
    { results: [{ _id: 'l', chapters: [{ _id: 'c', entryQuizz: { questions: [question] } }] }] },
  ],
  [
    'the question of a tip needs no key',
    FETCH_TIP,
    { cid: 't', notion: { quizz: { questions: [{ title: 'Which way?', choices: null }, null] } } },
    { cid: 't', notion: { quizz: { questions: [{ title: 'Which way?' }] } } },
  ],
  [
    'an answer without a choice is one, and nobody leaves a session for lack of an id',
    'UNKNOWN',
    { answers: [{ _questionId: 'q', results: null }], registrations: [{ email: 'a@example.org' }] },
    { answers: [{ _questionId: 'q', results: [] }], registrations: [{ email: 'a@example.org' }] },
  ],
  [
    'what an organisation allows and shows is read whole',
    'UNKNOWN',
    { editionRights: { categories: { create: true } }, homeConfig: { authors: { active: true } } },
    { editionRights: { categories: { create: true } }, homeConfig: { authors: { active: true } } },
  ],
  [
    'films keep their translations, each at its place',
    'UNKNOWN',
    { video_i18n: [null, [{ lang: 'fr', value: { value: 'f' } }]], name_i18n: [{ value: 'x' }] },
    { video_i18n: [[], [{ lang: 'fr', value: { value: 'f' } }]], name_i18n: [] },
  ],
  [
    'where no such records come, the names of their lists may mean something else',
    FETCH_SKILLS,
    [{ _id: 's', audio: '/a.mp3', img: { isOn: true }, choices: 'all', questions: ['Why?'] }],
    [{ _id: 's', audio: '/a.mp3', img: { isOn: true }, choices: 'all', questions: ['Why?'] }],
  ],
  [
    'a meant null stays, and so does what nobody knows',
    'UNKNOWN',
    { diffPatch: { title: [null, 'New'] }, userInput: null, other: [{ x: 0 }] },
    { diffPatch: { title: [null, 'New'] }, userInput: null, other: [{ x: 0 }] },
  ],
])('%s', (_case, type, answer, expected) => {
  // `toEqual` takes a field that is undefined for an absent one. That is needed here, since
  // `readNulls` leaves the field in place without a value.
  expect(read(type, answer)).toEqual(expected);
});

it('fails where the list or the one record that was asked for, or sent, does not come', () => {
  // The first two types want one record with its key, the third a list. A null for `FETCH_TIPS`
  // would pass as an empty list, an object doesn't.
  for (const type of [FETCH_TRACK, SEND_UPDATE_ACTIVE_LESSON, FETCH_TIPS])
    expect(() => read(type, { error: 'No' })).toThrow(expect.objectContaining({ isNetworkError: false }));
});

it('reports each kind of broken record once, and what is no list as that', () => {
  // This clears the calls of the mock, not the places that `readAnswer` remembers. A place that an
  // earlier case has reported would stay silent here, so `zones` and `_lessonId` must be new ones.
  jest.mocked(captureMessage).mockClear();
  read(FETCH_TIPS, [{ cid: 't', zones: 'x' }]);
  // Six broken records in three answers give one report. It names the place and carries nothing of
  // the value of `secret`.
  for (let count = 0; count < 3; count += 1) read(FETCH_ACTIVE_LESSONS, { results: [{ secret: 'x' }, {}] });
  expect(jest.mocked(captureMessage).mock.calls).toEqual([
    [expect.stringContaining('a list was expected'), { place: 'zones' }],
    [expect.any(String), { place: `${FETCH_ACTIVE_LESSONS}._lessonId` }],
  ]);
});
