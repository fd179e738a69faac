import { isSame } from '../../src/core/model/uniting/isSame';
import type { Fields } from '../data';

/** In shorter texts a letter makes another word. */
const SHORTEST = 5;

/** One letter was wrong, missing or too many. Another figure is no slip of the pen. */
const isCorrection = (text: string, earlier: string): boolean => {
  if (text === earlier) return true;
  if (Math.max(text.length, earlier.length) < SHORTEST) return false;
  let start = 0;
  while (text[start] === earlier[start]) start += 1;
  const [rest, earlierRest] = [text.slice(start), earlier.slice(start)];
  if (/^\d/.test(rest) || /^\d/.test(earlierRest)) return false;
  return (
    rest.slice(1) === earlierRest.slice(1) || rest.slice(1) === earlierRest || rest === earlierRest.slice(1)
  );
};

const getChoices = ({ choices }: Fields): readonly Fields[] => (choices ?? []) as readonly Fields[];

/** What an answer says yes to: a title may be worded anew above the same choices, but not above "True" and "False". */
const getTexts = (question: Fields): readonly unknown[] =>
  question.type === 'truefalse' ? [question.title] : getChoices(question).map(({ name }) => name);

const getRest = (question: Fields): readonly Fields[] =>
  getChoices(question).map(({ name: _name, ...rest }) => rest);

/** Is an answer to the earlier question one to this? */
export const isSameQuestion = (question: Fields, earlier: Fields): boolean => {
  const earlierTexts = getTexts(earlier);
  return (
    question.type === earlier.type &&
    isSame(getRest(question), getRest(earlier)) &&
    getTexts(question).every((text, index) =>
      isCorrection(String(text ?? ''), String(earlierTexts[index] ?? '')),
    )
  );
};
