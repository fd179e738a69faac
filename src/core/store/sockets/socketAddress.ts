let baseUrl: string | undefined;

/** Sets the event server's address. An empty one changes nothing. */
export const initSocket = (url: string | undefined): void => {
  if (url) baseUrl = url;
};

export const getSocketBaseUrl = (): string => {
  if (!baseUrl) throw new Error('The event server is asked for before its address is known.');
  return baseUrl;
};
