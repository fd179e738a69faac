import assert from 'node:assert/strict';

const SPOT_THE_HAZARDS = '5eed05000000000000000006';
/** Shares of the picture's width: the end of the cable, and the boxes before the exit. */
const HAZARDS = [
  { x: 0.7, y: 0.84 },
  { x: 0.8, y: 0.6 },
];

/** On tablets a picture has a largest width: all of it is seen, and a touch counts where it is. */
export default async ({ start }) => {
  const phone = await start({ width: 820, height: 1180 });
  await phone.signIn();
  await phone.openLink(`logged/home/start?lessonId=${SPOT_THE_HAZARDS}`);
  await phone.tap('Start');
  await phone.tap('Continue');
  await phone.see('Touch the two hazards.');
  await phone.settle();
  const { page } = await phone.see(/^Image description: A storeroom/);
  assert.deepEqual([page.width, page.height].map(Math.round), [420, 420], 'the picture is a square');
  for (const { x, y } of HAZARDS)
    await phone.touch({ x: page.x + x * page.width, y: page.y + y * page.height });
  await phone.tap('Confirm');
  await phone.see('Correct answer');
};
