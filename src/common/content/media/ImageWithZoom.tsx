/*
 * Shows a picture in a box of fixed ratio and opens a viewer over the whole app when it is
 * pressed. The box is measured by useLayout, and that measure goes to PictureViewer as its place,
 * along with the same url and ratio. The viewer is mounted only while it is open, and closes
 * through its onClose.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { useLayout } from '@/design-system/hooks/useLayout';
import { ArrowsOutIcon } from '@/design-system/icons/general/ArrowsOutIcon';
import { RatioView } from '@/design-system/layout/RatioView';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { PictureViewer } from './PictureViewer';

interface ImageWithZoomProps {
  /**
   * Without it nothing opens, even if there is a thumbnail, because the viewer is given this
   * address alone.
   */
  readonly url?: string;
  readonly thumbnailUrl?: string;
  readonly ratio?: number;
  readonly maxWidth?: number;
  readonly accessibilityLabel?: string;
  readonly style?: ViewStyle;
}

/**
 * Holds for both the box and the viewer where the caller names no ratio, so the two agree.
 */
const DEFAULT_RATIO = 1.6;

/** A picture that a press shows as large as the window. */
export const ImageWithZoom = ({
  url,
  thumbnailUrl,
  ratio = DEFAULT_RATIO,
  maxWidth,
  accessibilityLabel,
  style,
}: ImageWithZoomProps) => {
  const t = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  const { layout, onLayout } = useLayout();
  return (
    <RatioView ratio={ratio} maxWidth={maxWidth} onLayout={onLayout} style={[styles.box, style]}>
      <CachedImage
        isContent
        url={url}
        thumbnailUrl={thumbnailUrl}
        resizeMode="contain"
        accessibilityLabel={accessibilityLabel}
        style={styles.picture}
      />
      <Pressable
        role="button"
        aria-label={t('global-user:accessibility.button.enlarge')}
        onPress={() => setIsOpen(true)}
        style={styles.enlarge}
      >
        <View style={styles.mark}>
          <ArrowsOutIcon size={18} color="white" />
        </View>
      </Pressable>
      {isOpen && url && (
        <GlobalPortal>
          <PictureViewer url={url} ratio={ratio} place={layout} onClose={() => setIsOpen(false)} />
        </GlobalPortal>
      )}
    </RatioView>
  );
};

/**
 * The button covers the whole box, so a press anywhere on the picture opens it. The mark in the
 * corner is a mere sign, and its dark ground keeps the white arrows visible on bright pictures.
 */
const styles = StyleSheet.create({
  box: { borderRadius: Look.corner.field },
  picture: { width: '100%', height: '100%' },
  enlarge: { ...StyleSheet.absoluteFill, alignItems: 'flex-end', justifyContent: 'flex-end', padding: 10 },
  mark: { padding: 8, borderRadius: Look.corner.field, backgroundColor: 'rgba(20, 24, 28, 0.55)' },
});
