import katex from 'katex';
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { WebView } from 'react-native-webview';
import { getFormulaOptions } from './formulaOptions';
import type { FormulaProps } from './formulaProps';

/** In heights of a letter: more than any matrix needs. */
const HIGHEST = 30;
/** In widths of the window: the texts around it have margins. */
const WIDEST = 0.8;

const drawPage = (content: string, fontSize: number): string => `<!doctype html>
<meta name="viewport" content="width=device-width, user-scalable=no">
<style>body{margin:0;background:transparent}span{display:inline-block;font-size:${fontSize * 1.1}px}</style>
<span>${content}</span>
<script>
const { width, height } = document.querySelector('span').getBoundingClientRect();
ReactNativeWebView.postMessage([Math.ceil(width), Math.ceil(height)].join());
</script>`;

/** Phones set formulas in a small page, as large as the formula turns out to be. */
export const Formula = ({ formula, fontSize, isBlock = false }: FormulaProps) => {
  const [[width, height], setSize] = useState<readonly [number, number]>([fontSize * 2, fontSize * 1.5]);
  const windowWidth = useWindowDimensions().width;
  // Blocks stand in a view that scrolls; what is wider than a line scrolls by itself.
  const shownWidth = isBlock ? width : Math.min(width, Math.floor(windowWidth * WIDEST));
  const content = katex.renderToString(formula, getFormulaOptions(isBlock));
  return (
    <WebView
      source={{ html: drawPage(content, fontSize) }}
      originWhitelist={['about:*']}
      scrollEnabled={shownWidth < width}
      accessibilityLabel={formula}
      onMessage={({ nativeEvent }) => {
        const [measuredWidth = 0, measuredHeight = 0] = nativeEvent.data.split(',').map(Number);
        if (measuredWidth && measuredHeight) setSize([measuredWidth, measuredHeight]);
      }}
      style={{
        width: shownWidth,
        height: Math.min(height, fontSize * HIGHEST),
        backgroundColor: 'transparent',
      }}
    />
  );
};
