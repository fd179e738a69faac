/*
 * Joins the platform's own pull-to-refresh to a scroll view and announces the page's scrolling
 * through a subject.
 */
import { useState } from 'react';
import { RefreshControl, ScrollView } from 'react-native';
import { Subject } from 'rxjs';
import { PageScrolls } from './pageScrolls';
import type { RefreshableScrollProps } from './refreshableScrollTypes';

/** A page that is refreshed by pulling it down. */
export const RefreshableScroll = ({
  isRefreshing,
  onRefresh,
  color,
  ...scrollProps
}: RefreshableScrollProps) => {
  // Made once by the initializer, so that subscribers keep the same subject across renders. It
  // carries no position, only the news that the page moved.
  const [scrolls] = useState(() => new Subject<void>());
  return (
    <PageScrolls value={scrolls}>
      <ScrollView
        {...scrollProps}
        scrollEventThrottle={50}
        onScroll={() => scrolls.next()}
        refreshControl={
          <RefreshControl
            refreshing={isRefreshing}
            colors={color ? [color] : undefined}
            tintColor={color}
            onRefresh={onRefresh}
          />
        }
      />
    </PageScrolls>
  );
};
