/*
 * Holds the current time of the film and shares it between the player, the timeline and the action
 * bar below. Player and timeline both set it, and it goes back to the player as the requested
 * time. Presses on parts and overlays open the matching editor, which can return with a marker
 * position in the route params. The player gets the tip without its single file, the timeline gets
 * one whose parts have colours.
 */
import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  pushEditTipsInsertPage,
  pushEditTipsOverlayPage,
  pushEditVideoTimelinePage,
} from '@/common/navigation/navigationThunks';
import type { Ms } from '@/core/model/records/common';
import type { TipOverlay, TipTimelinePart } from '@/core/model/records/tips';
import {
  findPartAt,
  getTimelinePartLinkedOverlay,
  getTipAssets,
  isTimelinePausedPart,
} from '@/core/model/tip/timeline';
import { getTipsWithAssociatedColorInTimeline } from '@/core/model/tip/timelineEditing';
import { useAppDispatch } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { TipsVideoPlayer, type TipsVideoPlayerHandle } from '@/rooms/tips/film/TipsVideoPlayer';
import { FileElsewhere } from '../content/FileElsewhere';
import { useEditedTip } from '../stack/editionContext';
import { useIsFileElsewhere } from '../stack/useIsFileElsewhere';
import { withoutFile } from './editFilm';
import { FilmBox } from './FilmBox';
import { FilmTimeline } from './FilmTimeline';
import { makeFrames } from './makeFrames';
import { VideoActionBar } from './VideoActionBar';

/**
 * The position is missing when the trim editor is closed without saving; the time then stays where
 * it was.
 */
interface MarkerParams {
  readonly markerPosition?: Ms;
}

/** The film as it plays, and below it the strip on which it is put together. */
export const TipsVideoEditStep = () => {
  const params = useRoute().params as MarkerParams | undefined;
  const dispatch = useAppDispatch();
  const tip = useEditedTip();
  const isElsewhere = useIsFileElsewhere(tip);
  // The timeline's onPause reaches the player through this; it is null while the file is
  // elsewhere, hence the optional call.
  const player = useRef<TipsVideoPlayerHandle>(null);
  const [time, setTime] = useState(params?.markerPosition ?? 0);
  const [isPlaying, setIsPlaying] = useState(false);
  // Films that came as one file have no colour yet.
  const colored = getTipsWithAssociatedColorInTimeline(tip);
  const found = findPartAt(tip, time);
  // Both ends are left out: with a still from 4,000 to 7,000 ms, 5,000 is on it, while at 4,000 or
  // 7,000 something can be put in without cutting it.
  const isOnStill = Boolean(
    found && isTimelinePausedPart(found.part) && time > found.start && time < found.end,
  );

  // The editors come back to the place that they were about, also when it is the same as the last time.
  const [lastParams, setLastParams] = useState(params);
  // Params are compared as objects, so a fresh one with the same position counts as well. Setting
  // state while rendering works here because lastParams is updated with it, which ends the repeat.
  if (params !== lastParams) {
    setLastParams(params);
    if (params?.markerPosition !== undefined) setTime(params.markerPosition);
  }
  const nbAssets = getTipAssets(tip).length;
  const isFocused = useIsFocused();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only new assets need pictures.
  useEffect(() => {
    // Runs again on a return to this page, and does nothing while the page is out of focus.
    if (isFocused) void dispatch(makeFrames(tip.cid));
  }, [dispatch, isFocused, nbAssets]);

  const openOverlay = ({ cid, linkedTimelinePart }: TipOverlay): void => {
    dispatch(linkedTimelinePart ? pushEditTipsInsertPage(cid, time) : pushEditTipsOverlayPage(cid, time));
  };
  const openPart = (part: TipTimelinePart): void => {
    // A break's part leads to the editor of its overlay, other parts to the timeline page.
    const insert = getTimelinePartLinkedOverlay(tip, part);
    if (insert) openOverlay(insert);
    else dispatch(pushEditVideoTimelinePage(part.cid));
  };
  return (
    <View style={styles.step}>
      <ScrollView style={styles.film}>
        <FilmBox>
          {isElsewhere ? (
            <FileElsewhere />
          ) : (
            <TipsVideoPlayer
              ref={player}
              tip={withoutFile(tip)}
              requestedTime={time}
              hasControlsBelow
              onChange={setTime}
              onPlay={() => setIsPlaying(true)}
              onPause={() => setIsPlaying(false)}
              onEnd={() => setIsPlaying(false)}
            />
          )}
        </FilmBox>
        <FilmTimeline
          tip={colored}
          time={time}
          isPlaying={isPlaying}
          onTimeChange={setTime}
          onPartPress={openPart}
          onOverlayPress={openOverlay}
          onPause={() => player.current?.pause()}
        />
      </ScrollView>
      <VideoActionBar time={time} isOnStill={isOnStill} />
    </View>
  );
};

const styles = StyleSheet.create({
  step: { flex: 1, backgroundColor: Look.color.text },
  film: { flex: 1 },
});
