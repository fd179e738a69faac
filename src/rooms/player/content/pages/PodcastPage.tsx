/*
 * Plays a page's audio and shows its subtitles as a transcript, in which the line being spoken
 * stands out. The audio bar reports the time, the time is turned into the index of a cue, and that
 * index decides which line is drawn bold. Without an audio address a notice takes the bar's place,
 * but the text and the transcript still show.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AudioBar } from '@/common/content/media/AudioBar';
import { findCueIndex, parseSubtitles } from '@/common/content/media/subtitles';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import {
  getContentPageAudioSubtitles,
  getContentPageAudioUrl,
  getContentPageImage,
  getContentPageName,
} from '@/core/model/chapter/contentPages';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { ContentPageProps } from '../contentPageProps';
import { PageFrame } from './PageFrame';

/** Something to listen to, with its words for those who read along or can't listen. */
export const PodcastPage = ({ contentPage, onMediaEnd, onMediaLost }: ContentPageProps) => {
  const t = useTranslate();
  // No line has the index -1, so nothing is highlighted before the bar first reports a time.
  const [cueIndex, setCueIndex] = useState(-1);
  const url = getContentPageAudioUrl(contentPage);
  const picture = getContentPageImage(contentPage, 'site', 'original');
  // Missing subtitles are parsed as empty text, and the transcript with its heading appears only
  // if there are cues.
  const cues = parseSubtitles(getContentPageAudioSubtitles(contentPage) ?? '');
  // The name for the player falls back to a general word, whereas the page's heading is simply
  // left out when there is no name.
  const title = getContentPageName(contentPage) || t('global-user:audio');

  // The reported time is divided by 1000 before the search, so 12500 looks for the cue at 12.5. As
  // long as the index stays the same, setting it again changes nothing on screen.
  return (
    <PageFrame title={contentPage.name}>
      {picture && <CachedImage url={picture} style={styles.picture} resizeMode="cover" />}
      {url ? (
        <AudioBar
          id={contentPage._id ?? url}
          url={url}
          title={title}
          onChange={(time) => setCueIndex(findCueIndex(cues, time / 1000))}
          onEnd={onMediaEnd}
          onLost={onMediaLost}
        />
      ) : (
        <Text role="alert" style={styles.text}>
          {t('global-user:noAudioFound')}
        </Text>
      )}
      <MDRenderNative text={contentPage.content} fontSize={17} selectable />
      {cues.length > 0 && (
        <View style={styles.transcript}>
          <Text role="heading" aria-level={3} style={styles.heading}>
            {t('global-user:audioTranscriptLabel')}
          </Text>
          {cues.map(({ start, text }, index) => (
            <Text key={start} selectable style={[styles.text, index === cueIndex && styles.spoken]}>
              {text}
            </Text>
          ))}
        </View>
      )}
    </PageFrame>
  );
};

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 1.6, borderRadius: Look.corner.field },
  transcript: { gap: 8 },
  heading: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  text: { ...Look.type.text, color: Look.color.hint },
  spoken: { fontWeight: 'bold', color: Look.color.text },
});
