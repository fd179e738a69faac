import type { StyleProp, ViewStyle } from 'react-native';
import { translate } from '@/i18n/translator';

export type ToastType = 'neutral' | 'info' | 'success' | 'warning' | 'error';

export type ToastPosition = 'top' | 'center' | 'bottom';
type ToastAlignment = 'start' | 'center' | 'end';

export interface ToastOptions {
  readonly type: ToastType;
  readonly title?: string;
  readonly text?: string;
  readonly hasAction?: boolean;
  readonly actionLabel?: string;
  readonly onPress?: () => void;
  /** Runs when the user closes the toast, not when its time is over. */
  readonly onClose?: () => void;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly duration?: number;
  readonly position?: ToastPosition;
  readonly alignment?: ToastAlignment;
}

export interface ShownToast extends ToastOptions {
  readonly id: number;
}

type Listener = () => void;

let toasts: readonly ShownToast[] = [];
let lastId = 0;
const listeners = new Set<Listener>();

const change = (next: readonly ShownToast[]): void => {
  toasts = next;
  for (const listener of listeners) listener();
};

export const subscribeToToasts = (listener: Listener): (() => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

export const getToasts = (): readonly ShownToast[] => toasts;

export const removeToast = (id: number): void => change(toasts.filter((toast) => toast.id !== id));

const isSame = (one: ToastOptions, other: ToastOptions): boolean =>
  one.type === other.type && one.title === other.title && one.text === other.text;

/**
 * From anywhere: a screen, a thunk, the end of a request. Requests that fail together say so once. Gives the toast's id, by
 * which it can be removed.
 */
export const showToast = (options: ToastOptions): number => {
  lastId += 1;
  change([...toasts.filter((toast) => !isSame(toast, options)), { ...options, id: lastId }]);
  return lastId;
};

const TYPES: readonly unknown[] = ['neutral', 'info', 'success', 'warning', 'error'] satisfies ToastType[];

/**
 * The caller's options over the shortcut's own. Failures are often handed on as they came: what such a record calls
 * its type or its text may be anything.
 */
const showPreset = (preset: ToastOptions, options: Partial<ToastOptions> = {}): void => {
  const { type, title, text, ...others } = options;
  showToast({
    ...preset,
    ...others,
    ...(TYPES.includes(type) && { type }),
    ...(typeof title === 'string' && { title }),
    ...(typeof text === 'string' && { text }),
  });
};

type Shortcut = (options?: Partial<ToastOptions>) => void;

export const defaultErrorToast: Shortcut = (options) =>
  showPreset({ type: 'error', text: translate('design-system:toast.error') }, options);
export const defaultSuccessToast: Shortcut = (options) =>
  showPreset({ type: 'success', text: translate('design-system:toast.success') }, options);
export const defaultWarningToast: Shortcut = (options) => showPreset({ type: 'warning' }, options);
export const defaultInfoToast: Shortcut = (options) => showPreset({ type: 'info' }, options);
export const defaultNeutralToast: Shortcut = (options) => showPreset({ type: 'neutral' }, options);
