import { StyleSheet } from 'react-native';
import { DESKTOP_CONTAINER_PADDING } from '@/common/page/desktopLayout';
import { isDesktop } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';

/** For a list that is a page: in a large window it lies on a card. */
export const usePageListStyle = () => [styles.list, useAppSelector(isDesktop) && styles.card];

const styles = StyleSheet.create({
  list: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 720,
    alignSelf: 'center',
    padding: 16,
    paddingBottom: 32,
    backgroundColor: 'white',
  },
  card: { marginVertical: DESKTOP_CONTAINER_PADDING, borderRadius: Look.corner.field },
});
