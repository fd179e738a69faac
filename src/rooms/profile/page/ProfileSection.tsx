/*
 * Puts a title with an optional "show more" link above whatever children it gets. The caller cuts
 * the list and passes the count of what is left; this component only decides whether the link
 * shows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TitleWithShowMore } from '@/common/page/TitleWithShowMore';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';

interface ProfileSectionProps {
  readonly title: string;
  /**
   * Total minus shown, so it may be negative: 2 items with room for 4 give -2, which is passed on
   * as 0 and hides the link.
   */
  readonly nbrOfRemainingItems: number;
  /**
   * Keeps the link even when nothing remains.
   */
  readonly alwaysOffersMore?: boolean;
  readonly onShowMorePress: () => void;
  readonly children: ReactNode;
}

/** The first items of a list, under a title that leads to all of them. */
export const ProfileSection = ({
  title,
  nbrOfRemainingItems,
  alwaysOffersMore = false,
  onShowMorePress,
  children,
}: ProfileSectionProps) => (
  <View style={styles.section}>
    <TitleWithShowMore
      title={title}
      color={useAppSelector(getMainColor)}
      nbrOfRemainingItems={Math.max(0, nbrOfRemainingItems)}
      hideShowMore={nbrOfRemainingItems <= 0 && !alwaysOffersMore}
      onShowMorePress={onShowMorePress}
    />
    {children}
  </View>
);

const styles = StyleSheet.create({ section: { gap: 10 } });
