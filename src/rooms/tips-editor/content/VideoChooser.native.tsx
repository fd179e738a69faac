import type { VideoChooserProps } from './videoChooserTypes';

/** Phones record a film, or take one from their library, in the step before. */
export const VideoChooser = (_props: VideoChooserProps) => null;
