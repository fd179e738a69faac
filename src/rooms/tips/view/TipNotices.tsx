/*
 * Two full pages that stand in for a tip: one while it is loading, one when there is none to show.
 * Both share the same centred page style and take their colour from the design in the store, and
 * neither needs any props.
 */
import { StyleSheet, Text, View } from 'react-native';
import { goBack } from '@/common/navigation/navigationService';
import { ListMessage } from '@/common/page/messages/ListMessage';
import { UnseenTitle } from '@/common/page/UnseenTitle';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { TvlTipsIcon } from '@/design-system/icons/product/TvlTipsIcon';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * The status role lets screen readers announce the text without moving the focus to it.
 */
export const TipLoadingView = () => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  return (
    <View role="status" style={styles.page}>
      <Text style={styles.text}>{t('global-user:tips.tipLoading')}</Text>
      <ActivityIndicator size={40} color={mainColor} />
    </View>
  );
};

/**
 * The way out is the navigation's own step back, so no close callback has to be passed in. The
 * heading is the general one for tips, as there is no tip to take a title from.
 */
export const TipNotFoundView = () => {
  const t = useTranslate();
  const mainColor = useAppSelector(getMainColor);
  return (
    <View style={styles.page}>
      <UnseenTitle title={t('global-user:menu-bar.header.tips')} />
      <View style={styles.message}>
        <View style={styles.lines}>
          <ListMessage Icon={TvlTipsIcon} title={t('global-user:tips.noTipFound')} />
        </View>
      </View>
      <APPLabelButtonDWQ
        size="large"
        variant="secondary-default"
        color={mainColor}
        label={t('global-user:close')}
        onPress={() => goBack()}
      />
    </View>
  );
};

/**
 * Both pages fill their parent and centre what they hold.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    backgroundColor: 'white',
  },
  // Else phones give it the whole height, which it takes where it stands alone.
  message: { flexDirection: 'row' },
  lines: { flexShrink: 1 },
  text: { ...Look.type.text, color: Look.color.hint },
});
