/** Views keep the focus wherever they are moved. */
export const keepFocus = (): (() => void) => () => {};
