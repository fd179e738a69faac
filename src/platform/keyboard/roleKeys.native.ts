/** Phones know what their controls do. */
export const handleRoleKeys = (): void => {};
