/*
 * Fills an AppBottomSheet with a heading, an optional description, an optional search field and
 * then the caller's children, stacked in one column. The text typed in the field is held here as
 * local state.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { colors, radius, spacing } from '@/design-system/earlier/tokens';
import { AppHeading4, Body3 } from '@/design-system/earlier/typography';
import { Tokens } from '@/design-system/tokens/tokens';
import { AppBottomSheet, type AppBottomSheetProps } from './AppBottomSheet';

/**
 * Only these three sheet props can be set from outside; the rest keep the defaults of
 * AppBottomSheet, including the closing button at the foot.
 */
interface AppBottomSheetWithTitleProps extends Pick<AppBottomSheetProps, 'index' | 'snapPoints' | 'onClose'> {
  /**
   * Also names the search field for screen readers.
   */
  readonly title?: string;
  readonly description?: string;
  readonly showSearchBar?: boolean;
  readonly children?: ReactNode;
}

/**
 * Without snapPoints the sheet rests at 80% of the window, which is 640 in a window 800 high.
 */
export const AppBottomSheetWithTitle = ({
  title,
  description,
  showSearchBar,
  children,
  ...sheetProps
}: AppBottomSheetWithTitleProps) => {
  const [searchText, setSearchText] = useState('');
  return (
    <AppBottomSheet {...sheetProps}>
      <View style={styles.column}>
        <AppHeading4 style={styles.title}>{title}</AppHeading4>
        {description ? <Body3>{description}</Body3> : null}
        {showSearchBar && (
          <TextInput
            value={searchText}
            onChangeText={setSearchText}
            style={styles.search}
            aria-label={title}
          />
        )}
        {children}
      </View>
    </AppBottomSheet>
  );
};

/**
 * The column can stretch because the sheet has a set height here, not that of its content.
 */
const styles = StyleSheet.create({
  column: { flex: 1, paddingBottom: 16, alignItems: 'stretch' },
  title: { width: '100%', marginTop: spacing.$4, marginBottom: spacing.$3, paddingHorizontal: spacing.$4 },
  search: {
    marginHorizontal: 16,
    marginBottom: spacing.$2,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: radius.$300,
    fontFamily: Tokens.font.family.inter,
    backgroundColor: colors.neutral.$00,
    color: colors.neutral.$100,
  },
});
