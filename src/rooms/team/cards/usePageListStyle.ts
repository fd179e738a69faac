import { StyleSheet } from 'react-native';
import { DESKTOP_CONTAINER_WIDTH, desktopCard } from '@/common/page/desktopLayout';
import { isDesktop } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';

export const PAGE_LIST_PADDING = 16;

/** For a list that is a page: in a large window it lies on a card. */
export const usePageListStyle = () => [styles.list, useAppSelector(isDesktop) ? desktopCard : styles.page];

const styles = StyleSheet.create({
  list: { padding: PAGE_LIST_PADDING, paddingBottom: 32, backgroundColor: 'white' },
  page: { flexGrow: 1, width: '100%', maxWidth: DESKTOP_CONTAINER_WIDTH, alignSelf: 'center' },
});
