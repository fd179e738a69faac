import { people } from './content/people';
import { skills } from './content/rewards';
import type { Data } from './data';

interface Evaluation {
  readonly status?: string;
  readonly skills?: readonly { readonly id: string; readonly level: number }[];
}

/**
 * How well somebody does what, as their coaches have seen it last. Before the demo began they had looked at everybody who was
 * there: Alex, the first of all, rises from 0 to 5; with the others it begins somewhere else.
 */
export const getSkillLevels = (data: Data, personId: string) => {
  const wasThere = people.some(({ _id }) => _id === personId);
  const offset = Number.parseInt(personId.slice(-4), 16) - 1;
  const levels = new Map(wasThere ? skills.map(({ _id }, index) => [_id, (index + offset) % 6]) : []);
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
