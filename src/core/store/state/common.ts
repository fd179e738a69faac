/** State of a slice's last request. */
export type LoadingStatus = 'loading' | 'loading-success' | 'loading-error' | null;
