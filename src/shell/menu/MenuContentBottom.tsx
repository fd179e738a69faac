/*
 * Draws the strip at the foot of the side menu: a support button at the start, and the app version
 * above a watermark at the end. It takes no props and reads what it shows from the store. The
 * button needs both the flag that says there is a support email and the email itself; without them
 * the version block still sits at the end, because its marginStart is auto.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SupportButton } from '@/common/page/support/SupportButton';
import { getAppParamsAppVersion } from '@/core/context/appParamsSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { useAppSelector } from '@/core/store/hooks';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';

/**
 * Stands in when the design brings no watermark of its own; an empty text counts as none too.
 */
const WATERMARK = 'Tavolen';

export const MenuContentBottom = () => {
  const t = useTranslate();
  const { mainColor, menuWatermark } = useAppSelector(getDesign);
  const support = useAppSelector(({ appContext }) => appContext.supportInfos);
  const appVersion = useAppSelector(getAppParamsAppVersion);
  return (
    <View style={styles.bottom}>
      {support?.hasSupportEmail && support.email ? (
        <SupportButton text={t('global-user:menu-bar.support.buttonLabel')} address={support.email} />
      ) : null}
      <View style={styles.build}>
        <Text
          aria-label={t('global-user:menu-bar.support.appVersion', { appVersion })}
          style={[styles.text, { color: mainColor }]}
        >
          v. {appVersion}
        </Text>
        <Text style={styles.text}>{menuWatermark || WATERMARK}</Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bottom: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    padding: 8,
    borderTopWidth: 1,
    borderTopColor: Look.color.line,
  },
  build: { marginStart: 'auto', alignItems: 'flex-end' },
  text: { ...Look.type.fact, color: Look.color.hint },
});
