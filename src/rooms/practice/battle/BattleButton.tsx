/*
 * Wraps the shared label button for the battle pages, taking the main colour and the screen size
 * from the store. Label, press handler and the disabled and loading flags are passed on unchanged.
 */
import { StyleSheet } from 'react-native';
import { isLargeScreen } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import type { IconComponent } from '@/design-system/icons/types';

interface BattleButtonProps {
  readonly label: string;
  readonly onPress: () => void;
  readonly isSecondary?: boolean;
  readonly isDisabled?: boolean;
  readonly isLoading?: boolean;
  readonly Icon?: IconComponent;
}

/** As wide as the page on phones, side by side with the next one elsewhere. */
export const BattleButton = ({ isSecondary = false, Icon, ...buttonProps }: BattleButtonProps) => {
  const isLarge = useAppSelector(isLargeScreen);
  const mainColor = useAppSelector(getMainColor);
  // The spread comes first, so the size, variant and colour set here win over props of the same
  // name.
  return (
    <APPLabelButtonDWQ
      {...buttonProps}
      size="large"
      variant={isSecondary ? 'secondary-default' : 'primary-default'}
      color={mainColor}
      LeadingIcon={Icon}
      containerStyle={isLarge ? styles.large : styles.wide}
      style={styles.wide}
    />
  );
};

/**
 * On large screens 272 is the starting width and may shrink: two buttons with a gap of 16 need
 * 560, and give way evenly in a narrower row.
 */
const styles = StyleSheet.create({ wide: { width: '100%' }, large: { width: 272, flexShrink: 1 } });
