import qrcode from 'qrcode-generator';
import Svg, { Path, Rect } from '@/design-system/icons/vector';
import { Look } from '@/design-system/tokens/look';

interface QrCodeProps {
  readonly text: string;
  readonly size: number;
  readonly label: string;
}

/** Readers need this many light modules around the code. */
const MARGIN = 4;

const draw = (text: string): { readonly path: string; readonly modules: number } => {
  // The smallest code that holds the text, readable with a tenth of it covered.
  const code = qrcode(0, 'M');
  code.addData(text);
  code.make();
  const count = code.getModuleCount();
  const rows = Array.from({ length: count }, (_, row) =>
    Array.from({ length: count }, (_column, column) =>
      code.isDark(row, column) ? `M${column + MARGIN} ${row + MARGIN}h1v1h-1z` : '',
    ).join(''),
  );
  return { path: rows.join(''), modules: count + 2 * MARGIN };
};

export const QrCode = ({ text, size, label }: QrCodeProps) => {
  const { path, modules } = draw(text);
  return (
    <Svg viewBox={`0 0 ${modules} ${modules}`} width={size} height={size} aria-label={label}>
      <Rect width={modules} height={modules} fill={Look.color.surface} />
      <Path d={path} fill={Look.color.text} />
    </Svg>
  );
};
