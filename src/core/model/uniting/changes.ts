import { isSame } from './isSame';
import { uniteFields } from './uniteFields';

type Values = Readonly<Record<string, unknown>>;

/** What somebody did to a record: only the fields that they touched, and what these said before. */
export interface Changes {
  readonly mine: Values;
  readonly base: Values;
}

export const findChanges = (before: Values, now: Values): Changes => {
  const names = Object.keys({ ...before, ...now }).filter((name) => !isSame(before[name], now[name]));
  // What is kept as JSON loses fields that hold nothing, and one that was emptied is a change.
  const pick = (values: Values): Values =>
    Object.fromEntries(names.map((name) => [name, values[name] ?? null]));
  return { mine: pick(now), base: pick(before) };
};

export const hasChanges = ({ mine }: Changes): boolean => Object.keys(mine).length > 0;

/** Why nothing was sent: the same fields were changed elsewhere. Only the user can say which version counts. */
export class ChangedElsewhere {
  constructor(readonly newest: Values) {}
}

/** The record to send. Fails with `ChangedElsewhere` where somebody else changed the same. */
export const uniteOrAsk = <Fields extends Values>(newest: Fields, { mine, base }: Changes): Fields => {
  const { record, conflicts } = uniteFields<Values>(newest, mine, base);
  if (conflicts.length) throw new ChangedElsewhere(newest);
  return record as Fields;
};

/** Once the user has said which version counts where both changed the same. */
export const takeVersion = <Fields extends Values>(
  version: 'mine' | 'theirs',
  newest: Fields,
  { mine, base }: Changes,
): Fields =>
  (version === 'mine' ? { ...newest, ...mine } : uniteFields<Values>(newest, mine, base).record) as Fields;
