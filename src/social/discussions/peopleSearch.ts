/*
 * Chooses how people are searched for a mention, depending on where the discussion takes place.
 * The caller gets a function from text to request, or undefined where nobody can be mentioned.
 */
import { fetchLessonUsers } from '@/learner-api/lessons/requests';
import { fetchTipsUsers } from '@/learner-api/tips/requests';
import type { Person } from '@/model/records/people';
import { plainRequestAction, type RequestThunk } from '@/store/request/requestAction';
import { get } from '@/store/request/urlBuilder';
import type { DiscussionPlace } from './places';

/**
 * The results may be absent, so whoever reads them has to allow for that.
 */
interface FoundPeople {
  readonly results?: readonly Person[];
}

const searchUsersWithTimelineActionCommonId = (
  commonId: string,
  searchText: string,
): RequestThunk<FoundPeople> =>
  plainRequestAction(get(({ segments }) => [segments, 'user-search', commonId], { query: { searchText } }));

export type PeopleSearch = (text: string) => RequestThunk<FoundPeople>;

/** Finds people who can read what is said in a place. Sessions and talks of two mention nobody. */
export const getPeopleSearch = ({
  _lessonId,
  _tipsId,
  timelineActionCommonId,
}: DiscussionPlace): PeopleSearch | undefined => {
  // The order decides: a lesson comes before a tip, and a tip before the common id, which is used
  // only when neither is given.
  if (_lessonId) return (text) => fetchLessonUsers(_lessonId, text);
  if (_tipsId) return (search) => fetchTipsUsers({ tipsId: _tipsId, search });
  return timelineActionCommonId
    ? (text) => searchUsersWithTimelineActionCommonId(timelineActionCommonId, text)
    : undefined;
};
