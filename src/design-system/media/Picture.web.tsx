import type { CSSProperties } from 'react';
import { StyleSheet } from 'react-native';
import { useFileAddress } from '@/platform/ownFiles/ownFiles';
import type { PictureProps } from './pictureTypes';

const frame: CSSProperties = { display: 'block', userSelect: 'none', pointerEvents: 'none' };

/** The browser's own image: it loads what comes into view, and decodes it beside the page. */
export const Picture = ({ uri, resizeMode = 'cover', style, onLoad, onError, label = '' }: PictureProps) => (
  <img
    src={useFileAddress(uri)}
    alt={label}
    loading="lazy"
    decoding="async"
    draggable={false}
    onLoad={onLoad}
    onError={onError}
    style={{ ...frame, ...(StyleSheet.flatten(style) as CSSProperties), objectFit: resizeMode }}
  />
);
