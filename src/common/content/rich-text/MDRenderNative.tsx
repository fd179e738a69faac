/*
 * Renders authored rich text as React Native views. MDRenderNative gets blocks from useBlocks and
 * gathers sizes, link handling and the picture rule into one Rendering, which is handed down
 * through all levels. BlockView draws each block and comes back through drawBlocks for the content
 * of quotes and list items. Line draws the words of a block as nested Text and puts its pictures
 * and sounds beneath them. The picture rule is applied in Line before anything is drawn, so a
 * refused picture ends up as a link or as words.
 */
import { type ComponentType, createContext, memo, type ReactNode, use } from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { lazyExtra } from '@/common/navigation/lazyScreen';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useLayout } from '@/design-system/hooks/useLayout';
import { LanguageView } from '@/design-system/layout/LanguageView';
import { alignStart } from '@/design-system/layoutDirection';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import type { ContentCardProps } from './ContentCard';
import { followLink } from './followLink';
import type { FormulaProps } from './formulaProps';
import { TextPicture } from './TextPicture';
import type { TextSoundProps } from './TextSound';
import type { Block, Inline } from './textTypes';
import { useBlocks } from './useBlocks';

/** Few texts hold one: players, cards and the setting of formulas come with the first that does. */
const lazyPart = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  lazyExtra<Props>(async () => ({ default: (await load()) as ComponentType<never> }));
/**
 * The bundler resolves this path to the native or the web file by platform, so both have to export
 * a Formula that takes the same props.
 */
const Formula = lazyPart<FormulaProps>(async () => (await import('./Formula')).Formula);
const TextSound = lazyPart<TextSoundProps>(async () => (await import('./TextSound')).TextSound);
const ContentCard = lazyPart<ContentCardProps>(async () => (await import('./ContentCard')).ContentCard);

