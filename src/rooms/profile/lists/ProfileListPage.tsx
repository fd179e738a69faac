/*
 * Gives the lists of a profile their common frame: header, desktop layout, scroll view, and inside
 * it either the children or a message that there is nothing. The caller says whether the list is
 * empty and hands over the refresh state, which is used only in that case. Stored items thus stay
 * in view while a refresh runs.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { EmptyList } from '@/common/page/messages/EmptyList';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { PageHeader } from '@/common/page/PageHeader';
import type { Refreshing } from '@/common/page/useRefreshes';
import { isDesktop, isLargeScreen } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import type { IconComponent } from '@/design-system/icons/types';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface ProfileListPageProps {
  readonly title: string;
  readonly Icon: IconComponent;
  /**
   * Not worked out from the children: when true, they are ignored even if given.
   */
  readonly isEmpty: boolean;
  /**
   * Without the `global-user:` prefix, which is put in front below.
   */
  readonly emptyTextKey: string;
  readonly refreshing: Refreshing;
  readonly children?: ReactNode;
}

/** All that a profile holds of one kind. */
export const ProfileListPage = ({
  title,
  Icon,
  isEmpty,
  emptyTextKey,
  refreshing,
  children,
}: ProfileListPageProps) => {
  const t = useTranslate();
  const isLarge = useAppSelector(isLargeScreen);
  const hasOuterMargin = useAppSelector(isDesktop);
  // A large screen puts the list on a white card. Elsewhere the list grows to the full height,
  // which gives the empty message room.
  return (
    <View style={styles.page}>
      <PageHeader title={title} />
      <DesktopLayout>
        <ScrollView
          // Some of these lists hold nothing to press: keys can scroll them all the same.
          tabIndex={0}
          contentContainerStyle={[styles.content, isLarge && styles.large, hasOuterMargin && styles.desktop]}
        >
          <View style={isLarge ? styles.card : styles.list}>
            {isEmpty ? (
              <EmptyList refreshing={refreshing}>
                <ListMessage Icon={Icon} title={t(`global-user:${emptyTextKey}`)} />
              </EmptyList>
            ) : (
              children
            )}
          </View>
        </ScrollView>
      </DesktopLayout>
    </View>
  );
};

/**
 * `paddingHorizontal` outranks `padding` whatever their order, so a page that is both large and
 * desktop gets 30 above and below but 4 at the sides.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Look.color.page },
  content: { flexGrow: 1, padding: 16 },
  large: { padding: 30 },
  // Room for the card's shadow: the layout has the margin.
  desktop: { paddingHorizontal: 4 },
  list: { flexGrow: 1 },
  card: { padding: 24, borderRadius: Look.corner.card, backgroundColor: 'white', ...Tokens.shadow.soft },
});
