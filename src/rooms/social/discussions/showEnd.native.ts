import type { ViewInstance } from 'react-native';

/** On phones one writes on a page of its own. */
export const showEnd = (_view: ViewInstance | null): void => {};
