/** On phones no other page holds this one. */
export const tellHost: (login: string) => void = () => {};
