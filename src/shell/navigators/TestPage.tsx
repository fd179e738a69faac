/*
 * Shows a page header, a small picture built from colored squares and a line of text, as a bare
 * place to try components. The picture is one long string of color codes that wraps into rows by
 * the width of its box.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PageHeader } from '@/common/page/PageHeader';
import { Look } from '@/design-system/tokens/look';

/**
 * Each row of the picture must have exactly this many signs. The rows are joined without a break,
 * so one sign too few shifts everything after it.
 */
const COLUMNS = 32;
/**
 * Sets the width of the box as well: 32 x 11 = 352, which makes the cells wrap after each 32nd
 * one.
 */
const CELL = 11;
/**
 * "0" has no entry, so its cell gets no background and the page shows through.
 */
const COLORS: Readonly<Record<string, string>> = {
  1: '#16171a',
  2: '#bad8f7',
  3: '#779aca',
  4: '#f68a98',
};

/** A bucket and a spade, one sign a cell. */
const PICTURE = [
  '00000000000000000000000000000000',
  '00000000000000000000000001110000',
  '00000000000000000000000001410000',
  '00000011111111100000000001410000',
  '00001110000000111000000001110000',
  '00011000000000001100000000100000',
  '00011111111111111100000000100000',
  '00013322222222223100000000100000',
  '00001332222222231000000000100000',
  '00001332222222231000000000100000',
  '00001332244222231000000011111000',
  '00000133244222310000000014441000',
  '00000133222222310000000014441000',
  '00000133222222310000000014441000',
  '00000013322223100000000001410000',
  '00000011111111100000000000100000',
  '33333333333333333333333333333333',
  '22222222222222222222222222222222',
].join('');

/** Developers put components here to try them side by side. Customers never get this page. */
export default function TestPage() {
  // 18 rows of 32 signs make 576 views, in a picture 198 high.
  return (
    <View style={styles.page}>
      <PageHeader title="Welcome to Tavolen Testing SandBox" showMenuButton />
      <View style={styles.column}>
        <View style={styles.picture}>
          {[...PICTURE].map((code, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the cells never move.
            <View key={index} style={[styles.cell, { backgroundColor: COLORS[code] }]} />
          ))}
        </View>
        <Text style={styles.text}>Add a component to this page to see it beside others.</Text>
      </View>
    </View>
  );
}

/**
 * At its full 500 the column keeps 452 inside its padding, enough for the 352 of the picture.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  column: { flex: 1, width: '100%', maxWidth: 500, alignSelf: 'center', alignItems: 'center', padding: 24 },
  picture: { width: COLUMNS * CELL, flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: CELL, height: CELL },
  text: { marginTop: 24, ...Look.type.text, textAlign: 'center' },
});
