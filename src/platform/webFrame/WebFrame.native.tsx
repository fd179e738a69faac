import { type RefObject, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { WebView } from 'react-native-webview';
import { isWebPage } from './isWebPage';
import type { WebFrameProps } from './types';
import { useLastWords } from './useLastWords.native';

/** Pages say what they like: what is no record is a text. */
export const parseMessage = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

/** Players talk to the page around them only, so one is put around them. */
const wrap = (uri: string, greeting: readonly string[]): string => `<!doctype html>
<meta name="viewport" content="width=device-width">
<style>body{margin:0;background:#000}iframe{position:fixed;width:100%;height:100%;border:0}</style>
<iframe allow="autoplay; encrypted-media; fullscreen"></iframe>
<script>
const frame = document.querySelector('iframe');
frame.onload = () => {
  for (const words of ${JSON.stringify(greeting)}) frame.contentWindow.postMessage(words, '*');
};
addEventListener('message', ({ source, data }) => {
  if (source === frame.contentWindow)
    ReactNativeWebView.postMessage(typeof data === 'string' ? data : JSON.stringify(data));
  else if (source === window) frame.contentWindow.postMessage(data, '*');
});
frame.src = ${JSON.stringify(uri).replaceAll('<', '\\u003c')};
</script>`;

/** Apart, because only courses are sure to lie in a screen: followed links are shown in a layer above all of them. */
const CourseEnd = ({ view }: { readonly view: RefObject<WebView | null> }) => {
  useLastWords(view, true);
  return null;
};

/** A page of the web inside the app. */
export const WebFrame = ({
  ref,
  uri,
  title,
  onMessage,
  greeting,
  onLoad,
  onFail,
  onGone,
  isPrivate,
  isCourse,
  userAgent,
  style,
}: WebFrameProps) => {
  const view = useRef<WebView>(null);
  const [nbGone, setNbGone] = useState(0);
  const startAnew = (): void => {
    if (onGone) onGone();
    else setNbGone(nbGone + 1);
  };
  useImperativeHandle(ref, () => ({
    say: (words) =>
      view.current?.injectJavaScript(`window.postMessage(${JSON.stringify(words)}, '*'); true;`),
  }));
  return isWebPage(uri) ? (
    <>
      {isCourse && <CourseEnd view={view} />}
      <WebView
        key={nbGone}
        ref={view}
        incognito={isPrivate}
        source={greeting ? { html: wrap(uri, [greeting].flat()), baseUrl: new URL(uri).origin } : { uri }}
        userAgent={userAgent}
        accessibilityLabel={title}
        javaScriptEnabled
        domStorageEnabled
        allowFileAccess={false}
        startInLoadingState
        androidLayerType="hardware"
        allowsInlineMediaPlayback
        allowsFullscreenVideo
        onLoad={onLoad}
        onError={onFail}
        // Else the library's own words are shown, in English.
        renderError={onFail && (() => <View />)}
        onContentProcessDidTerminate={startAnew}
        onRenderProcessGone={startAnew}
        onMessage={({ nativeEvent }) => onMessage?.(parseMessage(nativeEvent.data))}
        style={style}
      />
    </>
  ) : null;
};
