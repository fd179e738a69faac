/*
 * Chooses a player for a page's film and gives it a box that fits the window. The page's described
 * film or its first one is picked, then its value and type decide between a film put together in
 * the app, an embedded service and a plain file. All three sit in the same box component, which
 * limits the width so that the height still fits between the bars. The end and the loss of a film
 * are passed on to the page's own handlers, whichever player runs.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EmbeddedVideo, type VideoService } from '@/common/content/media/EmbeddedVideo';
import { FilmView } from '@/common/content/media/FilmView';
import { getWholeFile } from '@/common/content/media/mediaParts';
import { useFilm } from '@/common/content/media/useFilm';
import { useWish } from '@/common/content/media/useWish';
import { lazyExtra } from '@/common/navigation/lazyScreen';
import { ScreenLoading } from '@/common/navigation/ScreenLoading';
import { CAPSULE_BOTTOM_BAR_HEIGHT } from '@/common/page/capsuleLayout';
import { getWindowDimensions } from '@/core/context/appContextSelectors';
import { getVideoAutoplaySetting } from '@/core/context/configuration/devices';
import { getMainColor } from '@/core/context/design/designSelectors';
import { headerHeight } from '@/core/context/screenSizes';
import {
  getContentPageAudioDescriptionVideo,
  getContentPageFirstVideo,
  getContentPageImage,
  getContentPageName,
  getContentPageVideoOfType,
  getContentPageVideoSubtitles,
} from '@/core/model/chapter/contentPages';
import type { Tip } from '@/core/model/records/tips';
import { isVideoAudioDescriptionEnabled } from '@/core/model/user/profileFields';
import { useAppSelector } from '@/core/store/hooks';
import { Switch } from '@/design-system/controls/Switch';
import { RatioView } from '@/design-system/layout/RatioView';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { ContentPageProps } from '../contentPageProps';

/**
 * Searched in this order, and the first type that the video has wins. A video with neither type is
 * played as a file.
 */
const SERVICES: readonly VideoService[] = ['youtube', 'vimeo'];
const USUAL_RATIO = 16 / 9;
/** Around a film that is as high as the page. */
const MARGIN = 16;

/**
 * Upper limit for the square box of a film put together in the app, which would otherwise grow
 * with the height of a large window.
 */
const WIDEST_SQUARE = 560;

/** Films that were put together in the app have no file of their own. */
const TimelineFilm = lazyExtra<{
  readonly id?: string;
  readonly tip: Tip;
  readonly onEnd: () => void;
  readonly onLost?: () => void;
}>(
  async () => ({ default: (await import('@/rooms/tips/film/TipsVideoPlayer')).TipsVideoPlayer }),
  ScreenLoading,
);

export type PageFilmProps = Pick<ContentPageProps, 'contentPage' | 'onMediaEnd' | 'onMediaLost'>;

interface FilmBoxProps {
  /** Width to height. */
  readonly ratio: number;
  /**
   * Left out, it is infinite, so that the height alone limits the box.
   */
  readonly widest?: number;
  readonly children: ReactNode;
}

/** As wide as the page, unless a phone lies on its side: all of the film and its controls show at once. */
const FilmBox = ({ ratio, widest = Number.POSITIVE_INFINITY, children }: FilmBoxProps) => {
  const { height } = useAppSelector(getWindowDimensions);
  const { top, bottom } = useSafeAreaInsets();
  // What is left of the window's height once the header, the bottom bar, the safe areas and the
  // margin are taken off. Multiplied by the ratio it becomes the greatest width: with 360 left, a
  // 16:9 film may be 640 wide, and a square one 360, which is below its own limit of 560.
  const room = height - headerHeight - CAPSULE_BOTTOM_BAR_HEIGHT - top - bottom - MARGIN;
  return (
    <RatioView ratio={ratio} maxWidth={Math.min(room * ratio, widest)} style={styles.box}>
      {children}
    </RatioView>
  );
};

interface FileFilmProps extends PageFilmProps {
  readonly url: string;
  readonly title: string;
  readonly subtitles?: string;
}

