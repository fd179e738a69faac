/*
 * Shows a short text of the terms on a scrolling page, with one button that dispatches goToLogin
 * instead of naming a route itself.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { goToLogin } from '@/common/navigation/navigationThunks';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';

export default function ShortTerms() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // The button's colour is read by a hook inside this JSX. That holds only while the return is
  // reached on each render: an early return above it would change the order of hooks.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Heading namespace="Vedo" level={2} aria-level={1}>
        {t('global-user:ownScreens.shortTerms')}
      </Heading>
      <Body type="regular-1">{t('global-user:ownScreens.termsText')}</Body>
      <APPLabelButtonDWQ
        variant="secondary-default"
        size="large"
        color={useAppSelector(getMainColor)}
        label={t('global-user:ownScreens.back')}
        onPress={() => dispatch(goToLogin())}
        containerStyle={styles.back}
      />
    </ScrollView>
  );
}

/**
 * The text stops at 640 and is centred, while the button keeps to the left edge of that column.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: Look.color.surface },
  content: { width: '100%', maxWidth: 640, alignSelf: 'center', gap: 16, padding: 24, paddingTop: 48 },
  back: { alignSelf: 'flex-start', marginTop: 8 },
});
