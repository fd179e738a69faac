interface KeyPress {
  readonly nativeEvent: { readonly key: string };
  readonly ctrlKey?: boolean;
  readonly metaKey?: boolean;
  readonly preventDefault?: () => void;
}

/** Keeps every character but digits out of a field. Named keys pass, and so do the shortcuts to copy and paste. */
export const refuseOtherThanDigits = (event: KeyPress): void => {
  const { key } = event.nativeEvent;
  const isCharacter = [...key].length === 1 && !event.ctrlKey && !event.metaKey;
  if (isCharacter && !/[0-9]/.test(key)) event.preventDefault?.();
};

export const keepDigits = (text: string): string => text.replace(/[^0-9]/g, '');
