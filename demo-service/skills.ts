import { skills } from './content/rewards';
import type { Data } from './data';

interface Evaluation {
  readonly status?: string;
  readonly skills?: readonly { readonly id: string; readonly level: number }[];
}

/**
 * How well somebody does what, as their coaches have seen it last. Where nobody has looked yet, Alex, the first of all, rises from
 * 0 to 5; with everybody else it begins somewhere else.
 */
export const getSkillLevels = (data: Data, personId: string) => {
  const offset = Number.parseInt(personId.slice(-4), 16) - 1;
  const levels = new Map(skills.map(({ _id }, index) => [_id, (index + offset) % 6]));
  const evaluated = data
    .getKept('milestone')
    .filter(({ _learnerId }) => _learnerId === personId)
    .map(({ feedback, evaluatedAt = '' }) => ({
      feedback: (feedback ?? {}) as Evaluation,
      evaluatedAt: String(evaluatedAt),
    }))
    .filter(({ feedback }) => feedback.status !== 'pending')
    .sort((one, other) => one.evaluatedAt.localeCompare(other.evaluatedAt));
  for (const { feedback } of evaluated)
    for (const { id, level } of feedback.skills ?? []) levels.set(id, level);
  return [...levels].map(([id, level]) => ({ id, level }));
};
