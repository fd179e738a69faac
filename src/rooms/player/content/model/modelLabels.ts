import type { ContentPage } from '@/core/model/records/lessons';

type AuthoredLabels = NonNullable<ContentPage['model3dConfig']>['labels'];
export type PointInSpace = NonNullable<NonNullable<AuthoredLabels>[number]['position']>;

export interface ModelLabel {
  readonly text: string;
  readonly position: PointInSpace;
  /** Where the surface looks at that point. */
  readonly normal?: PointInSpace;
}

/** The names that have a place on the model. */
export const getModelLabels = (labels: AuthoredLabels = []): readonly ModelLabel[] =>
  labels.flatMap(({ text, position, normal }) => (text && position ? [{ text, position, normal }] : []));
