import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { WebFrameProps } from './types';

const RIGHTS = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox allow-downloads';

/** A page of our own address that kept its origin could reach the session: it is treated as nobody's. */
const getRights = (uri: string, isTrusted: boolean): string =>
  !isTrusted && new URL(uri, window.location.href).origin === window.location.origin
    ? RIGHTS
    : `${RIGHTS} allow-same-origin`;

/** A page of the web inside the app. It gets no hold on the app around it. */
export const WebFrame = ({
  uri,
  title,
  onMessage,
  greeting,
  onLoad,
  isTrusted = false,
  style,
}: WebFrameProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const receive = useEffectEvent((event: MessageEvent) => {
    if (event.source === frame.current?.contentWindow) onMessage?.(event.data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
  return (
    <iframe
      ref={frame}
      src={uri}
      title={title}
      sandbox={getRights(uri, isTrusted)}
      allow="autoplay; encrypted-media; fullscreen"
      onLoad={() => {
        if (greeting) frame.current?.contentWindow?.postMessage(greeting, '*');
        onLoad?.();
      }}
      style={{ border: 0, ...(StyleSheet.flatten(style) as CSSProperties) }}
    />
  );
};
