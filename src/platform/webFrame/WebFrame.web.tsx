import {
  type CSSProperties,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react';
import { StyleSheet } from 'react-native';
import { isLineLost } from '@/platform/network/line.web';
import { END_OF_COURSE } from './endOfCourse';
import { isWebPage } from './isWebPage';
import { LastWords } from './LastWords';
import type { WebFrameProps } from './types';

const RIGHTS = 'allow-scripts allow-forms allow-popups allow-downloads';
/** How long a page that was taken away may go on speaking. */
const LAST_WORDS = 3000;

const getOrigin = (uri: string): string => new URL(uri, window.location.href).origin;

/**
 * A page of our own address that kept its origin could reach the session: it is treated as nobody's, and so is every
 * window that it opens.
 */
const getRights = (uri: string, isTrusted: boolean, isCourse: boolean): string => {
  const isOwnAddress = getOrigin(uri) === window.location.origin;
  const origin = isTrusted || !isOwnAddress ? ' allow-same-origin allow-popups-to-escape-sandbox' : '';
  return `${RIGHTS}${origin}${isCourse ? ' allow-modals' : ''}`;
};

const canMoveFrames = 'moveBefore' in Element.prototype;

/**
 * A course that is closed may have to tell where the learner was. So its frame moves out of the page that goes, is told
 * that it ends, and stays for a moment. In browsers that can't move a frame alive it is the page that stays.
 */
const closeLater = (frame: HTMLIFrameElement): void => {
  if (!canMoveFrames) return;
  frame.hidden = true;
  frame.inert = true;
  document.body.moveBefore(frame, null);
  frame.contentWindow?.postMessage(END_OF_COURSE, '*');
  setTimeout(() => frame.remove(), LAST_WORDS);
};

/** A page of the web inside the app. It gets no hold on the app around it. */
export const WebFrame = ({
  ref,
  uri,
  title,
  onMessage,
  greeting,
  onLoad,
  onFail,
  isTrusted = false,
  isCourse = false,
  style,
}: WebFrameProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const closing = useRef<Window>(null);
  const isOpen = isWebPage(uri, window.location.href);
  const receive = useEffectEvent((event: MessageEvent) => {
    const page = frame.current?.contentWindow ?? closing.current;
    // A page that is gone has no window any more, but still its origin.
    const isGonePage = !frame.current && event.source === null && event.origin === getOrigin(uri);
    if ((page && event.source === page) || isGonePage) onMessage?.(event.data);
  });
  useLayoutEffect(() => {
    const { current } = frame;
    return () => {
      if (!isCourse || !current) return;
      closing.current = current.contentWindow;
      closeLater(current);
    };
  }, [isCourse]);
  useEffect(() => {
    if (!isOpen) return undefined;
    const listener = (event: MessageEvent) => receive(event);
    const stop = () => window.removeEventListener('message', listener);
    window.addEventListener('message', listener);
    return () => {
      if (isCourse) setTimeout(stop, LAST_WORDS);
      else stop();
    };
  }, [isOpen, isCourse]);
  useImperativeHandle(ref, () => ({
    say: (words) => frame.current?.contentWindow?.postMessage(words, '*'),
  }));
  const fail = useEffectEvent(() => onFail?.());
  useEffect(() => {
    let isGone = false;
    isLineLost().then((isLost) => {
      if (isLost && !isGone) fail();
    });
    return () => {
      isGone = true;
    };
  }, []);
  return isOpen ? (
    <div style={{ display: 'flex', ...(StyleSheet.flatten(style) as CSSProperties) }}>
      {isCourse && !canMoveFrames && <LastWords frame={frame} />}
      <iframe
        ref={frame}
        src={uri}
        title={title}
        sandbox={getRights(uri, isTrusted, isCourse)}
        allow="autoplay; encrypted-media; fullscreen"
        onLoad={() => {
          for (const words of [greeting ?? []].flat()) frame.current?.contentWindow?.postMessage(words, '*');
          onLoad?.();
        }}
        style={{ flex: 1, width: '100%', border: 0 }}
      />
    </div>
  ) : null;
};
