/** @jest-environment node */
import { attempts } from './attempts';
import { battles } from './battles';
import { playStory } from './orders';
import { testOrders } from './testOrders';
import { tips } from './tips';
import { tipUse } from './tipUse';

testOrders(attempts);
testOrders(battles);
testOrders(tipUse);
testOrders(tips);

it('begins no second attempt at a lesson that was finished elsewhere a moment ago', async () => {
  // The desk (1) sends something first and opens the lesson only after the phone (0) has finished
  // it, without having fetched in between.
  const wrong = await playStory(attempts, [
    [1, 'open another lesson'],
    [1, 'send'],
    [0, 'answer all'],
    [0, 'send'],
    [1, 'open'],
    [1, 'send'],
    [1, 'fetch'],
  ]);
  // Empty also means that no page has anything left to send.
  expect(wrong).toEqual([]);
});

it('shows a battle that was played to its end elsewhere as over, whatever was answered here meanwhile', async () => {
  // The desk's answer is given before the phone finishes but reaches the service after it.
  const wrong = await playStory(battles, [
    [0, 'challenge'],
    [0, 'send'],
    [1, 'fetch'],
    [1, 'answer'],
    [0, 'answer all'],
    [0, 'send'],
    [1, 'send'],
  ]);
  expect(wrong).toEqual([]);
});
