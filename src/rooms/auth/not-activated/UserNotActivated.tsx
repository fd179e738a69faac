/*
 * Shows the page for a deactivated account and sends the request to get it back. The store's
 * reactivation record says who is asking and whether the request has gone out already. The button
 * runs the request as a task, which shows it as loading meanwhile; once the service has answered,
 * an action reports it to the store. The record's askForReactivationSend then decides between the
 * button and the confirmation.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isLargeScreen, isTabletteMode } from '@/core/context/appContextSelectors';
import { getUserAskForReactivation } from '@/core/context/appInfoSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { fallbackDesign } from '@/core/context/design/fallbackDesign';
import {
  CLEAN_ERROR_CODES_CONTAINER_CODE,
  SET_USER_ASK_FOR_REACTIVATION,
} from '@/core/store/actions/generalActionTypes';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { CheckCircleIcon } from '@/design-system/icons/general/CheckCircleIcon';
import { defaultErrorToast } from '@/design-system/toasts/toasts';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { Heading } from '@/design-system/typography/Heading';
import { useTranslate } from '@/i18n/useTranslate';
import { answerOf } from '@/rooms/auth/answerOf';
import { useHasRoomForPictures } from '@/rooms/auth/login/frame/useWindowRoom';
import { LoginButton } from '@/rooms/auth/login/steps/LoginButton';
import { useTask } from '@/rooms/auth/useTask';
import { DeactivatedIllustration } from './DeactivatedIllustration';
import { userAskForReactivation } from './reactivationRequest';

const { text: ink, background } = Tokens.color;

/**
 * Being a status, the row is read out by screen readers when it takes the button's place. The
 * centred style comes last in the list, so its alignSelf replaces the flex-start of the first.
 */
const RequestSent = ({ label, isCentred }: { readonly label: string; readonly isCentred: boolean }) => (
  <View role="status" style={[styles.sent, isCentred && styles.sentCentred]}>
    <CheckCircleIcon size={20} color={ink.success.secondary} weight="fill" />
    <Body type="bold-2" color={ink.success.secondary}>
      {label}
    </Body>
  </View>
);

/** Tells people whose account is deactivated why they can't sign in, and lets them ask for it back. */
export default function UserNotActivated() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  // Without a record all three are undefined: the page still appears, with the description that
  // mentions no e-mail.
  const { userId, email, askForReactivationSend } = useAppSelector(getUserAskForReactivation) ?? {};
  const { mainColor = fallbackDesign.mainColor } = useAppSelector(getDesign);
  const isTablet = useAppSelector(isTabletteMode);
  const isLarge = useAppSelector(isLargeScreen);
  // Only here does the picture stand beside the text. A large screen in tablet mode keeps the big
  // picture and heading but stacks them.
  const isWide = isLarge && !isTablet;
  const hasRoom = useHasRoomForPictures();
  const [isAsking, ask] = useTask();
  const text = (name: string): string => t(`global-user:userNotActivated.${name}`);

  useEffect(() => {
    // Whoever leaves this page must not be brought back to it.
    dispatch({ type: CLEAN_ERROR_CODES_CONTAINER_CODE });
  }, [dispatch]);

  const request = async (): Promise<void> => {
    // Thrown inside an async function, this becomes a rejection. The catch at the button turns it
    // into the error toast, and no request is sent.
    if (!userId) throw new Error('Nobody to ask for.');
    // The action below must wait for this answer. A failed request skips it, so the button stays
    // and the user can ask again.
    await answerOf(dispatch(userAskForReactivation(userId)));
    dispatch({ type: SET_USER_ASK_FOR_REACTIVATION });
  };
  const align = isLarge ? undefined : styles.centredText;

  return (
    <ScrollView style={styles.page} contentContainerStyle={[styles.content, isWide && styles.wide]}>
      {hasRoom && <DeactivatedIllustration color={mainColor} size={isLarge ? 320 : 214} />}
      <View style={[styles.column, !isWide && styles.centred]}>
        <Heading namespace="Vedo" level={isLarge ? 2 : 4} style={align}>
          {text('title')}
        </Heading>
        <Body type="regular-1" color={ink.neutral.secondary} style={align}>
          {text(email ? 'description' : 'descriptionWithoutEmail')}
        </Body>
        {askForReactivationSend ? (
          <RequestSent label={text('requestSent')} isCentred={!isWide} />
        ) : (
          <LoginButton
            label={text('button')}
            mainColor={mainColor}
            isLoading={isAsking}
            onPress={() => ask(() => request().catch(() => defaultErrorToast()))}
          />
        )}
        <Body type={isLarge ? 'regular-2' : 'regular-3'} color={ink.neutral.secondary} style={align}>
          {text('footer')}
        </Body>
      </View>
    </ScrollView>
  );
}

/**
 * flexGrow lets short content fill the page, so that it is centred vertically, while longer
 * content still scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 32, padding: 24 },
  wide: { flexDirection: 'row', gap: 64 },
  column: { flexShrink: 1, width: '100%', maxWidth: 440, gap: 20 },
  centred: { alignItems: 'center' },
  centredText: { textAlign: 'center' },
  sent: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: Tokens.radius.rounded,
    backgroundColor: background.success.default,
  },
  sentCentred: { alignSelf: 'center' },
});
