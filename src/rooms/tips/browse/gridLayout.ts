const LEAST_MARGIN = 8;
const LARGEST_MARGIN = 16;

/** How cards of one width share a line: the room between them, and what is left at both sides. */
export const getGridLayout = (width: number, cardWidth: number) => {
  const columns = Math.max(1, Math.floor(width / (cardWidth + LEAST_MARGIN)));
  const margin = Math.min(Math.max(0, Math.floor((width - columns * cardWidth) / columns)), LARGEST_MARGIN);
  return { columns, margin, side: Math.max(0, (width - columns * (cardWidth + margin)) / 2) };
};