interface MDRenderProps {
  readonly text?: string;
  readonly fontSize?: number;
  readonly selectable?: boolean;
  /** Laid over the texts. */
  readonly textStyle?: StyleProp<TextStyle>;
  /**
   * Laid after textStyle, so it wins over a textAlign given there. A heading or a table cell can
   * still add its own style after both.
   */
  readonly alignment?: 'left' | 'center' | 'right';
  /** Shows the other pictures as links: fetching one tells its host who reads, and when. */
  readonly canShowPicture?: (url: string) => boolean;
  /** The links read as text: what stands around it is pressed. */
  readonly hasLinks?: boolean;
  /** While something else is heard, what plays in the text pauses. */
  readonly isActive?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * Settled once per render in MDRenderNative and passed as an argument, because drawInline and
 * drawBlocks are plain functions and can't call hooks for it.
 */
interface Rendering {
  readonly fontSize: number;
  readonly selectable: boolean;
  readonly textStyle: StyleProp<TextStyle>;
  readonly linkColor: string | undefined;
  /**
   * Undefined when links are turned off: their words are then drawn without a press handler, and
   * pictures lead nowhere.
   */
  readonly onLink?: (href: string) => void;
  readonly canShowPicture: (url: string) => boolean;
  readonly isActive: boolean;
}

/** Which pictures the texts within may show. Any other host would learn who reads them. */
export const ShownPicturesContext = createContext<(url: string) => boolean>(() => true);

/**
 * Encoding keeps an id from changing the address around it: 'a&b' becomes 'a%26b' and not a second
 * parameter.
 */
const VIDEO_PAGES: Readonly<Record<string, (id: string) => string>> = {
  youtube: (id) => `https://www.youtube.com/watch?v=${encodeURIComponent(id)}`,
  vimeo: (id) => `https://vimeo.com/${encodeURIComponent(id)}`,
};

// Parts never move within a text: their place is their name.
const inOrder = <Part,>(parts: readonly Part[], draw: (part: Part, key: string) => ReactNode): ReactNode =>
  parts.map((part, index) => draw(part, String(index)));

/** Pictures stand below the line. */
const isPicture = (part: Inline): boolean =>
  part.kind === 'image' ||
  (part.kind === 'link' && part.content.length > 0 && part.content.every(({ kind }) => kind === 'image'));

/**
 * Gives the words that replace a refused picture: its description, or its address if that is
 * empty. Undefined means that the part may stay as it is.
 */
const namePicture = (part: Inline, { canShowPicture }: Rendering): Inline | undefined =>
  part.kind === 'image' && !canShowPicture(part.url)
    ? { kind: 'text', text: part.description || part.url }
    : undefined;

/**
 * Draws only what belongs in the line. Pictures, and links made of nothing but pictures, give null
 * here because Line places them beneath the text.
 */
const drawInline = (parts: readonly Inline[], rendering: Rendering): ReactNode =>
  inOrder(parts, (part, key) => {
    if (part.kind === 'image') return null;
    if (part.kind === 'formula')
      return <Formula key={key} formula={part.formula} fontSize={rendering.fontSize} />;
    if (part.kind === 'link') {
      if (isPicture(part)) return null;
      const { onLink } = rendering;
      // With no role and no handler, a press is left to whatever stands around the text.
      if (!onLink) return <Text key={key}>{drawInline(part.content, rendering)}</Text>;
      return (
        <Text
          key={key}
          role="link"
          onPress={() => onLink(part.href)}
          style={[styles.link, { color: rendering.linkColor }]}
        >
          {drawInline(part.content, rendering)}
        </Text>
      );
    }
    const { text, bold, italic, strike, underline, code } = part;
    const looks = [
      bold && styles.bold,
      italic && styles.italic,
      strike && styles.strike,
      underline && styles.underline,
      code && styles.code,
    ];
    // An unstyled part goes in as a bare string, which is allowed since the result always sits
    // inside a Text.
    return looks.some(Boolean) ? (
      <Text key={key} style={looks}>
        {text}
      </Text>
    ) : (
      text
    );
  });

/** A picture that isn't shown reads as a link to it, or as the words of the link that it is. */
const linkPicture = (part: Inline, rendering: Rendering): Inline => {
  // Within a link, a refused picture becomes plain words and not another link, so links don't
  // nest. The link then no longer holds only pictures, so isPicture turns false and it is drawn in
  // the line.
  if (part.kind === 'link')
    return { ...part, content: part.content.map((inner) => namePicture(inner, rendering) ?? inner) };
  const name = namePicture(part, rendering);
  // A name is only ever given for an image; the second test is there so that TypeScript knows the
  // part has a url.
  return name && part.kind === 'image' ? { kind: 'link', href: part.url, content: [name] } : part;
};

interface PlacedPicture {
  readonly url: string;
  readonly description: string;
  /** Where a press on it leads. */
  readonly href?: string;
}

/**
 * Collects the pictures in reading order and hands a link's href down to those inside it. A link
 * with both words and a picture is thus drawn twice: its words in the line, its picture beneath,
 * both leading to the same place.
 */
const findPictures = (content: readonly Inline[], href?: string): readonly PlacedPicture[] =>
  content.flatMap((part) => {
    if (part.kind === 'link') return findPictures(part.content, part.href);
    return part.kind === 'image' ? [{ url: part.url, description: part.description, href }] : [];
  });

const Line = ({
  content: written,
  rendering,
  style,
}: {
  readonly content: readonly Inline[];
  readonly rendering: Rendering;
  readonly style?: StyleProp<TextStyle>;
}) => {
  const { fontSize, selectable, textStyle, onLink } = rendering;
  // Has to come before the two steps below. By then refused pictures have become links or words,
  // so findPictures doesn't return them and nothing is fetched for them. Sounds are images
  // described as 'audio', so they pass the same rule.
  const content = written.map((part) => linkPicture(part, rendering));
  // An empty line counts as having no text, since every holds for an empty list, and so leaves no
  // blank Text behind.
  const hasText = !content.every(isPicture);
  return (
    <>
      {hasText && (
        <Text
          selectable={selectable}
          style={[styles.text, { fontSize, lineHeight: fontSize * 1.5 }, textStyle, style]}
        >
          {drawInline(content, rendering)}
        </Text>
      )}
      {findPictures(content).map(({ url, description, href }) =>
        description === 'audio' ? (
          <TextSound key={url} url={url} isActive={rendering.isActive} />
        ) : (
          <TextPicture
            key={url}
            url={url}
            description={description}
            onFollow={href && onLink ? () => onLink(href) : undefined}
          />
        ),
      )}
    </>
  );
};

/**
 * The least width of a table column before the system's font scale is applied.
 */
const NARROWEST_CELL = 104;
/**
 * Factors on the base size for levels 1 to 6, found at level - 1. A level outside that range falls
 * back to 1 where it is used.
 */
const HEADING_SCALES = [1.6, 1.35, 1.2, 1.1, 1, 1];

const drawBlocks = (blocks: readonly Block[], rendering: Rendering): ReactNode =>
  inOrder(blocks, (block, key) => <BlockView key={key} block={block} rendering={rendering} />);

/**
 * The first row is the head. Keys from inOrder are positions written as strings, which is why
 * Table compares them with '0'.
 */
type Rows = Extract<Block, { readonly kind: 'table' }>['rows'];

/** As wide as the text, or as wide as its columns need to be: then it is moved sideways. */
const Table = ({ rows, rendering }: { readonly rows: Rows; readonly rendering: Rendering }) => {
  const { layout, onLayout } = useLayout();
  const { fontScale } = useWindowDimensions();
  // The longest row sets the number of columns. Three columns at a font scale of 1.5 need 3 * 104
  // * 1.5 = 468, so a text 360 wide scrolls its table sideways while one 600 wide stretches it. A
  // scale below 1 doesn't narrow the columns.
  const narrowest = Math.max(...rows.map((row) => row.length)) * NARROWEST_CELL * Math.max(1, fontScale);
  return (
    <ScrollView horizontal onLayout={onLayout}>
      {/* Phones give the columns of all rows the same width only where that of the table is known. */}
      <View role="table" style={[styles.table, { width: Math.max(layout.width, narrowest) }]}>
        {inOrder(rows, (row, rowKey) => (
          <View key={rowKey} role="row" style={[styles.row, rowKey === '0' && styles.headRow]}>
            {inOrder(row, (cell, cellKey) => (
              <View key={cellKey} role={rowKey === '0' ? 'columnheader' : 'cell'} style={styles.cell}>
                <Line content={cell} rendering={rendering} style={rowKey === '0' && styles.bold} />
              </View>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
};

/**
 * The switch has no default, so a kind added to Block needs its own case here to be drawn.
 */
const BlockView = ({ block, rendering }: { readonly block: Block; readonly rendering: Rendering }) => {
  const { fontSize } = rendering;
  switch (block.kind) {
    case 'heading': {
      // Level 2 at a base size of 16 gives 21.6. Line lays this style last, so it wins over both
      // the base size and a fontSize in textStyle.
      const size = fontSize * (HEADING_SCALES[block.level - 1] ?? 1);
      return (
        <View role="heading" aria-level={block.level}>
          <Line
            content={block.content}
            rendering={rendering}
            style={[styles.bold, { fontSize: size, lineHeight: size * 1.3 }]}
          />
        </View>
      );
    }
    case 'paragraph':
      return <Line content={block.content} rendering={rendering} />;
    case 'quote':
      return <View style={styles.quote}>{drawBlocks(block.blocks, rendering)}</View>;
    // An undefined start means bullets, and the strict test lets a list start at 0. Keys are
    // positions, so a start of 3 numbers the items 3, 4 and 5.
    case 'list':
      return (
        <View role="list" style={styles.list}>
          {inOrder(block.items, (item, key) => (
            <View key={key} role="listitem" style={styles.item}>
              <Text style={[styles.text, styles.marker, { fontSize, lineHeight: fontSize * 1.5 }]}>
                {block.start === undefined ? '•' : `${block.start + Number(key)}.`}
              </Text>
              <View style={styles.itemContent}>{drawBlocks(item, rendering)}</View>
            </View>
          ))}
        </View>
      );
    case 'table':
      return <Table rows={block.rows} rendering={rendering} />;
    // Scrolls sideways so that long lines needn't wrap. It can be selected whatever the caller
    // chose for the rest, and doesn't take on textStyle.
    case 'code':
      return (
        <ScrollView horizontal style={styles.codeBlock} contentContainerStyle={styles.codeText}>
          <Text selectable style={[styles.text, styles.code, { fontSize: fontSize * 0.9 }]}>
            {block.text}
          </Text>
        </ScrollView>
      );
    // A block formula may be wider than the text, and this view is what scrolls it.
    case 'formula':
      return (
        <ScrollView horizontal contentContainerStyle={styles.formula}>
          <Formula formula={block.formula} fontSize={fontSize} isBlock />
        </ScrollView>
      );
    case 'embed': {
      // A service with a known video page is drawn as a link to that page. Others go to
      // ContentCard, which draws nothing for names it doesn't know.
      const address = VIDEO_PAGES[block.service]?.(block.id);
      if (!address) return <ContentCard service={block.service} id={block.id} />;
      // Written as an ordinary inline link, so that Line gives it the same style and press as the
      // rest, or plain words when links are off.
      const content = [{ kind: 'link', href: address, content: [{ kind: 'text', text: address }] }] as const;
      return <Line content={content} rendering={rendering} />;
    }
    case 'rule':
      return <View style={styles.rule} />;
  }
};

/** Draws the texts that authors write. */
export const MDRenderNative = memo(
  ({
    text = '',
    fontSize = 16,
    selectable = false,
    textStyle,
    alignment,
    canShowPicture: ownRule,
    isActive = true,
    hasLinks = true,
    style,
  }: MDRenderProps) => {
    const dispatch = useAppDispatch();
    const linkColor = useAppSelector(getMainColor);
    // A canShowPicture prop replaces this rule entirely; the two are not combined.
    const commonRule = use(ShownPicturesContext);
    const blocks = useBlocks(text);
    // A new object on each render, so everything below is drawn again with it. Only the memo
    // around the component holds that back, and it compares props shallowly: a style or function
    // created inline by the caller gets past it.
    const rendering: Rendering = {
      fontSize,
      selectable,
      linkColor,
      textStyle: [textStyle, alignment && { textAlign: alignment }],
      onLink: hasLinks ? (href) => dispatch(followLink(href)) : undefined,
      canShowPicture: ownRule ?? commonRule,
      isActive,
    };
    return <LanguageView style={[styles.root, style]}>{drawBlocks(blocks, rendering)}</LanguageView>;
  },
);

export default MDRenderNative;

/**
 * Order and limits matter in a few of these. headRow is applied after row to remove its top
 * border, and the table hides overflow so that rows keep within its rounded corners. The formula's
 * minimum width lets a narrow one be centred while a wide one still grows and scrolls.
 */
const styles = StyleSheet.create({
  root: { width: '100%', gap: 14 },
  text: { ...alignStart, fontFamily: Look.type.text.fontFamily, color: Tokens.color.text.neutral.primary },
  bold: { fontWeight: 'bold' },
  italic: { fontStyle: 'italic' },
  strike: { textDecorationLine: 'line-through' },
  underline: { textDecorationLine: 'underline' },
  code: { fontFamily: 'monospace', backgroundColor: Look.color.page },
  link: { textDecorationLine: 'underline' },
  quote: { borderStartWidth: 3, borderStartColor: Look.color.line, paddingStart: 14, gap: 10 },
  list: { gap: 8 },
  item: { flexDirection: 'row' },
  marker: { minWidth: 24, paddingEnd: 6 },
  itemContent: { flex: 1, gap: 8 },
  codeBlock: { borderRadius: Look.corner.field, backgroundColor: Look.color.page },
  codeText: { padding: 14 },
  formula: { minWidth: '100%', justifyContent: 'center' },
  table: {
    borderWidth: 1,
    borderColor: Look.color.line,
    borderRadius: Tokens.radius.sm,
    overflow: 'hidden',
  },
  row: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: Look.color.line },
  headRow: { borderTopWidth: 0, backgroundColor: Look.color.page },
  cell: { flex: 1, padding: 10 },
  rule: { height: 1, backgroundColor: Look.color.line },
});
