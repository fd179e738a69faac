/** A keyboard on the glass would cover a field between other things: one writes on a page made for it. */
export const useIsWrittenInPlace = (): boolean => false;
