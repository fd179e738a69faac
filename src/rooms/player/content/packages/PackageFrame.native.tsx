import { useRef } from 'react';
import { WebView } from 'react-native-webview';
import { COURSE_PAGE } from '@/core/offline/coursePageName';
import { joinPath } from '@/platform/files/joinPath';
import { useLastWords } from '@/platform/webFrame/useLastWords.native';
import { parseMessage } from '@/platform/webFrame/WebFrame.native';
import { PackageOnItsWay } from './PackageOnItsWay';
import type { PackageFrameProps } from './packageTypes';
import { ServicePackageFrame } from './ServicePackageFrame';
import { usePackageFolder } from './usePackageFolder.native';

/** A package runs from the phone, with or without a line. One that can't be brought there runs at the service. */
export const PackageFrame = (props: PackageFrameProps) => {
  const { lessonId, scormContent, start, title, userAgent, onMessage, onGone, style } = props;
  const { course, isAtService, obstacle, retry } = usePackageFolder(scormContent, lessonId);
  const view = useRef<WebView>(null);
  useLastWords(view, course !== undefined);

  if (course) {
    const { folder, manifest, indexName } = course;
    const part = indexName ? `?part=${encodeURIComponent(indexName)}` : '';
    return (
      <WebView
        ref={view}
        source={{ uri: `${joinPath(folder, COURSE_PAGE)}${part}` }}
        userAgent={userAgent}
        // Packages frame films and pages of the web; other addresses (mail, phone) go to the system.
        originWhitelist={['file://*', 'https://*', 'http://*']}
        allowFileAccess
        // They read their own texts and settings as files.
        allowFileAccessFromFileURLs
        allowsInlineMediaPlayback
        allowsFullscreenVideo
        mediaPlaybackRequiresUserAction={false}
        allowingReadAccessToURL={folder}
        injectedJavaScriptBeforeContentLoaded={`window.courseState = ${JSON.stringify({ ...start, manifest })}; true;`}
        accessibilityLabel={title}
        onMessage={({ nativeEvent }) => onMessage(parseMessage(nativeEvent.data))}
        onContentProcessDidTerminate={onGone}
        onRenderProcessGone={onGone}
        style={style}
      />
    );
  }
  if (isAtService) return <ServicePackageFrame {...props} />;
  return <PackageOnItsWay obstacle={obstacle} onRetry={retry} style={style} />;
};
