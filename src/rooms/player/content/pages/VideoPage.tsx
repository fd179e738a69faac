import { useState } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { EmbeddedVideo, type VideoService } from '@/common/content/media/EmbeddedVideo';
import { RawVideoPlayer } from '@/common/content/media/RawVideoPlayer';
import { SubtitleViewer } from '@/common/content/media/SubtitleViewer';
import { createTextTracks } from '@/common/content/media/textTracks';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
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
import { isVideoAudioDescriptionEnabled } from '@/core/model/user/profileFields';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { getLanguage } from '@/i18n/translator';
import { useTranslate } from '@/i18n/useTranslate';
import type { ContentPageProps } from '../contentPageProps';
import { PageFrame } from './PageFrame';

const SERVICES: readonly VideoService[] = ['youtube', 'vimeo'];
const USUAL_RATIO = 16 / 9;
/** The players of phones know no subtitles beside the film. */
const SHOWS_SUBTITLES = Platform.OS !== 'web';

/** A film, and what is written about it. */
export const VideoPage = ({ contentPage, onMediaEnd }: ContentPageProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  const startsAlone = useAppSelector(getVideoAutoplaySetting);
  const wantsDescription = useAppSelector(isVideoAudioDescriptionEnabled);
  const [isPlaying, setIsPlaying] = useState(startsAlone);
  const [ratio, setRatio] = useState(USUAL_RATIO);
  const [time, setTime] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);

  const described = getContentPageAudioDescriptionVideo(contentPage);
  const video = (wantsDescription && described) || getContentPageFirstVideo(contentPage);
  const service = SERVICES.find((name) => getContentPageVideoOfType(video, name));
  const title = getContentPageName(contentPage) || t('global-user:video');
  const hasSubtitles = video?.videoMetaData?.subtitleEnabled !== false && video !== described;
  const subtitles = hasSubtitles ? getContentPageVideoSubtitles(contentPage) : undefined;

  const drawFilm = () => {
    if (!video) return null;
    if (service)
      return <EmbeddedVideo service={service} videoId={video.value} title={title} onEnd={onMediaEnd} />;
    if (hasFailed) {
      return (
        <View role="alert" style={styles.failure}>
          <Text style={styles.failureText}>{t('global-user:lesson.externalContent.errorMessage')}</Text>
          <APPLabelButtonDWQ
            size="medium"
            variant="primary-default"
            color={mainColor}
            label={t('global-user:retry')}
            onPress={() => setHasFailed(false)}
          />
        </View>
      );
    }
    return (
      <RawVideoPlayer
        controls
        source={{ uri: video.value }}
        paused={!isPlaying}
        poster={getContentPageImage(contentPage, 'site', 'original')}
        textTracks={createTextTracks(subtitles, title, getLanguage())}
        accessibilityLabel={title}
        onLoad={({ naturalSize: { width, height } }) => {
          if (width && height) setRatio(width / height);
        }}
        onPlaybackStateChanged={(state) => setIsPlaying(state.isPlaying)}
        onProgress={SHOWS_SUBTITLES && subtitles ? ({ currentTime }) => setTime(currentTime) : undefined}
        onEnd={onMediaEnd}
        onError={() => setHasFailed(true)}
        style={styles.player}
      />
    );
  };

  return (
    <PageFrame>
      <View style={[styles.film, { aspectRatio: Math.max(1, ratio) }]}>
        {drawFilm()}
        {SHOWS_SUBTITLES && subtitles && !service && !hasFailed && (
          <SubtitleViewer subtitles={subtitles} time={time} />
        )}
      </View>
      {described && (
        <Text style={styles.hint}>{t('global-user:lesson.chapter.video.audioDescriptionVideoInfo')}</Text>
      )}
      <MDRenderNative text={contentPage.content} fontSize={17} selectable />
    </PageFrame>
  );
};

const styles = StyleSheet.create({
  film: { width: '100%', overflow: 'hidden', borderRadius: Look.corner.field, backgroundColor: 'black' },
  player: { width: '100%', height: '100%' },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
  failureText: { ...Look.type.text, color: 'white', textAlign: 'center' },
  hint: { ...Look.type.hint, color: Look.color.hint },
});
