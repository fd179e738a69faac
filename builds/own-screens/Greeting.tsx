/*
 * Draws a full-page welcome: a heading and an invitation on the design's main colour, then a card
 * with two buttons. Both buttons use the shared navigate function instead of a navigation prop,
 * one leading to the LoginExternal route and the other to Cgus, so the page needs no props.
 * Colours come from the store and words from translation keys.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { navigate } from '@/common/navigation/navigationService';
import { NOT_LOGGED_STACK_ROUTES } from '@/common/navigation/routes';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';

/** What one sees first: who invites, and the way in. */
export default function Greeting() {
  const t = useTranslate();
  // The default steps in only when mainColor is undefined, not when it is null or empty.
  // mainColorText has none and may reach the texts as undefined.
  const { mainColor = Look.color.brand, mainColorText } = useAppSelector(getDesign);
  return (
    <ScrollView style={{ backgroundColor: mainColor }} contentContainerStyle={styles.page}>
      <View style={styles.words}>
        <Heading namespace="Ares" level={1} aria-level={1} color={mainColorText}>
          {t('global-user:ownScreens.greeting')}
        </Heading>
        <Body type="regular-1" color={mainColorText}>
          {t('global-user:ownScreens.invitation')}
        </Body>
      </View>
      <View style={styles.ways}>
        <APPLabelButtonDWQ
          variant="primary-default"
          size="large"
          color={mainColor}
          label={t('global-user:ownScreens.enter')}
          onPress={() => navigate(NOT_LOGGED_STACK_ROUTES.LoginExternal)}
          style={styles.way}
        />
        <APPLabelButtonDWQ
          variant="ghost-default"
          size="large"
          color={mainColor}
          label={t('global-user:ownScreens.terms')}
          onPress={() => navigate(NOT_LOGGED_STACK_ROUTES.Cgus)}
          style={styles.way}
        />
      </View>
    </ScrollView>
  );
}

/**
 * flexGrow lets the content fill the screen and stay centred when it is short, yet scroll when it
 * is taller. Both blocks stop at 480, so their edges line up on a wide screen.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', gap: 40, padding: 24 },
  words: { width: '100%', maxWidth: 480, alignSelf: 'center', gap: 12 },
  ways: {
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    gap: 8,
    padding: 20,
    borderRadius: Look.corner.card,
    backgroundColor: Look.color.surface,
  },
  way: { width: '100%' },
});
