/*
 * Draws a centred text button in the client's main color that offers to show more or less of a
 * list.
 */
import { StyleSheet } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { useTranslate } from '@/i18n/useTranslate';

interface ShowMoreButtonProps {
  /**
   * The button keeps no state of its own: the parent flips its flag in onToggle and passes it
   * back, which changes the label.
   */
  readonly isExpanded: boolean;
  readonly onToggle: () => void;
}

/** Under a list of which only the beginning shows. */
export const ShowMoreButton = ({ isExpanded, onToggle }: ShowMoreButtonProps) => {
  const t = useTranslate();
  return (
    <APPLabelButtonDWQ
      size="medium"
      variant="ghost-default"
      color={useAppSelector(getMainColor)}
      label={t(`global-user:${isExpanded ? 'showLess' : 'showMore'}`)}
      onPress={onToggle}
      containerStyle={styles.button}
    />
  );
};

const styles = StyleSheet.create({ button: { alignSelf: 'center' } });
