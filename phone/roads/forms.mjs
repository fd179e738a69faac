import assert from 'node:assert/strict';

const GROUP = '5eed04000000000000000001';
const LEARNER = '5eed03000000000000000001';
const LESSON = 'logged/home/start?lessonId=5eed05000000000000000001';

/** Dialogs, sheets and side panels in which one types, and what is pressed until they are there. */
const FORMS = [
  ['logged/home/team-management', 'Apprentices', 'Warehouse team', 'Create a new user'],
  [`logged/home/team-management/group/${GROUP}/user/${LEARNER}/stats`, 'Edit user'],
  [LESSON, 'Capsule options', 'Recommend the capsule'],
  [LESSON, 'Capsule options', 'Share the capsule'],
  [LESSON, /comments$/],
  ['logged/home/memorize/start', 'Filter quizzes'],
  ['logged/settings', 'English'],
  ['logged/home/suggest-content', /^Choose a capsule/],
  ['logged/coaching', 'Alex Martin', 'Milestones', 'Create milestone'],
  ['logged/coaching', 'Alex Martin', 'Milestones', 'Create milestone', 'Add skills'],
  ['logged/home/lesson-session/creation/list', 'First aid course'],
  ['logged/home/sessions', 'Safety day quiz', 'Add'],
  ['logged/home/edit-tips', 'Create a tip', 'Question tips', 'Select a category'],
  ['logged/home/edit-tips', 'Create a tip', 'Information tips', 'Add a question'],
];

/** Waits a little for what has to come, and looks further down then. */
const lookFor = async (phone, find) => {
  for (let look = 0; look < 60 && !find(); look += 1)
    await (look < 20 ? phone.sleep(100) : phone.scroll(100));
  return find();
};

/** On the smallest phones too, each form shows its fields, and whoever types sees what they write. */
export default async ({ start }) => {
  const phone = await start({ width: 320, height: 568 });
  await phone.signIn('sam@example.org');
  const faults = [];
  for (const [address, ...openers] of FORMS) {
    await phone.openLink(address);
    const before = new Set();
    for (const opener of openers) {
      await lookFor(phone, () => phone.find(opener));
      for (const { node } of phone.findFields()) before.add(node.tag);
      await phone.tap(opener);
    }
    const form = openers.at(-1);
    const findNew = () => phone.findFields().filter(({ node }) => !before.has(node.tag));
    if (!(await lookFor(phone, () => findNew().length))) faults.push(`${form}: no field`);
    await phone.sleep(400);
    phone.views.blur();
    for (const { node, props } of findNew())
      if (!(await phone.canSeeTyping(node.tag)))
        faults.push(`${form}: ${props.accessibilityLabel ?? props.placeholder} can't be seen`);
  }
  assert.deepEqual(faults, []);
};
