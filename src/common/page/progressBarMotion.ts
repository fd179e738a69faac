export type Course = readonly (readonly [progress: number, value: number])[];

export interface ProgressBarsProps {
  readonly color: string;
  /** Length of one cycle in ms. */
  readonly duration?: number;
}

export interface BarMotion {
  /** How far the bar has moved, in widths of the track. */
  readonly distance: Course;
  readonly scale: Course;
}

/** The first bar sweeps across and grows on its way, the second follows before it is gone. */
export const BAR_MOTIONS: readonly BarMotion[] = [
  {
    distance: [
      [0, 0],
      [0.15, 0],
      [0.5, 0.59],
      [0.8, 2],
    ],
    scale: [
      [0, 0.07],
      [0.2, 0.07],
      [0.6, 0.7],
      [0.8, 0.07],
    ],
  },
  {
    distance: [
      [0, 0],
      [0.6, 0],
      [0.675, 0.38],
      [0.78, 0.84],
      [1, 1.6],
    ],
    scale: [
      [0, 0.08],
      [0.6, 0.08],
      [0.69, 0.45],
      [0.82, 0.72],
      [1, 0.08],
    ],
  },
];
