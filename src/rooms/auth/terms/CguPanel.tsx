/*
 * Shows the terms of a locale with the boxes to tick, and passes on the reader's answer. useTerms
 * supplies the text and the links, the reading box reports whether the end was reached, and the
 * rows change the ticks. The accept button is enabled once the needed ticks are there, but a press
 * before the text was read just brings a warning. For a signed-in user the acceptance is saved
 * before onCugAccepted is called; otherwise the callback follows directly. Refusing and closing
 * share onCguRefused.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { lastValueFrom } from 'rxjs';
import { getIsTrackingDisabled } from '@/core/context/configuration/devices';
import { acceptCgus } from '@/core/learner-api/profile/termsAcceptance';
import { updateAnalytic } from '@/core/learner-api/profile/userSettings';
import { isUserLogged } from '@/core/model/user/users';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { palette } from '@/design-system/earlier/palette';
import { defaultErrorToast, defaultWarningToast } from '@/design-system/toasts/toasts';
import { Look } from '@/design-system/tokens/look';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import { LanguageSwitch } from '@/rooms/auth/language/LanguageSwitch';
import { LoginLoader } from '@/rooms/auth/login/frame/LoginLoader';
import { LoginButton } from '@/rooms/auth/login/steps/LoginButton';
import { useTask } from '@/rooms/auth/useTask';
import { CguConsentRow } from './CguConsentRow';
import { CguPicto } from './CguPicto';
import { CguReadingBox } from './CguReadingBox';
import type { CguContent } from './termsRequests';
import { useTerms } from './useTerms';

interface CguPanelProps {
  readonly locale: string;
  readonly languageName: string;
  readonly mainColor: string;
  readonly readonly?: boolean;
  readonly isSmallMode?: boolean;
  /**
   * Only leaves out the accept button; how the rows look depends on readonly.
   */
  readonly cguAreAccepted?: boolean;
  readonly onCugAccepted?: (cguVersion: number) => void;
  readonly onCguRefused?: () => void;
}

/**
 * Tracking isn't among these: it is a free choice with a state of its own, and doesn't hold back
 * the accept button.
 */
type Consent = 'terms' | 'policy';

const ANALYTICS_PAGE =
  process.env.EXPO_PUBLIC_ANALYTICS_PAGE_URL || 'https://app.example.org/member/analytics';

/** What needs no tick counts as ticked. */
const isGiven = (content: CguContent | undefined, consent: Consent): boolean =>
  consent === 'terms'
    ? !content?.cguUrl || Boolean(content.cguAreReadOnly)
    : !content?.policyUrl || Boolean(content.policyAreReadOnly);

