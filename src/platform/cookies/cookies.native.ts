/** A phone app has no page that could hold cookies. */
export const getCookie = (_name: string): string | undefined => undefined;

export const setCookie = (_name: string, _value: string, _lifetimeMs?: number): void => {};

export const deleteCookie = (_name: string): void => {};
