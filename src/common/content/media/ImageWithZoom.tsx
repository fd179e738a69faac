import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { ArrowsOutIcon } from '@/design-system/icons/general/ArrowsOutIcon';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { GlobalPortal } from '@/design-system/provider/GlobalPortal';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface ImageWithZoomProps {
  readonly url?: string;
  readonly thumbnailUrl?: string;
  readonly ratio?: number;
  readonly accessibilityLabel?: string;
  readonly style?: ViewStyle;
}

const DEFAULT_RATIO = 1.6;
const ZOOM_STEPS = [1, 2] as const;

interface ViewerProps {
  readonly url?: string;
  readonly ratio: number;
  readonly onClose: () => void;
}

const Viewer = ({ url, ratio, onClose }: ViewerProps) => {
  const t = useTranslate();
  const { width, height } = useWindowDimensions();
  const [zoom, setZoom] = useState<number>(ZOOM_STEPS[0]);
  const fitted = Math.min(width, height * ratio);
  const layer = useRef<View>(null);
  useDialogLayer(layer, onClose);
  return (
    <View ref={layer} tabIndex={-1} role="dialog" aria-modal style={styles.viewer}>
      <ScrollView horizontal contentContainerStyle={styles.centred}>
        <ScrollView contentContainerStyle={styles.centred}>
          <Pressable
            role="button"
            onPress={() => setZoom(zoom === ZOOM_STEPS[0] ? ZOOM_STEPS[1] : ZOOM_STEPS[0])}
          >
            <CachedImage
              isContent
              url={url}
              resizeMode="contain"
              style={{ width: fitted * zoom, height: (fitted * zoom) / ratio }}
            />
          </Pressable>
        </ScrollView>
      </ScrollView>
      <Pressable role="button" aria-label={t('global-user:close')} onPress={onClose} style={styles.close}>
        <XIcon size={24} color="white" />
      </Pressable>
    </View>
  );
};

/** A picture that a press shows as large as the screen, and once more twice as large. */
export const ImageWithZoom = ({
  url,
  thumbnailUrl,
  ratio = DEFAULT_RATIO,
  accessibilityLabel,
  style,
}: ImageWithZoomProps) => {
  const t = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={[styles.box, { aspectRatio: ratio }, style]}>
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
      {isOpen && (
        <GlobalPortal>
          <Viewer url={url} ratio={ratio} onClose={() => setIsOpen(false)} />
        </GlobalPortal>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { width: '100%', overflow: 'hidden', borderRadius: Look.corner.field },
  picture: { width: '100%', height: '100%' },
  enlarge: { ...StyleSheet.absoluteFill, alignItems: 'flex-end', justifyContent: 'flex-end', padding: 10 },
  mark: { padding: 8, borderRadius: Look.corner.field, backgroundColor: 'rgba(20, 24, 28, 0.55)' },
  viewer: {
    ...StyleSheet.absoluteFill,
    outlineStyle: 'solid',
    outlineWidth: 0,
    backgroundColor: 'rgba(0, 0, 0, 0.92)',
  },
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', top: 16, right: 16, padding: 12 },
});
