import katex from 'katex';
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { WebView } from 'react-native-webview';
import { getFormulaOptions } from './formulaOptions';
import type { FormulaProps } from './formulaProps';

/** In heights of a letter: more than any matrix needs. */
const HIGHEST = 30;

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
  const widest = useWindowDimensions().width;
  const content = katex.renderToString(formula, getFormulaOptions(isBlock));
  return (
    <WebView
      source={{ html: drawPage(content, fontSize) }}
      originWhitelist={['about:*']}
      scrollEnabled={false}
      accessibilityLabel={formula}
      onMessage={({ nativeEvent }) => {
        const [measuredWidth = 0, measuredHeight = 0] = nativeEvent.data.split(',').map(Number);
        if (measuredWidth && measuredHeight) setSize([measuredWidth, measuredHeight]);
      }}
      style={{
        // Blocks can be scrolled.
        width: isBlock ? width : Math.min(width, widest),
        height: Math.min(height, fontSize * HIGHEST),
        backgroundColor: 'transparent',
      }}
    />
  );
};
