/*
 * Draws labels as chips in two kinds of list, one with all labels and one for a zone. Both pass
 * their props to the same chip renderer, which colours judged labels and reports a press by id.
 * Which label belongs in which list is decided by the parent, as nothing is remembered here. The
 * lists differ in how they deal with height, scrolling and having no labels.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design-system/earlier/tokens';
import { Chip } from '@/design-system/forms/Chip';
import { XIcon } from '@/design-system/icons/general/XIcon';
import { WrappedScrollView } from '@/design-system/layout/WrappedScrollView';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { useIsLargeFontSizeEnabled } from '@/design-system/typography/fontTokens';

interface ShownLabel {
  /**
   * Serves as the key of the chip and is what a press reports, so it must be unique within a list.
   */
  readonly id: string;
  readonly name: string;
  /** Known once the answer was judged. */
  readonly isRight?: boolean;
  readonly isDisabled?: boolean;
}

interface LabelListProps {
  readonly labels: readonly ShownLabel[];
  readonly mainColor?: string;
  /** These are on the zone, and a press takes them away. */
  readonly isSelected?: boolean;
  /**
   * Left out, the chips get no press handler at all.
   */
  readonly onPress?: (id: string) => void;
}

/**
 * Undefined and false must stay apart: before judging there is no mark, and a plain truth test
 * would paint every label as wrong from the start.
 */
const getMark = ({ isRight }: ShownLabel) => {
  if (isRight === undefined) return undefined;
  return isRight
    ? { borderColor: colors.success.dark, backgroundColor: colors.success.light }
    : { borderColor: colors.error.normal, backgroundColor: colors.error.light };
};

/**
 * Returns the chips without a view around them, so the content style of the scroll view spaces
 * them directly.
 */
const LabelChips = ({ labels, mainColor, isSelected = false, onPress }: LabelListProps) =>
  labels.map((label) => (
    <Chip
      key={label.id}
      variant="client"
      color={mainColor}
      isSelected={isSelected}
      isDisabled={label.isDisabled}
      IconRight={isSelected ? XIcon : undefined}
      onPress={onPress && (() => onPress(label.id))}
      containerStyle={getMark(label)}
    >
      {label.name}
    </Chip>
  ));

/** All labels of the question. */
export const LabelList = (props: LabelListProps) => {
  // Normally the list is 160 high and scrolls inside. With a large font it grows beyond that and
  // its own scrolling is off, so the surroundings have to scroll.
  const hasLargeFont = useIsLargeFontSizeEnabled();
  return (
    <View style={hasLargeFont ? styles.growingList : styles.list}>
      <WrappedScrollView
        allowAutoScroll={false}
        scrollEnabled={!hasLargeFont}
        contentContainerStyle={styles.chips}
      >
        <LabelChips {...props} />
      </WrappedScrollView>
    </View>
  );
};

/** The labels of one zone. */
export const SelectedLabelList = ({
  emptyText,
  ...props
}: LabelListProps & { readonly emptyText: string }) => {
  // An empty box shows the text in place of chips. Its border is dashed if the list is marked as
  // selected; otherwise the plain style, which comes last, turns it solid again.
  const isEmpty = props.labels.length === 0;
  return (
    <View style={[styles.box, isEmpty && styles.emptyBox, isEmpty && !props.isSelected && styles.plainBox]}>
      {isEmpty ? (
        <Body type="regular-2" color={colors.neutral.$60} style={styles.emptyText}>
          {emptyText}
        </Body>
      ) : (
        <WrappedScrollView allowAutoScroll={false} contentContainerStyle={styles.chips}>
          <LabelChips {...props} />
        </WrappedScrollView>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { height: 160 },
  growingList: { minHeight: 160 },
  chips: { columnGap: 8, paddingEnd: 36 },
  box: {
    height: 144,
    padding: 10,
    borderWidth: 3,
    borderColor: colors.background.dark,
    borderRadius: Look.corner.field,
    backgroundColor: colors.background.light,
  },
  emptyBox: { alignItems: 'center', justifyContent: 'center', borderStyle: 'dashed' },
  plainBox: { borderStyle: 'solid' },
  emptyText: { textAlign: 'center' },
});
