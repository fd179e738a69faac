/** A browser looks after its own storage. */
export const OfflineCards = () => null;
