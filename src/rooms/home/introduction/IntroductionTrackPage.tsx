/*
 * Picks the page for an introduction from the number of lessons the learner can open in the track.
 */
import { selectLessonsFromTrack } from '@/core/model/lesson/groupings';
import { getAllAvailableLessons } from '@/core/model/lesson/sources';
import type { Id } from '@/core/model/records/common';
import { useAppSelector } from '@/core/store/hooks';
import LessonStart from '@/rooms/catalog/start/LessonStart';
import { TrackView } from '@/rooms/tracks/TrackPage';

/** Where a newcomer begins: a track, or its only lesson. */
export default function IntroductionTrackPage({ trackId }: { readonly trackId: Id }) {
  const lessons = selectLessonsFromTrack({ lessons: useAppSelector(getAllAvailableLessons), trackId });
  const [first, ...others] = lessons;
  // Exactly one lesson opens its start page directly, with a menu button. None at all goes to the
  // track's page, as several do.
  return first && !others.length ? (
    <LessonStart route={{ params: { lessonId: first._id } }} showMenuButton />
  ) : (
    <TrackView trackId={trackId} isIntroduction />
  );
}
