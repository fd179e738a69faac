import { useState } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { EmbeddedVideo, type VideoService } from '@/common/content/media/EmbeddedVideo';
import { RawVideoPlayer } from '@/common/content/media/RawVideoPlayer';
import { SubtitleViewer } from '@/common/content/media/SubtitleViewer';
import { createTextTracks } from '@/common/content/media/textTracks';
import { useMediaSource } from '@/common/content/media/useMediaSource';
import { lazyExtra } from '@/common/navigation/lazyScreen';
import { ScreenLoading } from '@/common/navigation/ScreenLoading';
import { isAppActive } from '@/core/context/appContextSelectors';
import { getVideoAutoplaySetting } from '@/core/context/configuration/devices';
import { getMainColor } from '@/core/context/design/designSelectors';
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
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Switch } from '@/design-system/controls/Switch';
import { SubtitlesIcon } from '@/design-system/icons/general/SubtitlesIcon';
import { Look } from '@/design-system/tokens/look';
import { getLanguage } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';
import { isBrowserBuild } from '@/platform/isBrowserBuild';
import type { ContentPageProps } from '../contentPageProps';

const SERVICES: readonly VideoService[] = ['youtube', 'vimeo'];
const USUAL_RATIO = 16 / 9;
/** The players of phones know no subtitles beside the film. */
const SHOWS_SUBTITLES = Platform.OS !== 'web';

/** Films that were put together in the app have no file of their own. */
const TimelineFilm = lazyExtra<{ readonly tip: Tip; readonly onEnd?: () => void }>(
  async () => ({ default: (await import('@/rooms/tips/film/TipsVideoPlayer')).TipsVideoPlayer }),
  ScreenLoading,
);

export type PageFilmProps = Pick<ContentPageProps, 'contentPage' | 'onMediaEnd'>;

/** The film of a page: a file, one that lies with a video service, or one that is put together as it plays. */
export const PageFilm = ({ contentPage, onMediaEnd }: PageFilmProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const startsAlone = useAppSelector(getVideoAutoplaySetting);
  const wantsDescription = useAppSelector(isVideoAudioDescriptionEnabled);
  const isInFront = useAppSelector(isAppActive);
  const [isPlaying, setIsPlaying] = useState(startsAlone);
  const [ratio, setRatio] = useState(USUAL_RATIO);
  const [time, setTime] = useState(0);
  const [isDescribed, setIsDescribed] = useState(wantsDescription);
  const [isSubtitled, setIsSubtitled] = useState(true);

  const described = getContentPageAudioDescriptionVideo(contentPage);
  const video = (isDescribed && described) || getContentPageFirstVideo(contentPage);
  const film = useMediaSource(video?.value ?? '');
  const service = SERVICES.find((name) => getContentPageVideoOfType(video, name));
  const title = getContentPageName(contentPage) || t('global-user:video');
  const hasSubtitles = video?.videoMetaData?.subtitleEnabled !== false && video !== described;
  const subtitles = hasSubtitles ? getContentPageVideoSubtitles(contentPage) : undefined;
  const ownSubtitles = SHOWS_SUBTITLES && !service && film.source ? subtitles : undefined;

  const drawFilm = () => {
    if (!video) return null;
    if (!video.value) return <TimelineFilm tip={{ notion: contentPage } as Tip} onEnd={onMediaEnd} />;
    if (service)
      return <EmbeddedVideo service={service} videoId={video.value} title={title} onEnd={onMediaEnd} />;
    if (!film.source) {
      return (
        <View role="alert" style={styles.failure}>
          <Text style={styles.failureText}>{t('global-user:lesson.externalContent.errorMessage')}</Text>
          <APPLabelButtonDWQ
            size="medium"
            variant="primary-default"
            color={mainColor}
            label={t('global-user:retry')}
            onPress={film.retry}
          />
        </View>
      );
    }
    return (
      <RawVideoPlayer
        key={film.source}
        controls
        source={{ uri: film.source }}
        paused={!isPlaying || !isInFront}
        // The frame has the film's own measure: only the still picture before it would leave black bars.
        resizeMode={isBrowserBuild && ratio >= 1 ? 'cover' : 'contain'}
        poster={getContentPageImage(contentPage, 'site', 'original')}
        textTracks={createTextTracks(subtitles, title, getLanguage())}
        accessibilityLabel={title}
        onLoad={({ naturalSize: { width, height } }) => {
          if (width && height) setRatio(width / height);
        }}
        onPlaybackStateChanged={(state) => setIsPlaying(state.isPlaying)}
        onProgress={ownSubtitles ? ({ currentTime }) => setTime(currentTime) : undefined}
        onEnd={onMediaEnd}
        onError={film.noteFailed}
        style={styles.player}
      />
    );
  };

  return (
    <>
      <View style={[styles.film, { aspectRatio: Math.max(1, ratio) }]}>
        {drawFilm()}
        {ownSubtitles && isSubtitled && <SubtitleViewer subtitles={ownSubtitles} time={time} />}
      </View>
      {ownSubtitles && (
        <APPLabelButtonDWQ
          size="small"
          variant="ghost-default"
          color={mainColor}
          LeadingIcon={SubtitlesIcon}
          label={t(
            `global-user:accessibility.button.${isSubtitled ? 'videoDisableSubtitles' : 'videoEnableSubtitles'}`,
          )}
          onPress={() => setIsSubtitled(!isSubtitled)}
        />
      )}
      {described && (
        <Switch
          isChecked={isDescribed}
          color={mainColor}
          label={t('global-user:lesson.chapter.video.audioDescriptionVideoInfo')}
          onChange={setIsDescribed}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  film: { width: '100%', overflow: 'hidden', borderRadius: Look.corner.field, backgroundColor: 'black' },
  player: { width: '100%', height: '100%' },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
  failureText: { ...Look.type.text, color: 'white', textAlign: 'center' },
});
