import { Platform, type ViewInstance, type ViewProps } from 'react-native';

/** Gives the keyboard focus back to a field whose list is closing. Phones have none to lose. */
export const returnFocus = (field: ViewInstance | null): void => {
  if (Platform.OS === 'web') field?.focus();
};

/** Moves the keyboard focus by so many rows, from outside the list to its first one. */
export const moveFocusInList = (list: ViewInstance | null, steps: number): void => {
  if (Platform.OS !== 'web' || !list) return;
  const rows = [
    ...(list as unknown as HTMLElement).querySelectorAll<HTMLElement>('[role="button"][tabindex="0"]'),
  ];
  const current = rows.indexOf(document.activeElement as HTMLElement);
  const next = current < 0 ? 0 : Math.min(Math.max(current + steps, 0), rows.length - 1);
  rows[next]?.focus();
};

/** In the browser: arrow keys walk through the rows, and a press on one leaves the focus in the search field. */
export const getListFocusProps = (getList: () => ViewInstance | null): ViewProps =>
  Platform.OS === 'web'
    ? ({
        onMouseDown: (event: MouseEvent) => event.preventDefault(),
        onKeyDown: (event: KeyboardEvent) => {
          if (event.key !== 'ArrowDown' && event.key !== 'ArrowUp') return;
          event.preventDefault();
          moveFocusInList(getList(), event.key === 'ArrowDown' ? 1 : -1);
        },
      } as object)
    : {};

/** Moves the keyboard focus into a list that has opened, and gives a function that returns it to where it was. */
export const enterList = (list: ViewInstance | null): (() => void) | undefined => {
  if (Platform.OS !== 'web') return undefined;
  const before = document.activeElement;
  moveFocusInList(list, 0);
  return () => (before as HTMLElement | null)?.focus?.();
};
