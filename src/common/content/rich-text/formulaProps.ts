export interface FormulaProps {
  /** As TeX writes it. */
  readonly formula: string;
  readonly fontSize: number;
  /** Stands on lines of its own. */
  readonly isBlock?: boolean;
}
