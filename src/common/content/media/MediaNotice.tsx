import { StyleSheet, Text, View } from 'react-native';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import type { Media } from './useMedia';

/** Why a film doesn't play. It goes on by itself when the line is back; somebody who knows better can ask at once. */
export const MediaNotice = ({ media }: { readonly media: Media }) => {
  const t = useTranslate();
  const text = media.isLost ? 'lesson.externalContent.errorMessage' : 'connection.noInternet';
  return (
    <View role="alert" style={styles.notice}>
      <Text style={styles.text}>{t(`global-user:${text}`)}</Text>
      <APPLabelButtonDWQ
        size="medium"
        variant="secondary-default"
        label={t('global-user:retry')}
        onPress={media.retry}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  notice: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  text: { ...Look.type.text, textAlign: 'center', color: 'white' },
});
