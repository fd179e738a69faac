/** A browser keeps no media for later. */
export const MediaLoader = () => null;
