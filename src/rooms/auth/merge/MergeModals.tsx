/*
 * Shows the cards that lead a user with two accounts through a merge. The mail card picks its view
 * by the store: without a merge token it offers to start, which requests the merge and fetches the
 * user again; with a token it waits for the e-mail's answer, asking at intervals and whenever the
 * user presses the button. The done and error cards tell how it ended. Closing any of these three
 * marks the merge as seen, while the reconnect card only hides its portal and can open the sign-on
 * modal in its place.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import { SimpleModal } from '@/common/dialogs/SimpleModal';
import { UserAvatarWithPoints } from '@/common/people/avatar/UserAvatarWithPoints';
import { getCurrentOwnerMemberId } from '@/core/context/appContextSelectors';
import { getMainColor } from '@/core/context/design/designSelectors';
import type { Id } from '@/core/model/records/common';
import { getOwnShortName } from '@/core/model/user/names';
import { getAccountMergeTokenId, getFirstDuplicateAccountUserId } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { HourglassMediumIcon } from '@/design-system/icons/general/HourglassMediumIcon';
import { UsersIcon } from '@/design-system/icons/general/UsersIcon';
import type { IconComponent } from '@/design-system/icons/types';
import { DialogContent } from '@/design-system/modals/DialogContent';
import { Look } from '@/design-system/tokens/look';
import { useTranslate } from '@/i18n/useTranslate';
import {
  checkMergeStatusAndFetchData,
  initMergeProcessAndUpdateData,
  sendMergeEmailAndUpdateData,
  updateMergeAccountSeenData,
} from './mergeAccountThunks';
import { pollingOnComplete } from './pollingOnComplete';
import { useMergeStep } from './useMergeStep';

/**
 * Milliseconds, and used twice between two checks: pollingOnComplete waits once after an answer
 * and once more before the next call. The first check comes 5 seconds after the token appears, the
 * second 10 seconds after the first one's answer.
 */
const CHECK_INTERVAL = 5000;

/**
 * isLink is taken out of the props because it only picks the size and variant; label, onPress and
 * isDisabled go through to the design system's button unchanged.
 */
const MergeButton = ({
  isLink = false,
  ...props
}: {
  label: string;
  onPress: () => void;
  isLink?: boolean;
  isDisabled?: boolean;
}) => (
  <APPLabelButtonDWQ
    {...props}
    labelLines={2}
    size={isLink ? 'medium' : 'large'}
    variant={isLink ? 'ghost-default' : 'primary-default'}
    color={useAppSelector(getMainColor)}
  />
);

interface MergeCardProps {
  readonly Icon?: IconComponent;
  readonly title?: string;
  readonly onClose: () => void;
  /**
   * Runs inside SimpleModal's own render function, so it must not call hooks. Content that needs
   * hooks is a component of its own, as the start and validation views are.
   */
  readonly children: (close: () => void) => ReactNode;
}

/**
 * Icon and title are optional: the done card passes neither and puts its heading below the avatar,
 * and the error card passes only an icon. The children get closeWithAnimation, so a button of
 * theirs can close the card as its frame does.
 */
const MergeCard = ({ Icon, title, onClose, children }: MergeCardProps) => {
  const mainColor = useAppSelector(getMainColor);
  return (
    <SimpleModal showCloseBtn onClose={onClose} containerStyle={styles.card}>
      {({ closeWithAnimation }) => (
        <DialogContent style={styles.content}>
          {Icon && <Icon size={48} color={mainColor} />}
          {title && (
            <Text role="heading" aria-level={2} style={[styles.title, { color: mainColor }]}>
              {title}
            </Text>
          )}
          {children(closeWithAnimation)}
        </DialogContent>
      )}
    </SimpleModal>
  );
};

