/*
 * Holds the appearance of the overlay layouts as data: animations, place on the film, ground, ink,
 * text size and greatest length. The record type demands an entry for each layout name, so a new
 * name without a look fails the type check. Colours of the design are not known here, which is why
 * box and ink are functions that receive them when an overlay is drawn. Entries spread a shared
 * base first, and keys written later replace its values.
 */
import type { ViewStyle } from 'react-native';
import type { AnimationName } from '@/common/page/animatable';
import type { InsertLayout, OverlayLayout } from '@/core/model/records/tips';
import { Look } from '@/design-system/tokens/look';

export interface OverlayColors {
  readonly mainColor?: string;
  readonly mainColorText?: string;
}

export interface OverlayLook {
  readonly entry: AnimationName;
  readonly exit: AnimationName;
  /** Where it lies on the film. */
  readonly frame: ViewStyle;
  /** What the text stands on. */
  readonly box?: (colors: OverlayColors) => ViewStyle;
  readonly fontSize: number;
  readonly lineHeight: number;
  /**
   * May give undefined when the design lacks the colour; the text then has no colour set by its
   * look.
   */
  readonly getInk: (colors: OverlayColors) => string | undefined;
  /**
   * Limits what can be typed into the field; a text that is merely shown is not cut.
   */
  readonly maxLength: number;
}

const fill: ViewStyle = { top: 0, bottom: 0, start: 0, end: 0 };
/**
 * Goes with a box whose ground is mainColor. The ink and the ground of a look have to be changed
 * together, or the text may become unreadable.
 */
const onMainColor = ({ mainColorText }: OverlayColors) => mainColorText;
/**
 * The reverse pair: these boxes have mainColorText as their ground.
 */
const inMainColor = ({ mainColor }: OverlayColors) => mainColor;

/**
 * Has no animations, since captions enter from different sides. Its lineHeight can be replaced
 * after the spread, as 'box-with-bars' does with 23.
 */
const caption = { ...Look.type.title, maxLength: 200 };
/**
 * Cards share a plain fade, and their frames all start from fill.
 */
const card = { entry: 'fadeIn', exit: 'fadeOut', ...Look.type.headline, maxLength: 220 } as const;

const band = ({ mainColor }: OverlayColors): ViewStyle => ({
  width: '100%',
  paddingVertical: '4%',
  paddingHorizontal: 16,
  backgroundColor: mainColor,
});

/** Captions over the moving picture, and cards that cover it while it stands still. */
export const OVERLAY_LOOKS: Readonly<Record<OverlayLayout | InsertLayout, OverlayLook>> = {
  'simple-top': {
    ...caption,
    entry: 'fadeInDown',
    exit: 'fadeOutUp',
    frame: { top: 0, start: 0, end: 0 },
    box: band,
    getInk: onMainColor,
  },
  'simple-bottom': {
    ...caption,
    entry: 'fadeInUp',
    exit: 'fadeOutDown',
    frame: { bottom: 0, start: 0, end: 0 },
    box: band,
    getInk: onMainColor,
  },
  'left-with-box': {
    ...caption,
    entry: 'fadeInLeft',
    exit: 'fadeOutLeft',
    frame: { ...fill, alignItems: 'flex-start', justifyContent: 'center' },
    // Reaches from 10% to 65% of the width. The renderer paints the first 50% in the same colour,
    // so the box merges with that half and stands out by 15%.
    box: ({ mainColor }) => ({ width: '55%', marginStart: '10%', padding: 24, backgroundColor: mainColor }),
    ...Look.type.title,
    getInk: onMainColor,
  },
  'gradient-bottom': {
    ...card,
    frame: { ...fill, justifyContent: 'flex-end', paddingHorizontal: '4%', paddingBottom: '6%' },
    ...Look.type.headline,
    getInk: () => 'white',
  },
  'box-with-bars': {
    ...caption,
    entry: 'fadeInUp',
    exit: 'fadeOutDown',
    frame: {
      bottom: 0,
      start: 0,
      end: 0,
      alignItems: 'center',
      paddingHorizontal: '4%',
      paddingBottom: '8%',
    },
    box: ({ mainColorText }) => ({ minWidth: '95%', padding: 20, backgroundColor: mainColorText }),
    lineHeight: 23,
    getInk: inMainColor,
  },
  'surrounded-text': {
    ...caption,
    entry: 'fadeIn',
    exit: 'fadeOut',
    frame: { bottom: 0, start: 0, end: 0, paddingHorizontal: '4%', paddingBottom: '6%' },
    lineHeight: 21,
    getInk: () => Look.color.text,
  },
  'full-shadow': {
    ...card,
    frame: { ...fill, justifyContent: 'center', padding: '8%', backgroundColor: 'rgba(0, 0, 0, 0.65)' },
    getInk: () => 'white',
  },
  'white-transparent-box': {
    ...card,
    frame: { ...fill, padding: '4.5%' },
    // Takes no colour from the design, so it looks the same in every one. With flex it fills what
    // the padding of the frame leaves.
    box: () => ({
      flex: 1,
      justifyContent: 'center',
      padding: '3.5%',
      borderWidth: 12,
      borderColor: 'white',
      backgroundColor: 'rgba(255, 255, 255, 0.85)',
    }),
    getInk: () => 'black',
  },
  'full-primary-color-box': {
    ...card,
    frame: fill,
    box: ({ mainColor, mainColorText }) => ({
      flex: 1,
      justifyContent: 'center',
      padding: '6%',
      borderWidth: 16,
      borderColor: mainColor,
      backgroundColor: mainColorText,
    }),
    getInk: inMainColor,
  },
};
