import { StyleSheet, Text, View } from 'react-native';
import { useTranslate } from '@/i18n/useTranslate';
import { useAppSelector } from '@/store/hooks';
import { getBuildDesign } from './buildDesign';

export default function LoginScreen() {
  const t = useTranslate();
  const { mainColor, mainColorText, baseline, message } = useAppSelector(getBuildDesign);

  return (
    <View style={[styles.page, { backgroundColor: mainColor }]}>
      <View style={styles.head}>
        <Text role="heading" aria-level={1} style={[styles.name, { color: mainColorText }]}>
          {baseline}
        </Text>
        <Text style={[styles.message, { color: mainColorText }]}>{message}</Text>
      </View>
      <View style={styles.panel}>
        <Text style={styles.label}>{t('global-user:login.loginConnect.emailLabel')}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { height: 160, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 32, fontWeight: '700' },
  message: { fontSize: 16, marginTop: 4 },
  panel: {
    flex: 1,
    backgroundColor: '#ffffff',
    borderTopLeftRadius: 25,
    borderTopRightRadius: 25,
    padding: 24,
  },
  label: { fontSize: 16 },
});
