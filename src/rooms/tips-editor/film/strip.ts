/*
 * Film time in milliseconds and strip width convert into each other here at one fixed scale, 60
 * wide per second.
 */
import type { Ms } from '@/core/model/records/common';
import { Look } from '@/design-system/tokens/look';

/** Between two lines of the ruler; the marker moves by it. */
export const TICK: Ms = 200;
export const SECOND: Ms = 1000;
export const SECOND_WIDTH = 60;

export const MARKER_COLOR = Look.color.danger;

export const toWidth = (time: Ms): number => (time * SECOND_WIDTH) / SECOND;
export const toTime = (width: number): Ms => (width * SECOND) / SECOND_WIDTH;

/**
 * Rounds to the nearest multiple: with a step of 1000, 1499 gives 1000 and 1500 gives 2000.
 */
export const toStep = (time: Ms, step: Ms): Ms => Math.round(time / step) * step;

export const clamp = (value: number, lowest: number, highest: number): number =>
  Math.max(lowest, Math.min(value, highest));

export type Range = readonly [start: Ms, end: Ms];
