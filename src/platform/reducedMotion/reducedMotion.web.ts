const query = typeof matchMedia === 'function' ? matchMedia('(prefers-reduced-motion: reduce)') : undefined;

/** Whether the user has asked the device for less motion. */
export const isMotionReduced = (): boolean => query?.matches ?? false;
