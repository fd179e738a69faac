/*
 * Draws two rows of tip cards, one for shared tips and one for product sheets. Each exported
 * widget hands a title key, a selector and the maker of a thunk to the same row component. The row
 * reads its list from the store, draws nothing when it is empty, and otherwise cuts it to a number
 * that depends on the screen. A press on "show more" dispatches the widget's thunk.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { createSelector } from 'reselect';
import { isLargeScreen } from '@/app/context/appContextSelectors';
import { goToProductSheetList, goToViewTipsPage } from '@/app/navigation/navigationThunks';
import { TitleWithShowMore } from '@/catalog/base/TitleWithShowMore';
import { CardRow } from '@/catalog/lists/CardRow';
import { ITEM_WIDTH, TipsVerticalCardItem } from '@/catalog/lists/tips/TipsVerticalCardItem';
import { isWidgetTipsActive } from '@/config/homeConfig';
import { getMainColor, isUgcEnabled } from '@/design-system/design/designSelectors';
import { useTranslate } from '@/i18n/useTranslate';
import type { Tip } from '@/model/records/tips';
import { getProductSheets, getTipsListSortByDateAndCompleted } from '@/model/tip/learnerTips';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { AppState } from '@/store/state/AppState';
import type { Thunk } from '@/store/types';

/**
 * One shared array, so that the selector returns the same reference each time; a fresh one would
 * look like a change and render the row again.
 */
const NONE: readonly Tip[] = [];
const MOST_ON_LARGE_SCREENS = 9;
const MOST_ON_SMALL_SCREENS = 6;

/** What colleagues share; what the learner has not seen yet comes first. */
const selectTips = (state: AppState): readonly Tip[] =>
  isWidgetTipsActive(state) && isUgcEnabled(state) ? getTipsListSortByDateAndCompleted(state) : NONE;

/**
 * Memoized, because copying and sorting make a new array. The copy leaves the store's collection
 * as it is. A sheet without a creation date compares as an empty text and so comes last.
 */
const selectNewestSheets = createSelector([getProductSheets], (sheets) =>
  [...sheets.values()].sort((one, other) => (other.createdAt ?? '').localeCompare(one.createdAt ?? '')),
);

interface TipRowProps {
  readonly titleKey: string;
  readonly select: (state: AppState) => readonly Tip[];
  readonly showAll: () => Thunk;
  readonly style?: StyleProp<ViewStyle>;
}

const TipRow = ({ titleKey, select, showAll, style }: TipRowProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const mainColor = useAppSelector(getMainColor);
  // With 8 tips, a small screen shows 6 and announces 2 more; a large one shows all 8 and hides
  // the button.
  const most = useAppSelector(isLargeScreen) ? MOST_ON_LARGE_SCREENS : MOST_ON_SMALL_SCREENS;
  const tips = useAppSelector(select);
  // Stands below the hooks, since React needs the same hooks to run at each render.
  if (!tips.length) return null;
  return (
    <View style={style}>
      <TitleWithShowMore
        title={t(`global-user:${titleKey}`)}
        color={mainColor}
        hideShowMore={tips.length <= most}
        nbrOfRemainingItems={tips.length - most}
        onShowMorePress={() => dispatch(showAll())}
      />
      <CardRow
        items={tips.slice(0, most)}
        keyOf={({ cid }) => cid}
        cardWidth={ITEM_WIDTH}
        renderCard={(tip) => <TipsVerticalCardItem tip={tip} />}
      />
    </View>
  );
};

export const TipsHorizontalScrollWidget = ({ style }: Pick<TipRowProps, 'style'>) => (
  <TipRow titleKey="tipsWord" select={selectTips} showAll={goToViewTipsPage} style={style} />
);

export const ProductSheetsHorizontalScrollWidget = ({ style }: Pick<TipRowProps, 'style'>) => (
  <TipRow
    titleKey="productSheets.title"
    select={selectNewestSheets}
    showAll={goToProductSheetList}
    style={style}
  />
);
