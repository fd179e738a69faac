import { Platform, type ViewStyle } from 'react-native';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';

// Measures that the pages of large browser windows share.
export const DESKTOP_CONTAINER_PADDING = 30;
export const DESKTOP_CONTAINER_WIDTH = 830;
export const DESKTOP_CONTAINER_WIDTH_TIPS_QUESTION = 930;
export const DESKTOP_SMALL_CONTAINER_WIDTH = 600;
export const DESKTOP_SIDEBAR_WIDTH = 430;
export const DESKTOP_SIDEBAR_PADDINGS = 5;
export const DESKTOP_SIDEBAR_PADDING = DESKTOP_SIDEBAR_PADDINGS;
export const DESKTOP_SIDEBAR_TOTAL_WIDTH = DESKTOP_SIDEBAR_WIDTH + 2 * DESKTOP_SIDEBAR_PADDINGS;

/** The white panel on a page of a large window: as high as what it holds. One that scrolls inside may shrink. */
export const desktopCard: ViewStyle = {
  flexGrow: 0,
  marginVertical: DESKTOP_CONTAINER_PADDING,
  // Room for its shadow.
  marginHorizontal: 2,
  borderRadius: Look.corner.card,
  backgroundColor: Look.color.surface,
  ...Tokens.shadow.soft,
};

/** The same around a list that scrolls inside. Tablets can't tell how high that is, and give it the whole page. */
export const desktopListCard: ViewStyle = {
  ...desktopCard,
  flexGrow: Platform.OS === 'web' ? 0 : 1,
  flexShrink: 1,
  minHeight: 400,
  overflow: 'hidden',
};