/**
 * Plays a film that has an address of its own. The url and subtitles were already chosen by
 * PageFilm, so the described film arrives here just like the usual one.
 */
const FileFilm = ({ contentPage, url, title, subtitles, onMediaEnd, onMediaLost }: FileFilmProps) => {
  const id = contentPage._id;
  const [isSubtitled, wishSubtitled] = useWish(id, 'isSubtitled', true);
  const film = useFilm({
    id,
    // The parts are worked out from the duration that the player hands in; here one file stands
    // for the whole film.
    getParts: (duration) => getWholeFile(url, duration),
    autoplay: useAppSelector(getVideoAutoplaySetting),
    onEnd: onMediaEnd,
    onLost: onMediaLost,
  });
  // Until the film's ratio is known the box is 16:9. Upright films get a square box instead of a
  // tall one: 9:16 is about 0.56 and becomes 1, so the picture must be contained, or its top and
  // bottom would be cut off. A 4:3 film keeps its 1.33 and covers the box.
  const ratio = Math.max(1, film.ratio ?? USUAL_RATIO);
  return (
    <FilmBox ratio={ratio}>
      <FilmView
        isLarge
        film={film}
        title={title}
        // The box has the film's own measure: only the still picture before it would leave black bars.
        fit={ratio > 1 ? 'cover' : 'contain'}
        poster={getContentPageImage(contentPage, 'site', 'original')}
        subtitles={subtitles}
        isSubtitled={isSubtitled}
        onToggleSubtitles={() => wishSubtitled(!isSubtitled)}
      />
    </FilmBox>
  );
};

/** The film of a page: a file, one that lies with a video service, or one that is put together as it plays. */
export const PageFilm = ({ contentPage, onMediaEnd, onMediaLost }: PageFilmProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const wantsDescription = useAppSelector(isVideoAudioDescriptionEnabled);
  // The profile's setting is handed in as the default, while the switch under the film sets the
  // wish for this page.
  const [isDescribed, wishDescribed] = useWish(contentPage._id, 'isDescribed', wantsDescription);

  const described = getContentPageAudioDescriptionVideo(contentPage);
  // Wishing for a described film is not enough, the page must have one; otherwise the first video
  // plays.
  const video = (isDescribed && described) || getContentPageFirstVideo(contentPage);
  const service = SERVICES.find((name) => getContentPageVideoOfType(video, name));
  const title = getContentPageName(contentPage) || t('global-user:video');
  // Subtitles count as enabled unless the video's data says false outright, so missing data keeps
  // them. The described film gets none.
  const hasSubtitles = video?.videoMetaData?.subtitleEnabled !== false && video !== described;
  const events = { onEnd: onMediaEnd, onLost: onMediaLost };

  const drawFilm = () => {
    if (!video) return null;
    // Without a value there is neither a file address nor a video id, so this check must come
    // before the two players that need one. The content page itself is handed over as the tip's
    // notion.
    if (!video.value)
      return (
        <FilmBox ratio={1} widest={WIDEST_SQUARE}>
          <TimelineFilm id={contentPage._id} tip={{ notion: contentPage } as Tip} {...events} />
        </FilmBox>
      );
    if (service)
      return (
        <FilmBox ratio={USUAL_RATIO}>
          <EmbeddedVideo service={service} videoId={video.value} title={title} {...events} />
        </FilmBox>
      );
    return (
      <FileFilm
        contentPage={contentPage}
        url={video.value}
        title={title}
        subtitles={hasSubtitles ? getContentPageVideoSubtitles(contentPage) : undefined}
        onMediaEnd={onMediaEnd}
        onMediaLost={onMediaLost}
      />
    );
  };
  return (
    <>
      {drawFilm()}
      {described && (
        <Switch
          isChecked={isDescribed}
          color={mainColor}
          label={t('global-user:lesson.chapter.video.audioDescriptionVideoInfo')}
          onChange={wishDescribed}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  box: { borderRadius: Look.corner.field, backgroundColor: 'black' },
});