/** The terms to read, what to agree to, and the answer. */
export const CguPanel = ({
  locale,
  languageName,
  mainColor,
  readonly = false,
  isSmallMode = false,
  cguAreAccepted = false,
  onCugAccepted = () => {},
  onCguRefused = () => {},
}: CguPanelProps) => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const isLogged = useAppSelector(isUserLogged);
  const isTrackingDisabled = useAppSelector(getIsTrackingDisabled);
  const knownConsent = useAppSelector(
    ({ userProfile }) => userProfile.gdprTerms?.doesUserConsentTracking ?? true,
  );
  const { content, hasFailed, isLoading } = useTerms(locale);
  // Keeps the content object together with the ticks made for it. The two are compared by
  // identity, so useTerms has to return the same object from render to render while the text stays
  // the same, or the ticks would vanish.
  const [ticked, setTicked] = useState<{
    readonly content?: CguContent;
    readonly consents: readonly Consent[];
  }>({ consents: [] });
  // The profile gives just the starting value. A profile that changes while the panel is open
  // doesn't move the box.
  const [doesConsentTracking, setConsentTracking] = useState(knownConsent);
  // Changed by the reading box alone, once both its heights are known and when it is scrolled near
  // the end. Terms without a text have no such box, which is why accept asks for this only where
  // there is a text.
  const [isRead, setIsRead] = useState(false);
  const [isAccepting, run] = useTask();
  // Tells accept, after its wait, whether the panel is still mounted. It is a ref because the
  // running function would go on seeing the state of the render it came from.
  const isShown = useRef(false);
  // Set to true in the effect and not merely at creation: React may clean an effect up and run it
  // again for the same instance, as Strict Mode does in development, and the ref would then stay
  // false.
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  // Ticks belong to the text that was on the screen: another one starts without them.
  const consents = ticked.content === content ? ticked.consents : [];
  // What needs no tick is granted first. With a cguUrl to agree to and no policyUrl, the policy
  // holds from the start, and the one tick for the terms enables the button.
  const has = (consent: Consent): boolean => isGiven(content, consent) || consents.includes(consent);
  // Makes the handler for one consent. It starts from `consents` and not from ticked.consents, so
  // the first tick on a new text drops those of the former one. From ['terms'], toggling the
  // policy gives both, and toggling the terms gives an empty list.
  const toggle = (consent: Consent) => (): void =>
    setTicked({
      content,
      consents: consents.includes(consent)
        ? consents.filter((other) => other !== consent)
        : [...consents, consent],
    });
  const text = (name: string): string => t(`global-user:login.terms.${name}`);

  const accept = async (): Promise<void> => {
    if (!content) return;
    // The button can be pressed with all ticks in place and the text unread, so the check is made
    // here, where the reader can be told what is still to do. Terms that come as links alone pass.
    if (content.cguContent && !isRead) {
      defaultWarningToast({ text: t('global-user:tos.untilTheEnd') });
      return;
    }
    // Signed-out readers skip both requests; the version given to the callback is then all that
    // leaves the panel.
    if (isLogged) {
      // Where nobody is asked, nobody has agreed.
      if (!isTrackingDisabled) dispatch(updateAnalytic(doesConsentTracking)).subscribe({ error: () => {} });
      // Waited for, unlike the tracking choice above, whose errors are swallowed so that they
      // can't hold back the acceptance. If this one fails, the callback isn't reached and the
      // button's catch shows a toast. The default value lets a stream that completes without
      // emitting resolve, where lastValueFrom would otherwise reject.
      await lastValueFrom(dispatch(acceptCgus(content)), { defaultValue: undefined });
    }
    // Once accepted the page may have gone, and its reader be elsewhere.
    if (isShown.current) onCugAccepted(content.cguVersion);
  };

  // Terms that are only read, or that failed to load, leave nothing to refuse: the introduction
  // goes and the last button says close, though its handler stays the same.
  const isClosing = readonly || hasFailed;
  return (
    <View style={styles.column}>
      {content?.cguContent && !isLoading ? null : <CguPicto fill={mainColor} />}
      {isLoading ? (
        <LoginLoader
          label={t('global-user:tos.loading')}
          loaderColor={mainColor}
          wrapperStyle={styles.loader}
        />
      ) : (
        <>
          {isClosing || isSmallMode ? null : (
            <Body type="regular-3" style={styles.text}>
              {text('info')}
            </Body>
          )}
          {content?.cguContent ? (
            <View style={styles.box}>
              <LanguageSwitch
                hasContentLanguages
                name={languageName}
                mainColor={mainColor}
                style={styles.language}
              />
              <CguReadingBox
                text={content.cguContent}
                isUnread={!readonly && !isRead}
                onReadChange={setIsRead}
              />
            </View>
          ) : null}
        </>
      )}
      {hasFailed ? (
        <Body role="alert" type="regular-2" style={[styles.text, styles.error]}>
          {text('cguErrorMessage')}
        </Body>
      ) : (
        <View style={styles.rows}>
          {content?.cguUrl ? (
            <CguConsentRow
              url={content.cguUrl}
              text={`${text('acceptTermsLabelStart')} ${text('termsLabelLink')}`}
              clickableText={text('termsLabelLink')}
              mainColor={mainColor}
              isTicked={has('terms')}
              isReadOnly={readonly || content.cguAreReadOnly}
              onToggle={toggle('terms')}
            />
          ) : null}
          {content?.policyUrl ? (
            <CguConsentRow
              url={content.policyUrl}
              text={`${text('acceptPrivacyPolicyLabelStart')} ${text('privacyPolicyLink')}`}
              clickableText={text('privacyPolicyLink')}
              mainColor={mainColor}
              isTicked={has('policy')}
              isReadOnly={readonly || content.policyAreReadOnly}
              onToggle={toggle('policy')}
            />
          ) : null}
          {readonly || isTrackingDisabled ? null : (
            <CguConsentRow
              url={ANALYTICS_PAGE}
              text={text('acceptAnalyticsLabelStart')}
              clickableText={text('analyticsReadonlyLink')}
              mainColor={mainColor}
              isTicked={doesConsentTracking}
              onToggle={() => setConsentTracking(!doesConsentTracking)}
            />
          )}
        </View>
      )}
      {cguAreAccepted || hasFailed ? null : (
        <LoginButton
          label={t('global-user:accept')}
          mainColor={mainColor}
          isDisabled={!readonly && (isLoading || !has('terms') || !has('policy'))}
          isLoading={isAccepting}
          isSecondary={Boolean(content?.cguContent) && !isRead}
          onPress={() => run(() => accept().catch(() => defaultErrorToast()))}
        />
      )}
      <LoginButton
        label={t(`global-user:${isClosing ? 'close' : 'refuse'}`)}
        mainColor={mainColor}
        isSecondary
        onPress={onCguRefused}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  column: { flexGrow: 1, width: '100%', alignItems: 'center', gap: 12 },
  loader: { flex: 0, minHeight: 160, backgroundColor: 'transparent' },
  text: { textAlign: 'center', color: palette.darkBlue500 },
  error: { color: palette.dangerousRed500 },
  box: {
    flexGrow: 1,
    width: '100%',
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: Look.corner.field,
    borderColor: palette.darkBlue200,
    backgroundColor: 'white',
  },
  language: {
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    borderBottomWidth: 1,
    borderColor: palette.darkBlue100,
  },
  rows: { width: '100%' },
});
