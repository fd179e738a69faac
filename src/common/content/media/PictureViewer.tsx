import { useLayoutEffect, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
  type ViewInstance,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CachedImage } from '@/common/content/pictures/CachedImage';
import type { Ms } from '@/core/model/records/common';
import { useDialogLayer } from '@/design-system/accessibility/useDialogLayer';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { useLayerSize } from '@/design-system/layout/layerRoom';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { usePictureRatio } from './usePictureRatio';
import { usePinch } from './usePinch';

const LARGEST = 6;
const PRESSED = 2;
/** For so long after another size the lists may still tell where they stood before it. */
const SETTLING: Ms = 200;

interface PictureViewerProps {
  readonly url: string;
  /** Until its own one is known. */
  readonly ratio: number;
  /** The place from which it was opened. */
  readonly place: { readonly width: number; readonly height: number };
  readonly onClose: () => void;
}

/** What was seen at `spot` stays there when the picture grows from `from` to `to` in a window of the length `room`. */
const keepInPlace = (scrolled: number, spot: number, room: number, from: number, to: number): number => {
  const getMargin = (length: number): number => Math.max(0, (room - length) / 2);
  const wanted = ((scrolled + spot - getMargin(from)) * to) / from + getMargin(to) - spot;
  return Math.min(Math.max(0, wanted), Math.max(0, to - room));
};

/** A picture over the whole window. A press shows it twice as large, two fingers as large as one likes. */
export const PictureViewer = ({ url, ratio: usualRatio, place, onClose }: PictureViewerProps) => {
  const t = useTranslate();
  const room = useLayerSize();
  const insets = useSafeAreaInsets();
  const ratio = usePictureRatio(url) ?? usualRatio;
  const layer = useRef<ViewInstance>(null);
  const across = useRef<ScrollViewInstance>(null);
  const down = useRef<ScrollViewInstance>(null);
  const scrolled = useRef({ x: 0, y: 0 });
  const changedAt = useRef(0);
  const [zoom, setZoom] = useState(1);
  useDialogLayer(layer, onClose);

  // The whole picture, unless that is smaller than it was: then as wide as the window.
  const whole = Math.min(room.width, room.height * ratio);
  const before = Math.min(place.width, place.height * ratio);
  const first = whole > before ? whole : room.width;
  const [width, height] = [first * zoom, (first * zoom) / ratio];

  const noteScroll = (place: { readonly x: number } | { readonly y: number }): void => {
    if (Date.now() - changedAt.current > SETTLING) Object.assign(scrolled.current, place);
  };
  /** `touched` is counted from the edge of the window. */
  const change = (wanted: number, touched?: { readonly x: number; readonly y: number }): void => {
    const spot = touched
      ? { x: touched.x - insets.left, y: touched.y - insets.top }
      : { x: room.width / 2, y: room.height / 2 };
    const next = Math.min(LARGEST, Math.max(1, wanted));
    const { x, y } = scrolled.current;
    scrolled.current = {
      x: keepInPlace(x, spot.x, room.width, width, first * next),
      y: keepInPlace(y, spot.y, room.height, height, (first * next) / ratio),
    };
    changedAt.current = Date.now();
    setZoom(next);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another size moves the picture.
  useLayoutEffect(() => {
    const { x, y } = scrolled.current;
    across.current?.scrollTo({ x, animated: false });
    down.current?.scrollTo({ y, animated: false });
  }, [zoom]);
  const pinch = usePinch(layer, ({ factor, ...spot }) => change(zoom * factor, spot));
  const press = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): void =>
    change(zoom > 1 ? 1 : PRESSED, pageX || pageY ? { x: pageX, y: pageY } : undefined);

  return (
    <View ref={layer} tabIndex={-1} role="dialog" aria-modal {...pinch} style={styles.viewer}>
      <ScrollView
        ref={across}
        horizontal
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => noteScroll({ x: nativeEvent.contentOffset.x })}
      >
        <ScrollView
          ref={down}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => noteScroll({ y: nativeEvent.contentOffset.y })}
          style={{ width: Math.max(room.width, width), height: room.height }}
          contentContainerStyle={styles.centred}
        >
          <Pressable role="button" onPress={press}>
            <CachedImage isContent url={url} resizeMode="contain" style={{ width, height }} />
          </Pressable>
        </ScrollView>
      </ScrollView>
      <Pressable role="button" aria-label={t('global-user:close')} onPress={onClose} style={styles.close}>
        <XIcon size={24} color="white" />
      </Pressable>
    </View>
  );
};

const styles = StyleSheet.create({
  viewer: {
    ...StyleSheet.absoluteFill,
    outlineStyle: 'solid',
    outlineWidth: 0,
    backgroundColor: 'rgba(0, 0, 0, 0.92)',
  },
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  // Seen on light pictures too.
  close: {
    position: 'absolute',
    top: 16,
    right: 16,
    padding: 12,
    borderRadius: Look.corner.round,
    backgroundColor: 'rgba(20, 24, 28, 0.7)',
  },
});
