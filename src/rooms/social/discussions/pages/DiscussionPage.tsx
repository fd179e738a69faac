/*
 * Frames the discussion pages with a header and a layout that suits the width, and records the
 * visit as social activity. It also turns away from an address that its caller couldn't resolve,
 * so the callers need only pass isKnown and leave their content out.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { goBack } from '@/common/navigation/navigationService';
import { DesktopLayout } from '@/common/page/DesktopLayout';
import { PageHeader } from '@/common/page/PageHeader';
import { startSocialActivity } from '@/core/activity/activityActions';
import { useScreenActivity } from '@/core/activity/useActivity';
import { isDesktop } from '@/core/context/appContextSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface DiscussionPageProps {
  /** An address of a kind that doesn't exist leads nowhere. */
  readonly isKnown: boolean;
  readonly children?: ReactNode;
}

/** The page around what is said about a content. */
export const DiscussionPage = ({ isKnown, children }: DiscussionPageProps) => {
  useScreenActivity(startSocialActivity);
  const t = useTranslate();
  const isWide = useAppSelector(isDesktop);
  // Navigating is a side effect and so waits until after the render; until then the header stands
  // over an empty page.
  useEffect(() => {
    if (!isKnown) goBack();
  }, [isKnown]);
  return (
    <View style={styles.page}>
      <PageHeader title={t('global-user:chat.headerComments.title')} />
      <DesktopLayout>
        <View style={isWide ? styles.card : styles.page}>{children}</View>
      </DesktopLayout>
    </View>
  );
};

/**
 * On a desktop layout the content sits in a rounded card, where the hidden overflow keeps a
 * scrolling list inside the corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  card: {
    flex: 1,
    marginVertical: 30,
    marginHorizontal: 2,
    borderRadius: Look.corner.card,
    overflow: 'hidden',
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
});
