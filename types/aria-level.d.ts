import '../node_modules/react-native/types_generated/Libraries/Text/TextProps';

// Browsers read the level of a heading; the framework passes it on, and its types don't know it.
declare module '../node_modules/react-native/types_generated/Libraries/Text/TextProps' {
  interface TextProps {
    readonly 'aria-level'?: number;
  }
}
