/** Type of the action that reports a request's answer. */
export const resolve = (type: string): string => `${type}_RESOLVED`;

/** Type of the action that reports a request's failure. */
export const reject = (type: string): string => `${type}_REJECTED`;

/** Does the action report what the service said, or that it said nothing? */
export const isReport = (type: string): boolean => /_(RESOLVED|REJECTED)$/.test(type);

/** The whole refresh alone reports its failure with this shorter ending. */
export const rejectGlobalLoading = (type: string): string => `${type}_REJECT`;
