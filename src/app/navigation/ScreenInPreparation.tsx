/*
 * Draws a placeholder page: a header and, in the middle, one translated line of text. The route
 * tells which screen it stands for, so one component can serve many route names.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { PageHeader } from '@/app/page/PageHeader';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';
import { isDrawerRoute } from './navigationService';

/** What the menu calls the screens that it leads to. */
const TITLES: Readonly<Record<string, string>> = {
  BattleList: 'battle',
  ChatBot: 'chatBot',
  Coaching: 'coaching',
  SessionList: 'session',
  SuggestContent: 'suggestContent',
  TeamManagement: 'teamManagement',
  TipsEditList: 'tips',
};

/** Stands where a screen has no content yet, and says so. */
export default function ScreenInPreparation() {
  const t = useTranslate();
  const { name } = useRoute();
  // Decides whether the header offers the menu button.
  const isFirst = isDrawerRoute({ routeName: name, navigation: useNavigation() });
  // Undefined for a route that TITLES does not list, whatever its type says; the header then gets
  // no title instead of a key that ends in "undefined". BattleList gives
  // "global-user:menu-bar.header.battle".
  const title = TITLES[name];
  return (
    <View style={styles.page}>
      <PageHeader title={title && t(`global-user:menu-bar.header.${title}`)} showMenuButton={isFirst} />
      <View style={styles.content}>
        <Text style={styles.text}>{t('global-user:track.loadingInacessibleTitle')}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  text: { color: Tokens.color.text.neutral.primary, textAlign: 'center' },
});
