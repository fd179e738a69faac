import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { VideoPictureProps } from './types';
import type { VideoPlayer } from './videoPlayer.web';

/** An element that is taken out and put in elsewhere within one moment plays on. */
export const VideoPicture = ({
  player: { element },
  fit = 'contain',
  poster,
  accessibilityLabel,
  style,
}: VideoPictureProps<VideoPlayer>) => {
  const frame = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    frame.current?.append(element);
  }, [element]);
  useLayoutEffect(() => {
    Object.assign(element.style, { display: 'block', width: '100%', height: '100%', objectFit: fit });
    if (poster) element.poster = poster;
    if (accessibilityLabel) element.setAttribute('aria-label', accessibilityLabel);
  }, [element, fit, poster, accessibilityLabel]);
  return <div ref={frame} style={StyleSheet.flatten(style) as CSSProperties} />;
};
