import type { BuildScreens } from '@/core/context/build/types';

/** Most organisations take the app's own screens. */
const noScreens: BuildScreens = {};

export default noScreens;
