import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import { USER_PROFILE_TABS, type UserProfileTab } from '../stats/profileStats';

interface ProfileTabHeaderProps {
  readonly selectedTab: UserProfileTab;
  readonly onTabPress: (tab: UserProfileTab) => void;
  readonly isLarge: boolean;
}

export const ProfileTabHeader = ({ selectedTab, onTabPress, isLarge }: ProfileTabHeaderProps) => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor) ?? Look.color.text;
  return (
    <View role="tablist" style={styles.row}>
      {Object.values(USER_PROFILE_TABS).map((tab) => (
        <Pressable
          key={tab}
          role="tab"
          aria-selected={tab === selectedTab}
          onPress={() => onTabPress(tab)}
          style={({ pressed }) => [
            styles.tab,
            isLarge ? styles.large : styles.half,
            { borderColor: tab === selectedTab ? mainColor : Look.color.line },
            pressed && styles.pressed,
          ]}
        >
          <Text style={[styles.label, isLarge && styles.largeLabel]}>
            {t(`global-user:userProfile.tabs.${tab}`)}
          </Text>
        </Pressable>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: 'white' },
  tab: { minHeight: 48, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 2 },
  half: { flex: 1 },
  large: { minWidth: 200 },
  pressed: { opacity: 0.6 },
  label: { ...Look.type.text, fontWeight: 'bold', color: Look.color.text },
  largeLabel: Look.type.title,
});
