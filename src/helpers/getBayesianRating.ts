/** Pulls the rating of a little rated item towards the average, so that one vote does not make a winner. */
export const getBayesianRating = ({
  averageNumberOfRatings,
  averageRatings,
  itemRating,
  itemNbrOfRatings,
}: {
  readonly averageNumberOfRatings: number;
  readonly averageRatings: number;
  readonly itemRating: number;
  readonly itemNbrOfRatings: number;
}): number =>
  (averageNumberOfRatings * averageRatings + itemNbrOfRatings * itemRating) /
  (averageNumberOfRatings + itemNbrOfRatings);
