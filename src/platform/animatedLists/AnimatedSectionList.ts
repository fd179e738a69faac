import { lazy } from 'react';
import { insist } from '@/helpers/insist';

/** See the bundler's settings: lists whose own properties move come when one is drawn. */
export default lazy(() =>
  insist(
    () => import('react-native-web/dist/vendor/react-native/Animated/components/AnimatedSectionList.js'),
  ),
);
