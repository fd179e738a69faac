/** Phones' lists hold the place by themselves (`maintainVisibleContentPosition`). */
export const KeptPlace = (_props: { readonly list: object; readonly rows: unknown }) => null;