/** Closing one of these modals says that it was read. */
const useMarkMergeSeen = () => {
  const dispatch = useAppDispatch();
  const ownerId = useAppSelector(getCurrentOwnerMemberId);
  return () => {
    // The empty error handler is needed: without one RxJS throws a failed request as an uncaught
    // error.
    dispatch(updateMergeAccountSeenData(ownerId)).subscribe({ error: () => {} });
  };
};

/**
 * Binds the texts of one modal: useMergeTexts('doneModal')('title') reads
 * global-user:mergeAccount.doneModal.title. Texts shared by several modals, such as the close
 * label, are read with the plain translate function instead.
 */
const useMergeTexts = (place: string) => {
  const t = useTranslate();
  return (name: string): string => t(`global-user:mergeAccount.${place}.${name}`);
};

export const MergeAccountDoneModal = () => {
  const t = useTranslate();
  const text = useMergeTexts('doneModal');
  const profile = useAppSelector(({ userProfile }) => userProfile);
  return (
    <MergeCard onClose={useMarkMergeSeen()}>
      {(close) => (
        <>
          <UserAvatarWithPoints size={100} hideProgressCircle isTouchable={false} />
          <Text style={styles.strong}>{getOwnShortName(profile)}</Text>
          <CheckCircleIcon size={28} weight="fill" color={Look.color.success} />
          <Text role="heading" aria-level={2} style={styles.title}>
            {text('title')}
          </Text>
          <Text style={styles.text}>{text('text')}</Text>
          <MergeButton label={t('global-user:close')} onPress={close} />
        </>
      )}
    </MergeCard>
  );
};

export const MergeAccountErrorModal = () => {
  const t = useTranslate();
  const text = useMergeTexts('errorModal');
  return (
    <MergeCard Icon={HourglassMediumIcon} onClose={useMarkMergeSeen()}>
      {(close) => (
        <>
          <Text style={styles.text}>{text('text')}</Text>
          <MergeButton label={t('global-user:close')} onPress={close} />
        </>
      )}
    </MergeCard>
  );
};

/**
 * The status role lets a screen reader read the text out when the row appears, without moving the
 * focus.
 */
const Waiting = ({ text }: { readonly text: string }) => (
  <View role="status" style={styles.waiting}>
    <ActivityIndicator color={useAppSelector(getMainColor)} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

/** Another account was found: is it the same person's? */
const MergeAccountStartView = ({ mergeIntoUserId }: { readonly mergeIntoUserId: Id }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const text = useMergeTexts('mailValidationModal');
  const email = useAppSelector(({ userProfile }) => userProfile.email);
  // While the step runs the button gives way to the waiting row, so the merge can't be started
  // twice. A failure clears the step, which brings the button back for another try.
  const { runningStep, run } = useMergeStep<'start'>();
  return (
    <>
      <Text style={styles.text}>{text('initTextFirstPart')}</Text>
      <Text style={styles.strong}>{email}</Text>
      <Text style={styles.text}>{text('initTextSecondPart')}</Text>
      {runningStep ? (
        <Waiting text={t('global-user:mergeAccount.loaderSendEmail')} />
      ) : (
        <MergeButton
          label={t('global-user:mergeAccount.sendEmailBtn')}
          onPress={() => run('start', dispatch(initMergeProcessAndUpdateData({ mergeIntoUserId })))}
        />
      )}
    </>
  );
};

/** The e-mail is on its way. */
const MergeAccountValidationView = ({ mergeTokenId }: { readonly mergeTokenId: string }) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const text = useMergeTexts('mailValidationModal');
  const email = useAppSelector(({ userProfile }) => userProfile.email);
  // Both buttons share this one step and are disabled while it is set. That matters because run
  // doesn't refuse a second action: it would replace the subscription, and the first one would no
  // longer be ended when the view goes away.
  const { runningStep, run } = useMergeStep<'send-email' | 'check-validation'>();
  // Without a running step this names the validation text, which does no harm, as the waiting row
  // isn't rendered then.
  const waitingFor = runningStep === 'send-email' ? 'loaderSendEmail' : 'loaderCheckValidation';
  return (
    <>
      <Text style={styles.text}>{text('validationText')}</Text>
      <Text style={styles.strong}>{email}</Text>
      {runningStep && <Waiting text={t(`global-user:mergeAccount.${waitingFor}`)} />}
      <MergeButton
        label={t('global-user:mergeAccount.validationBtn')}
        isDisabled={runningStep !== undefined}
        onPress={() => run('check-validation', dispatch(checkMergeStatusAndFetchData({ mergeTokenId })))}
      />
      <MergeButton
        isLink
        label={t('global-user:mergeAccount.sendEmailAgainBtn')}
        isDisabled={runningStep !== undefined}
        onPress={() => run('send-email', dispatch(sendMergeEmailAndUpdateData()))}
      />
    </>
  );
};

