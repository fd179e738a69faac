/*
 * Stands beside the card on a large screen and does two jobs: it shows the title and text of a
 * film, which the card then leaves out, and it offers the pages as tabs. It holds no state: the
 * current index comes in, and a press sends the wanted index back. The last tab stays closed until
 * the caller says it is open.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { MDRenderNative } from '@/common/content/rich-text/MDRenderNative';
import { createElevationStyle } from '@/common/page/elevation';
import { isOwnMedia } from '@/core/context/build/isOwnMedia';
import { getDesign } from '@/core/context/design/designSelectors';
import type { Tip } from '@/core/model/records/tips';
import { getTipContent, getTipQuestion, getTipTitle } from '@/core/model/tip/getters';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { TipPageTitle } from './TipPageTitle';

interface TipsViewPanelProps {
  readonly tip: Tip;
  readonly pageIndex: number;
  /**
   * Concerns the finish tab only; the other tabs can be pressed at any time.
   */
  readonly isLastPageOpen: boolean;
  readonly changePage: (index: number) => void;
}

/** What is written to a film, and the pages of a tip, beside it on a large screen. */
export const TipsViewPanel = ({ tip, pageIndex, isLastPageOpen, changePage }: TipsViewPanelProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // The place in this list is the page index that a press sends. With a question finish is 2,
  // without one it is 1, which matches what TipsViewDesktop draws. The words also form the
  // translation keys, so renaming one breaks its label.
  const pages = getTipQuestion(tip) ? ['content', 'question', 'finish'] : ['content', 'finish'];
  // A tip without a type counts as a film, as it does in TipContent. For other types the text is
  // not repeated here, and the panel holds the tabs alone.
  const hasFilm = !tip.tipsType || tip.tipsType === 'tips';
  return (
    <View style={styles.card}>
      {hasFilm && (
        <ScrollView contentContainerStyle={styles.texts}>
          <TipPageTitle title={getTipTitle(tip)} isVisible={pageIndex === 0} style={styles.title} />
          <MDRenderNative
            text={getTipContent(tip)}
            fontSize={Look.type.text.fontSize}
            canShowPicture={isOwnMedia}
            selectable
          />
        </ScrollView>
      )}
      <View role="tablist" style={styles.tabs}>
        {pages.map((page, index) => {
          // The current tab takes the design's main colour, and its label the text colour that
          // belongs to it.
          const isOn = index === pageIndex;
          // A closed tab stays in its place, faded and disabled, so the learner can see that a
          // page is still to come.
          const isClosed = page === 'finish' && !isLastPageOpen;
          return (
            <Pressable
              key={page}
              role="tab"
              aria-selected={isOn}
              disabled={isClosed}
              onPress={() => changePage(index)}
              style={({ pressed }) => [
                styles.tab,
                isOn && { backgroundColor: mainColor },
                pressed && styles.pressed,
                isClosed && styles.closed,
              ]}
            >
              <Text style={[styles.label, isOn && { color: mainColorText }]}>
                {t(`global-user:tips.viewPanel.${page}`)}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    gap: 16,
    padding: 12,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...createElevationStyle(2),
  },
  texts: { gap: 8, padding: 4 },
  title: { ...Look.type.title, fontWeight: 'bold', color: Look.color.text },
  tabs: { gap: 8 },
  tab: {
    minHeight: 50,
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: Look.corner.field,
    backgroundColor: Look.color.page,
  },
  label: { ...Look.type.text, fontWeight: '600', color: Look.color.hint },
  pressed: { opacity: 0.7 },
  closed: { opacity: 0.5 },
});
