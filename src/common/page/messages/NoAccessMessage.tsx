/*
 * Fills a page with a card that holds a title, an optional text and up to two buttons. One writes
 * to the support address from the store, the other leads back, or home where there is nothing to
 * go back to. Store and navigation state alone decide which buttons show, so callers pass only the
 * words.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { getLaunchHome } from '@/common/navigation/launchHome';
import { goBack } from '@/common/navigation/navigationService';
import { goToHome } from '@/common/navigation/navigationThunks';
import { SupportButton } from '@/common/page/support/SupportButton';
import { getMainColor } from '@/core/context/design/designSelectors';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { LockSimpleIcon } from '@/design-system/icons/general/LockSimpleIcon';
import { Look } from '@/design-system/tokens/look';
import { Tokens } from '@/design-system/tokens/tokens';
import { useTranslate } from '@/i18n/useTranslate';

interface NoAccessMessageProps {
  readonly title: string;
  readonly text?: string;
}

/** In place of a page that is gone, or not for this user: who can help, and the way out. */
export const NoAccessMessage = ({ title, text }: NoAccessMessageProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // Decides both whether the button shows and what it does: back if there is a page before this
  // one, otherwise home. Needs a navigation context around it, as useNavigation throws without
  // one.
  const canGoBack = useNavigation().canGoBack();
  const mainColor = useAppSelector(getMainColor);
  // With a launch home set and nothing to go back to, the way out is left off; where going back is
  // possible it shows regardless of this.
  const isAllThereIs = useAppSelector(getLaunchHome) !== undefined;
  // The support button needs both the flag and an address that isn't empty; either one alone shows
  // nothing.
  const support = useAppSelector(({ appContext }) => appContext.supportInfos);
  return (
    <View style={styles.page}>
      <View style={styles.card}>
        <LockSimpleIcon size={50} color={Look.color.faint} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {text ? <Text style={styles.text}>{text}</Text> : null}
        {support?.hasSupportEmail && support.email ? (
          <SupportButton
            size="large"
            variant="secondary-default"
            text={t('global-user:track.contactSupport')}
            address={support.email}
          />
        ) : null}
        {(canGoBack || !isAllThereIs) && (
          <APPLabelButtonDWQ
            size="large"
            variant="primary-default"
            color={mainColor}
            label={t('global-user:track.backToHomeTrackInaccessible')}
            onPress={() => (canGoBack ? goBack() : dispatch(goToHome()))}
          />
        )}
      </View>
    </View>
  );
};

/**
 * The card takes the width inside the page's padding up to its maximum: 320 - 2 * 16 = 288 on a
 * page 320 wide, and 380 from 412 on.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  card: {
    width: '100%',
    maxWidth: 380,
    alignItems: 'center',
    gap: 14,
    padding: 24,
    borderRadius: Tokens.radius.lg,
    backgroundColor: 'white',
    ...Tokens.shadow.soft,
  },
  title: { ...Look.type.title, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
  text: { ...Look.type.text, textAlign: 'center', color: Look.color.hint },
});
