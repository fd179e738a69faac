/*
 * Checks how a title is shown and how it is spoken: a single line break becomes a blank, while
 * paragraphs and lists keep theirs.
 */
import { makeQuestion } from '@/core/model/testing/makers';
import { getQuestionTitle, getSpokenQuestion } from './questionText';

it.each([
  ['Why do we wear gloves\nand a helmet?', 'Why do we wear gloves and a helmet?'],
  ['One paragraph\n\nand another', 'One paragraph\n\nand another'],
  ['Which of these?\n- the first\n- the second', 'Which of these?\n- the first\n- the second'],
])('%j', (title, shown) => {
  expect(getQuestionTitle(makeQuestion({ title }))).toBe(shown);
});

// The # of a numeric entity must survive the removal of marks, or it could not be decoded.
it('is read without its marks', () => {
  const title = '**Which** sign is [this](https://example.org), Zo&euml; &#38; Bo?';
  expect(getSpokenQuestion(makeQuestion({ title }))).toBe('Which sign is this, Zoë & Bo?');
});
