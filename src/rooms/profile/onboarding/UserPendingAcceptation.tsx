/*
 * Shows a waiting page with two ways on: signing out, or asking the server again whether the user
 * is still pending. Asking fetches the user and looks in the answer for the entry of the current
 * owner member. If that entry is still pending a warning toast says so; if not, this component
 * does nothing more itself and relies on the changed store. A local flag drives the button's
 * loading state for the length of the request.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GatePage } from '@/common/page/GatePage';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { signOut } from '@/common/session/sessionThunks';
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { fetchUser } from '@/core/learner-api/profile/requests';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { defaultWarningToast } from '@/design-system/toasts/toasts';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';

/** A manager has yet to let this user in. */
export default function UserPendingAcceptation() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // A user may have data for several members. This id picks the one entry that counts here, so a
  // pending state elsewhere raises no warning.
  const ownerId = useAppSelector(getCurrentOwnerMemberId);
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // Covers only the request that this page starts, not other fetches of the user.
  const [isAsking, setIsAsking] = useState(false);

  // Runs one check for each press. The flag goes up before the request starts and comes down at
  // either ending.
  const ask = (): void => {
    setIsAsking(true);
    dispatch(fetchUser()).subscribe({
      next: ({ body }) => {
        // Otherwise the page goes by itself: the stored user is no longer pending.
        if (body.dataForMember?.some(({ _ownerId, isPending }) => _ownerId === ownerId && isPending))
          defaultWarningToast({ text: t('global-user:onboarding.pendingState.retryFailed') });
      },
      // An observable that fails doesn't complete, so the flag has to be reset here as well as in
      // complete. Otherwise the button would go on loading after a failure.
      error: (failure) => {
        showRequestFailure(failure);
        setIsAsking(false);
      },
      complete: () => setIsAsking(false),
    });
  };

  return (
    <GatePage title={t('global-user:onboarding.pendingState.sentence1')}>
      <Body type="regular-1">{t('global-user:onboarding.pendingState.sentence2')}</Body>
      <Body type="regular-1">{t('global-user:onboarding.pendingState.sentence3')}</Body>
      <View style={styles.buttons}>
        <APPLabelButtonDWQ
          size="large"
          variant="secondary-default"
          color={mainColor}
          label={t('global-user:quit')}
          containerStyle={styles.button}
          style={styles.box}
          onPress={() => dispatch(signOut())}
        />
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={mainColor}
          labelStyle={{ color: mainColorText }}
          label={t('global-user:continue')}
          containerStyle={styles.button}
          style={styles.box}
          isLoading={isAsking}
          onPress={ask}
        />
      </View>
    </GatePage>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: Tokens.spacing.md, marginTop: Tokens.spacing.md },
  button: { flexGrow: 1, flexBasis: 130 },
  box: { width: '100%' },
});
