import { Pressable, StyleSheet, Text, View } from 'react-native';
import { createElevationStyle } from '@/common/page/elevation';
import { getDesign } from '@/core/context/design/designSelectors';
import type { Tip } from '@/core/model/records/tips';
import { getTipQuestion } from '@/core/model/tip/getters';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

interface TipsViewPanelProps {
  readonly tip: Tip;
  readonly pageIndex: number;
  readonly isLastPageOpen: boolean;
  readonly changePage: (index: number) => void;
}

/** The pages of a tip beside it, on a large screen. */
export const TipsViewPanel = ({ tip, pageIndex, isLastPageOpen, changePage }: TipsViewPanelProps) => {
  const t = useTranslate();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const pages = getTipQuestion(tip) ? ['content', 'question', 'finish'] : ['content', 'finish'];
  return (
    <View role="tablist" style={styles.card}>
      {pages.map((page, index) => {
        const isOn = index === pageIndex;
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
  );
};

const styles = StyleSheet.create({
  card: {
    gap: 8,
    padding: 12,
    borderRadius: Look.corner.card,
    backgroundColor: 'white',
    ...createElevationStyle(2),
  },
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
