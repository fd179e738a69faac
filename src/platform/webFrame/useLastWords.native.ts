import { useNavigation, usePreventRemove } from '@react-navigation/native';
import type { RefObject } from 'react';
import type { WebView } from 'react-native-webview';
import { END_OF_COURSE } from './endOfCourse';

/** A web view ends with its screen, and what its page says while it closes would be lost. */
const LAST_WORDS = 250;
const CLOSE = `window.postMessage(${JSON.stringify(END_OF_COURSE)}, '*'); true;`;

/** Many courses tell where the learner was only when they are closed: the screen stays until they have. */
export const useLastWords = (view: RefObject<WebView | null>, isCourse: boolean): void => {
  const navigation = useNavigation();
  usePreventRemove(isCourse, ({ data }) => {
    view.current?.injectJavaScript(CLOSE);
    // The same action is let through the second time.
    setTimeout(() => navigation.dispatch(data.action), LAST_WORDS);
  });
};
