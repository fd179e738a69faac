/** Type of the action that reports a request's answer. */
export const resolve = (type: string): string => `${type}_RESOLVED`;

/** Type of the action that reports a request's failure. */
export const reject = (type: string): string => `${type}_REJECTED`;

/** The whole refresh alone reports its failure with this shorter ending. */
export const rejectGlobalLoading = (type: string): string => `${type}_REJECT`;
