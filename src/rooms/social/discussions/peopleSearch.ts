/*
 * Chooses how to look people up from the ids that a discussion place carries. Nothing is requested
 * while choosing: the result is a function that turns a text into a request thunk, which still has
 * to be dispatched. An undefined result means that the place has no search.
 */
import { fetchLessonUsers } from '@/core/learner-api/lessons/requests';
import { fetchTipsUsers } from '@/core/learner-api/tips/requests';
import type { DiscussionPlace } from '@/core/model/discussion/places';
import type { Person } from '@/core/model/records/people';
import { plainRequestAction, type RequestThunk } from '@/core/store/request/requestAction';
import { get } from '@/core/store/request/urlBuilder';

interface FoundPeople {
  readonly results?: readonly Person[];
}

const searchUsersWithTimelineActionCommonId = (
  commonId: string,
  searchText: string,
): RequestThunk<FoundPeople> =>
  plainRequestAction(get(({ segments }) => [segments, 'user-search', commonId], { query: { searchText } }));

export type PeopleSearch = (text: string) => RequestThunk<FoundPeople>;

/**
 * Goes into the tips search alone; the other two searches are given no limit here.
 */
const MOST_PEOPLE = 10;

/** Finds people who can read what is said in a place. Sessions and talks of two mention nobody. */
export const getPeopleSearch = ({
  _lessonId,
  _tipsId,
  timelineActionCommonId,
}: DiscussionPlace): PeopleSearch | undefined => {
  // The first id that is set decides: a place with both a lesson and a timeline id is searched
  // through its lesson.
  if (_lessonId) return (text) => fetchLessonUsers(_lessonId, text);
  if (_tipsId) return (search) => fetchTipsUsers({ tipsId: _tipsId, search, maxResults: MOST_PEOPLE });
  return timelineActionCommonId
    ? (text) => searchUsersWithTimelineActionCommonId(timelineActionCommonId, text)
    : undefined;
};
