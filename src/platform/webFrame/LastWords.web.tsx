import { useNavigation, usePreventRemove } from '@react-navigation/native';
import type { RefObject } from 'react';
import { END_OF_COURSE } from './endOfCourse';

const PAUSE = 250;

/** Holds the page back for the moment in which a course tells where the learner was. */
export const LastWords = ({ frame }: { readonly frame: RefObject<HTMLIFrameElement | null> }) => {
  const navigation = useNavigation();
  usePreventRemove(true, ({ data }) => {
    frame.current?.contentWindow?.postMessage(END_OF_COURSE, '*');
    // The same action is let through the second time.
    setTimeout(() => navigation.dispatch(data.action), PAUSE);
  });
  return null;
};
