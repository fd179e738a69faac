import katex from 'katex';
import { useEffect, useRef } from 'react';
import type { FormulaProps } from './formulaProps';

/** Browsers set formulas themselves, once they are written as they want them. */
export const Formula = ({ formula, fontSize, isBlock = false }: FormulaProps) => {
  const place = useRef<HTMLSpanElement>(null);
  useEffect(() => {
    if (place.current)
      katex.render(formula, place.current, { output: 'mathml', displayMode: isBlock, throwOnError: false });
  }, [formula, isBlock]);
  return <span ref={place} style={{ fontSize: fontSize * 1.1 }} />;
};
