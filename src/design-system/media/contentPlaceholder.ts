import type { ImageSourcePropType } from 'react-native';

/** Stands for a lesson or a track that has no picture. */
export const contentPlaceholder: ImageSourcePropType = require('./contentPlaceholder.png');
