/** Free space at the end of a list, over which the button that creates a tip stands. */
export const ROOM_FOR_BUTTON = 88;
