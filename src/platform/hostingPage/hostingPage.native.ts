/** No page hosts a phone app. */
export const postToHostingPage = (_message: unknown): void => {};

export const closeHostedPage = (): void => {};
