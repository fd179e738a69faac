/*
 * Checks the colour functions by their finished strings and ratios, from unreadable input to whole
 * scales. Position 50 of getColorScale returns the colour itself as hex, so it serves to show how
 * an input was read.
 */
import { Colors } from '@/design-system/tokens/colors';
import {
  alpha,
  brighten,
  darken,
  getColorScale,
  getContrastRatio,
  getSetOfColor,
  halfLuminance,
  highContrastColorCalc,
  isContrastRatioAcceptable,
} from './colorRules';

describe('colour functions', () => {
  it.each([undefined, null, '', 'no colour', '#12'])('take %p for the built-in colour', (color) => {
    // The built-in colour has the channels 0, 177 and 208, which is #00b1d0 in hex.
    expect(getColorScale(color, 50)).toBe('#00b1d0');
    expect(alpha(color, 0.5)).toBe('rgba(0, 177, 208, 0.5)');
    for (const change of [brighten, darken, halfLuminance]) expect(change(color)).toBe(change('#00b1d0'));
  });

  it.each([
    ['1a2b3c', '#1a2b3c'],
    ['#FFF', '#ffffff'],
    ['white', '#ffffff'],
    ['rgb(16, 11, 45)', '#100b2d'],
    ['rgba(16, 11, 45, 0.4)', '#100b2d'],
  ])('read %s', (color, hex) => {
    expect(getColorScale(color, 50)).toBe(hex);
  });

  it('lighten and darken evenly, and come to an end at white and black', () => {
    expect(brighten('#00b1d0')).toBe(brighten('#00b1d0', 1));
    expect(getContrastRatio('white', brighten('#00b1d0'))).toBeLessThan(getContrastRatio('white', '#00b1d0'));
    // Nine steps of 18 move the lightness by 162, beyond the whole range of 100, and the channels
    // are then held between 0 and 255.
    expect(brighten('#888888', 9)).toBe('#ffffff');
    expect(darken('#888888', 9)).toBe('#000000');
  });

  it('reach a luminance from both sides', () => {
    expect(highContrastColorCalc('#00b1d0', 0)).toBe('#000000');
    expect(highContrastColorCalc('#00b1d0', 1)).toBe('#ffffff');
    // Against black the ratio is (luminance + 0.05) / 0.05.
    for (const color of ['#00b1d0', '#ffffff', '#000000', '#c21a4c']) {
      // A luminance of 0.5 gives 0.55 / 0.05 = 11. With 0 digits the result may be off by less
      // than 0.5, which leaves room for rounded channels.
      expect(getContrastRatio(halfLuminance(color), 'black')).toBeCloseTo(11, 0);
    }
  });

  it('compare two colours', () => {
    expect(getContrastRatio('#fff', '#000')).toBeCloseTo(21, 5);
    expect(getContrastRatio('#00b1d0', '#00b1d0')).toBe(1);
    // A missing colour gives 0 here and is not replaced by the built-in one.
    expect(getContrastRatio('#fff', undefined)).toBe(0);
    // A ratio of 0 would meet a minimum of 0, so this holds only because two missing colours are
    // turned down first.
    expect(isContrastRatioAcceptable(undefined, undefined, 0)).toBe(false);
    expect(isContrastRatioAcceptable('#fff', '#000', 4.5)).toBe(true);
  });

  it('make a set that holds both ends', () => {
    const set = getSetOfColor(['#00b1d0', '#f0c816', '#c21a4c'], 5);
    expect(set).toHaveLength(5);
    // The curve starts and ends on the outer colours; the middle one only pulls it.
    expect([set[0], set[4]]).toEqual(['#00b1d0', '#c21a4c']);
  });

  it('make the scale of an organisation', () => {
    // The steps run from light to dark, with the given colour itself in tenth place.
    expect(Object.values(Colors.client('#00b1d0')).join(' ')).toBe(
      '#fafdfe #f5fcfd #e6f7fa #d6f3f7 #cceff6 #b3e8f1 #99e0ec #66d0e3 #33c1d9 #00b1d0 #008ea6 #006a7d',
    );
    expect(Colors.client('black')[0]).toBe('#fafafa');
  });
});
