import { lazy } from 'react';

/** See the bundler's settings: lists whose own properties move come when one is drawn. */
export default lazy(
  () => import('react-native-web/dist/vendor/react-native/Animated/components/AnimatedSectionList'),
);
