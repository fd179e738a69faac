/*
 * Opens the lesson start directly when the track has exactly one available lesson, which spares a
 * list with a single entry. With none or with several it shows the track itself, so an empty
 * selection needs no lesson id.
 */
import LessonStart from '@/catalog/start/LessonStart';
import { selectLessonsFromTrack } from '@/model/lesson/groupings';
import { getAllAvailableLessons } from '@/model/lesson/sources';
import type { Id } from '@/model/records/common';
import { useAppSelector } from '@/store/hooks';
import { TrackView } from '@/tracks/TrackPage';

/** Where a newcomer begins: a track, or its only lesson. */
export default function IntroductionTrackPage({ trackId }: { readonly trackId: Id }) {
  const lessons = selectLessonsFromTrack({ lessons: useAppSelector(getAllAvailableLessons), trackId });
  const [first, ...others] = lessons;
  return first && !others.length ? (
    <LessonStart route={{ params: { lessonId: first._id } }} showMenuButton />
  ) : (
    <TrackView trackId={trackId} showMenuButton />
  );
}
