/** For the rare table that lists both builds. Whole differences are files of their own, not conditions. */
export const isBrowserBuild: boolean = true;
