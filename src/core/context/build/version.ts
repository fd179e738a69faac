/** The same as in package.json, which would bring its whole list of packages into the first download. */
export const version = '12.39.3';