export const MergeAccountMailValidationModal = () => {
  const dispatch = useAppDispatch();
  const text = useMergeTexts('mailValidationModal');
  const mergeTokenId = useAppSelector(getAccountMergeTokenId);
  // Needed only for the start view. With neither a token nor a duplicate account the card shows
  // just its icon and title.
  const mergeIntoUserId = useAppSelector(getFirstDuplicateAccountUserId);

  useEffect(() => {
    // Before the merge is started there is nothing to ask about. The effect runs again once the
    // fetched user brings a token.
    if (!mergeTokenId) return undefined;
    const polling = pollingOnComplete({
      // A successful status starts the refresh but doesn't end the polling. It goes on until the
      // token changes or disappears, the modal is unmounted, or an error gets through. Answers
      // with an error status and network failures are mostly swallowed by the thunk, so a short
      // loss of connection doesn't stop it.
      observableFn: () => dispatch(checkMergeStatusAndFetchData({ mergeTokenId })),
      interval: CHECK_INTERVAL,
    }).subscribe({ error: () => {} });
    // Ends the timer and a check still under way, so no old token is asked about beside a new one.
    return () => polling.unsubscribe();
  }, [dispatch, mergeTokenId]);

  return (
    <MergeCard
      Icon={UsersIcon}
      title={text(mergeTokenId ? 'validationTitle' : 'initTitle')}
      onClose={useMarkMergeSeen()}
    >
      {() =>
        mergeTokenId ? (
          <MergeAccountValidationView mergeTokenId={mergeTokenId} />
        ) : (
          mergeIntoUserId && <MergeAccountStartView mergeIntoUserId={mergeIntoUserId} />
        )
      }
    </MergeCard>
  );
};

/** The company knows the user: signing in there brings everything together. */
export const MergeAccountReconnectModal = () => {
  const dispatch = useAppDispatch();
  const text = useMergeTexts('reconnectModal');
  // Unlike the other cards this one doesn't tell the service that it was read.
  const hide = () => dispatch(hidePortal(PORTALS.MERGE_ACCOUNT_RECONNECT));
  return (
    <MergeCard Icon={UsersIcon} title={text('title')} onClose={hide}>
      {() => (
        <>
          <Text style={styles.text}>{text('content')}</Text>
          <MergeButton
            label={text('loginBtn')}
            onPress={() => {
              // Takes this card away first, so that the sign-on modal doesn't stand on top of it.
              hide();
              dispatch(showPortal(PORTALS.SSO_LOGIN));
            }}
          />
        </>
      )}
    </MergeCard>
  );
};

/**
 * The card gives up its own padding because the content brings 24 at the sides and 32 above and
 * below.
 */
const styles = StyleSheet.create({
  card: { maxHeight: 720, padding: 0 },
  content: { alignItems: 'center', gap: 16, paddingHorizontal: 24, paddingVertical: 32 },
  title: { ...Look.type.title, fontWeight: 'bold', textAlign: 'center' },
  text: { ...Look.type.text, textAlign: 'center', color: Look.color.text },
  strong: { ...Look.type.text, fontWeight: 'bold', textAlign: 'center', color: Look.color.text },
  waiting: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
