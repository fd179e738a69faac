import { captureException } from '@/platform/crashReporting/crashReporting';

/** A damaged text counts as absent: it must cost its own value, never the others read with it. */
export const parseStoredText = (key: string, text: unknown): unknown => {
  if (typeof text !== 'string') return undefined;
  try {
    return JSON.parse(text);
  } catch (error) {
    captureException(error, { damagedKey: key });
    return undefined;
  }
};
