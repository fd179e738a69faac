import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { joinPath } from '@/platform/files/joinPath';
import { WebFrame } from '@/platform/webFrame/WebFrame';
import { createScormApi } from './createScormApi';
import type { PackageFrameProps } from './packageTypes';
import { usePackageFolder } from './usePackageFolder.native';

/** A package runs from the phone, with or without a line. One that can't be brought there runs at the service. */
export const PackageFrame = ({
  lessonId,
  pageId,
  scormContent,
  tracking,
  title,
  onMessage,
  style,
}: PackageFrameProps) => {
  const { folder, hasFailed } = usePackageFolder({ url: scormContent.url, lessonId, chapterId: pageId });
  // The package reads where the learner was when it starts; what it reports meanwhile must not start it anew.
  const [api] = useState(() => createScormApi(tracking));

  if (folder) {
    return (
      <WebView
        source={{ uri: joinPath(folder, scormContent.indexName ?? 'index.html') }}
        // Packages frame films and pages of the web; other addresses (mail, phone) go to the system.
        originWhitelist={['file://*', 'https://*', 'http://*']}
        allowFileAccess
        // They read their own texts and settings as files.
        allowFileAccessFromFileURLs
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
        allowingReadAccessToURL={folder}
        injectedJavaScriptBeforeContentLoaded={api}
        accessibilityLabel={title}
        onMessage={({ nativeEvent }) => onMessage(JSON.parse(nativeEvent.data))}
        style={style}
      />
    );
  }
  if (hasFailed) {
    return (
      <WebFrame
        uri={scormContent.launchUrl ?? scormContent.url}
        title={title}
        greeting={JSON.stringify({ type: 'SCORM_STATE', tracking })}
        onMessage={onMessage}
        style={style}
      />
    );
  }
  return (
    <View style={[styles.waiting, style]}>
      <ActivityIndicator size="large" />
    </View>
  );
};

const styles = StyleSheet.create({ waiting: { justifyContent: 'center' } });
