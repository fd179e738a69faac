/**
 * Types each module under this path as a component by default export. The import stays inside the
 * block, since at the top level it would turn the declaration into an augmentation.
 */
declare module 'react-native-web/dist/vendor/react-native/Animated/components/*' {
  import type { ComponentType } from 'react';

  const List: ComponentType;
  export default List;
}
