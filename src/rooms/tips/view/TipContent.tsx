/*
 * Draws what a tip shows first, and picks the form by the tip's type. A question goes whole to its
 * own component. Information, product sheets and podcasts put a picture above their text, and a
 * podcast adds a sound bar when it has an address to play. Whatever is left is treated as a film,
 * which stands either above its text or alone on a stage. The visible flag is handed down to the
 * text, the sound and the film, and the two media callbacks serve sound and film alike.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AudioBar } from '@/common/content/media/AudioBar';
import { ImageWithZoom } from '@/common/content/media/ImageWithZoom';
import { getWindowDimensions } from '@/core/context/appContextSelectors';
import { getVideoAutoplaySetting } from '@/core/context/configuration/devices';
import { headerHeight } from '@/core/context/screenSizes';
import { getContentPageAudioUrl } from '@/core/model/chapter/contentPages';
import type { ContentPage } from '@/core/model/records/lessons';
import type { Tip } from '@/core/model/records/tips';
import { getTipCoverImageRatio, getTipNotionImageUrl, getTipTitle } from '@/core/model/tip/getters';
import { useAppSelector } from '@/core/store/hooks';
import { TipsVideoPlayer } from '@/rooms/tips/film/TipsVideoPlayer';
import { TipQuestionContent } from '@/rooms/tips/question/TipQuestionContent';
import { FilmStage } from './FilmStage';
import { TEXT_MARGIN, TipText } from './TipText';

interface TipContentProps {
  readonly tip: Tip;
  readonly isPreview: boolean;
  readonly isVisible: boolean;
  /** What belongs to a film is written beside it. */
  readonly isTextApart?: boolean;
  readonly onVideoEnd: () => void;
  readonly onVideoPlay: () => void;
}

/**
 * Stands in for a cover whose own ratio is not known.
 */
const USUAL_RATIO = 2;
const FILM_WIDTH = 560;
const PICTURE_WIDTH = 640;

const TipPicture = ({ tip }: { readonly tip: Tip }) => {
  const url = getTipNotionImageUrl(tip, 'site');
  // Without a picture nothing is drawn, and the text moves up to the top of the page.
  if (!url) return null;
  return (
    <ImageWithZoom
      url={url}
      thumbnailUrl={getTipNotionImageUrl(tip, 'mobile') ?? undefined}
      ratio={getTipCoverImageRatio(tip) ?? USUAL_RATIO}
      maxWidth={PICTURE_WIDTH}
      style={styles.picture}
    />
  );
};

/** On a phone that lies on its side a film is as high as the page: all of it shows at once. */
const FilmAboveText = ({ children }: { readonly children: ReactNode }) => {
  const { height } = useAppSelector(getWindowDimensions);
  const { top, bottom } = useSafeAreaInsets();
  // The height left between header and insets serves as a limit on the width. With 300 left the
  // film is at most 300 wide; with 700 left the limit of 560 wins. A film no taller than it is
  // wide therefore fits.
  const room = height - headerHeight - top - bottom;
  return (
    <View style={styles.stage}>
      <View style={[styles.film, { maxWidth: Math.min(FILM_WIDTH, room) }]}>{children}</View>
    </View>
  );
};

/** The first page of a tip: what it is about. */
export const TipContent = ({
  tip,
  isPreview,
  isVisible,
  isTextApart = false,
  onVideoEnd,
  onVideoPlay,
}: TipContentProps) => {
  // Read before the switch, though only films use it: a hook has to run on each render, whatever
  // the type.
  const startsAlone = useAppSelector(getVideoAutoplaySetting);
  switch (tip.tipsType) {
    case 'question':
      return <TipQuestionContent tip={tip} isPreview={isPreview} />;
    case 'information':
    case 'product-sheet':
      return (
        <TipText tip={tip} isVisible={isVisible}>
          <TipPicture tip={tip} />
        </TipText>
      );
    case 'podcast': {
      // A podcast without an address still shows its picture and text, just no bar.
      const url = getContentPageAudioUrl(tip.notion as ContentPage | undefined);
      return (
        <TipText tip={tip} isVisible={isVisible}>
          <TipPicture tip={tip} />
          {url && (
            <View style={styles.sound}>
              <AudioBar
                id={tip._id ?? tip.cid}
                url={url}
                title={getTipTitle(tip)}
                isActive={isVisible}
                onPlay={onVideoPlay}
                onEnd={onVideoEnd}
              />
            </View>
          )}
        </TipText>
      );
    }
    // Also takes tips that carry no type at all. TipsViewPanel tests for films on its own, so a
    // new type has to be considered in both places.
    default: {
      const film = (
        <TipsVideoPlayer
          id={tip._id ?? tip.cid}
          tip={tip}
          autoplay={startsAlone}
          isFocused={isVisible}
          onEnd={onVideoEnd}
          onPlay={onVideoPlay}
        />
      );
      if (isTextApart) return <FilmStage>{film}</FilmStage>;
      // The text has a margin of 20 on both sides inside this width: 560 + 2 * 20 = 600, so its
      // lines end up as wide as the film.
      return (
        <TipText tip={tip} isVisible={isVisible} maxWidth={FILM_WIDTH + 2 * TEXT_MARGIN}>
          <FilmAboveText>{film}</FilmAboveText>
        </TipText>
      );
    }
  }
};

const styles = StyleSheet.create({
  picture: { borderRadius: 0 },
  stage: { width: '100%', alignItems: 'center', backgroundColor: 'black' },
  film: { width: '100%' },
  sound: {
    width: '100%',
    maxWidth: PICTURE_WIDTH,
    alignSelf: 'center',
    paddingHorizontal: 20,
    paddingTop: 20,
  },
});
