const LEAST_MARGIN = 8;
const LARGEST_MARGIN = 16;

/**
 * How cards share a line: how many, how wide, the room between them, and what is left at both sides. They grow until
 * the outer ones stand where the page's other texts begin and end.
 */
export const getGridLayout = (width: number, leastCardWidth: number) => {
  const columns = Math.max(1, Math.floor(width / (leastCardWidth + LEAST_MARGIN)));
  const filling = Math.floor((width - (columns + 1) * LARGEST_MARGIN) / columns);
  const cardWidth = Math.max(leastCardWidth, filling);
  const margin = Math.min(Math.max(0, Math.floor((width - columns * cardWidth) / columns)), LARGEST_MARGIN);
  return { columns, cardWidth, margin, side: Math.max(0, (width - columns * (cardWidth + margin)) / 2) };
};
