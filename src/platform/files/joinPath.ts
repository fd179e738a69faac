/** Joins the parts of a path with exactly one separator between them. */
export const joinPath = (first: string, ...rest: readonly string[]): string =>
  rest.reduce((path, part) => `${path.replace(/\/+$/, '')}/${part.replace(/^\/+/, '')}`, first);
