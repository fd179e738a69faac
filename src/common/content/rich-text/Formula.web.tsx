import katex from 'katex';
import { type CSSProperties, useEffect, useRef } from 'react';
import { getFormulaOptions } from './formulaOptions';
import type { FormulaProps } from './formulaProps';

/** Browsers set formulas themselves, once they are written as they want them. */
export const Formula = ({ formula, fontSize, isBlock = false }: FormulaProps) => {
  const place = useRef<HTMLSpanElement>(null);
  useEffect(() => {
    if (place.current) katex.render(formula, place.current, getFormulaOptions(isBlock));
  }, [formula, isBlock]);
  return <span ref={place} style={{ fontSize: fontSize * 1.1, ...(isBlock ? undefined : IN_LINE) }} />;
};

/**
 * Whatever it asks for, it draws over nothing else, and a wide one is scrolled. Letters reach a little over their box. A flex box
 * keeps them on the line of the words around, which a block that is scrolled leaves.
 */
const IN_LINE: CSSProperties = {
  display: 'inline-flex',
  maxWidth: '100%',
  boxSizing: 'border-box',
  padding: '0.3em 0.15em',
  margin: '-0.3em -0.15em',
  overflowX: 'auto',
  overflowY: 'hidden',
};
