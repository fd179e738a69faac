import { fileChanges } from './fileChanges';

// A course reads its folder for as long as it runs. Whatever the table says by then, the folder stays until it is left.

const shown = new Map<string, number>();

export const isShown = (address: string): boolean => shown.has(address);

/** Gives the function that says that the course was left. */
export const showCourse = (address: string): (() => void) => {
  shown.set(address, (shown.get(address) ?? 0) + 1);
  return () => {
    const left = (shown.get(address) ?? 1) - 1;
    if (left) {
      shown.set(address, left);
      return;
    }
    shown.delete(address);
    fileChanges.next([address]);
  };
};
