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

/** Whatever it asks for, it draws over nothing else. `overflow` would do the same, and lift its letters out of the line. */
const IN_LINE: CSSProperties = { display: 'inline-block', maxWidth: '100%', contain: 'paint' };
