/*
 * Holds the palettes and puts them into drawings. A drawing names its colours in braces;
 * `getGround` gives the palette for a name, and `paint` replaces each name by its value, so one
 * drawing serves all grounds.
 */
import type { Colour, Drawing } from './shapes';

type Ground = Readonly<Record<Colour | 'back' | 'hill', string>>;

const GROUNDS = {
  blue: {
    back: '#e4eef9',
    hill: '#cbdff3',
    dark: '#1d4e89',
    main: '#4b86c8',
    light: '#a6c9ea',
    accent: '#ffb74a',
  },
  red: {
    back: '#fdece5',
    hill: '#fad7ca',
    dark: '#8f3018',
    main: '#e2694a',
    light: '#f7bca9',
    accent: '#ffc457',
  },
  green: {
    back: '#e5f4ea',
    hill: '#cbe7d5',
    dark: '#20603a',
    main: '#4da06c',
    light: '#a5d5b7',
    accent: '#ffc04d',
  },
  yellow: {
    back: '#fdf4da',
    hill: '#fae5ae',
    dark: '#6f4b00',
    main: '#e0992a',
    light: '#f6d488',
    accent: '#e2694a',
  },
  purple: {
    back: '#f0eafa',
    hill: '#dfd3f3',
    dark: '#492e84',
    main: '#8664c4',
    light: '#c7b3e9',
    accent: '#ffb74a',
  },
  grey: {
    back: '#eef0f3',
    hill: '#dde1e7',
    dark: '#6b7280',
    main: '#9aa3af',
    light: '#cbd1d9',
    accent: '#b6bdc7',
  },
  teal: {
    back: '#e0f3f3',
    hill: '#c2e5e7',
    dark: '#0c5661',
    main: '#3a97a1',
    light: '#9bd1d5',
    accent: '#ffb74a',
  },
} as const;

/**
 * The same on all grounds.
 */
const COMMON = { white: '#ffffff', skin: '#eebd98' };

/**
 * Portraits pick from this list by position, so a new or moved ground changes the colours of
 * existing faces.
 */
export const groundNames = Object.keys(GROUNDS) as readonly (keyof typeof GROUNDS)[];

/**
 * An unknown name gets the blue ground, so callers need not check what an address asks for.
 */
export const getGround = (name: string): Ground => ({
  ...COMMON,
  ...(Object.hasOwn(GROUNDS, name) ? GROUNDS[name as keyof typeof GROUNDS] : GROUNDS.blue),
});

/**
 * On blue, `fill="{main}"` becomes `fill="#4b86c8"`.
 */
export const paint = (drawing: Drawing, ground: Ground): string =>
  drawing.replace(/\{(\w+)\}/g, (_, colour: keyof Ground) => ground[colour]);
