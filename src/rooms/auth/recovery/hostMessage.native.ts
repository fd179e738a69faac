/** On phones no other page holds this one. */
export const tellHost = (_login: string, _webAppUrls: readonly string[]): void => {};
