/** Phones have no Tab key to walk through a header with. */
export const SkipLink = () => null;
