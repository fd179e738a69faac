/*
 * Splits a text at line breaks and then at spaces or tabs, and draws every word as a chip in
 * centred lines that may wrap. Blank lines are dropped, because their first word is empty. For a
 * screen reader the whole is one element with the unsplit text as its name.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Look } from '@/design-system/tokens/look';

/** Every word on white, so that it can be read over any picture. */
export const WordChips = ({ text }: { readonly text: string }) => (
  <View accessible aria-label={text} style={styles.lines}>
    {text
      .split(/[\r\n]+/)
      .map((line) => line.trim().split(/[ \t]+/))
      .filter(([first]) => first)
      .map((words, line) => (
        // Neither lines nor words change places.
        <View key={String(line)} style={styles.line}>
          {words.map((word, place) => (
            <Text
              key={String(place)}
              style={[styles.word, place === 0 && styles.first, place === words.length - 1 && styles.last]}
            >
              {word}
            </Text>
          ))}
        </View>
      ))}
  </View>
);

/**
 * Words have no gap between them, so their grounds join into one strip. The outer ends get 6
 * instead of 2; a word alone in its line gets both.
 */
const styles = StyleSheet.create({
  lines: { alignItems: 'center' },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  word: {
    marginVertical: 4,
    paddingVertical: 3,
    paddingHorizontal: 2,
    ...Look.type.title,
    fontWeight: 'bold',
    color: Look.color.text,
    backgroundColor: 'white',
  },
  first: { paddingStart: 6 },
  last: { paddingEnd: 6 },
});
