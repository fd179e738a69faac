/** Without an address of its own the browser build asks the server that it came from. */
export const getServiceOrigin = (): string => window.location.origin;
