/** The box in which the pictograms of the sign-in pages are drawn. */
export const pictogramDefaultSize = { width: 95, height: 95, maxHeight: '100%' } as const;
