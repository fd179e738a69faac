import { findPerson, getGroupIds } from './accounts';
import type { Person } from './content/people';
import type { Data, Fields } from './data';

export const isPublished = ({ status, validationStatus }: Fields): boolean =>
  status !== 'draft' && validationStatus === 'validated';

/** An answer to a coach. */
export const isForCoach = ({ context }: Fields): boolean =>
  (context as Fields | undefined)?.type === 'milestone';

/** The groups that it is for; none: everybody. */
export const getReaderGroups = ({ _accessingUserGroupIds }: Fields): readonly string[] =>
  (_accessingUserGroupIds as readonly string[] | null | undefined) ?? [];

/** A draft is its author's alone, an answer to a coach is for the two of them, and a group's tip for its people. */
export const mayRead = (data: Data, person: Person, tip: Fields): boolean => {
  if (tip._creatorId === person._id) return true;
  if (!isPublished(tip)) return false;
  if (isForCoach(tip))
    return data.find('milestone', String((tip.context as Fields)._id))?._coachId === person._id;
  const groups = getReaderGroups(tip);
  return !groups.length || getGroupIds(data, person).some((groupId) => groups.includes(groupId));
};

export const mayPersonRead = (data: Data, personId: unknown, tip: Fields): boolean => {
  const person = findPerson(data, personId);
  return person !== undefined && mayRead(data, person, tip);
};
