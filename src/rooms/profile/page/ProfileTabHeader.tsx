/*
 * Turns the profile's tab constants into a row of tabs with translated titles and reports presses
 * to the parent, which holds the selected tab.
 */
import { StyleSheet } from 'react-native';
import { PageTabs } from '@/common/page/tabs/PageTabs';
import { useTranslate } from '@/i18n/useTranslate';
import { USER_PROFILE_TABS, type UserProfileTab } from '../stats/profileStats';

interface ProfileTabHeaderProps {
  readonly selectedTab: UserProfileTab;
  readonly onTabPress: (tab: UserProfileTab) => void;
  readonly isLarge: boolean;
}

/**
 * Each constant is both the tab's id and the last part of its translation key, so a new one needs
 * a text too. The ids come from these constants alone, which is what the cast on press relies on.
 */
export const ProfileTabHeader = ({ selectedTab, onTabPress, isLarge }: ProfileTabHeaderProps) => {
  const t = useTranslate();
  return (
    <PageTabs
      tabs={Object.values(USER_PROFILE_TABS).map((tab) => ({
        id: tab,
        title: t(`global-user:userProfile.tabs.${tab}`),
      }))}
      activeId={selectedTab}
      onPress={(tab) => onTabPress(tab as UserProfileTab)}
      isLoose={isLarge}
      style={styles.row}
    />
  );
};

const styles = StyleSheet.create({ row: { backgroundColor: 'white' } });
