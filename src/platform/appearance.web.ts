/** Pages say in their styles that they are light. */
export const keepLight = (): void => {};
