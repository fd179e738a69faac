/*
 * Shows the page for a user without a group and offers the ways on: fetch everything again, sign
 * out, join a demo group, or write to support. The page asks for the demo groups when it mounts
 * and reads them back from the store, and the panel for joining appears only once there are some.
 * Retrying and joining both end in a full refresh, whose results arrive through the store too.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { concatMap, count, noop } from 'rxjs';
import { goToDefaultHomeRoute } from '@/common/navigation/navigationThunks';
import { GatePage } from '@/common/page/GatePage';
import { showRequestFailure } from '@/common/page/messages/showRequestFailure';
import { SupportButton } from '@/common/page/support/SupportButton';
import { signOut } from '@/common/session/sessionThunks';
import { getCurrentAppVersion, getSupportEmail, hasSupportEmail } from '@/core/context/appInfoSelectors';
import { getAppParamsAppVersion } from '@/core/context/appParamsSelectors';
import { getDesign } from '@/core/context/design/designSelectors';
import { refreshAll } from '@/core/learner-api/fetchAll';
import { addUserToDemoGroup, fetchDemoGroups } from '@/core/learner-api/organisation/requests';
import { getConnectedAsField } from '@/core/model/user/names';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { APPLabelButtonDWQ } from '@/design-system/buttons/APPLabelButtonDWQ';
import { ActivityIndicator } from '@/design-system/controls/ActivityIndicator';
import { RocketLaunchIcon } from '@/design-system/icons/general/RocketLaunchIcon';
import { defaultWarningToast } from '@/design-system/toasts/toasts';
import { Tokens } from '@/design-system/tokens/tokens';
import { Body } from '@/design-system/typography/Body';
import { useTranslate } from '@/i18n/useTranslate';
import type { RequestFailure } from '@/platform/network/types';

const NO_DEMO_GROUP = "We didn't find any available demo groups";

/** Somebody may have been let in meanwhile, or the line was dead when the groups were fetched. */
const RetryButton = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor } = useAppSelector(getDesign);

  // The page gives way to a spinner meanwhile. The refresh as a whole never fails: without a line nothing answers.
  const retry = (): void => {
    // Counting turns the whole refresh into one number, emitted when it completes: three answers
    // give 3 and no message, none gives 0.
    dispatch(refreshAll())
      .pipe(count())
      .subscribe((answers) => {
        // The refresh hands over no error of its own here, so a failure is made up that says what
        // silence means: no network.
        if (!answers) showRequestFailure({ isNetworkError: true });
      });
  };
  return (
    <APPLabelButtonDWQ
      size="large"
      variant="secondary-default"
      color={mainColor}
      label={t('global-user:retry')}
      containerStyle={styles.button}
      style={styles.box}
      onPress={retry}
    />
  );
};

/**
 * Rendered only while there are demo groups. The colours are swapped against the page: the panel
 * takes the main colour, and its button takes the text colour with a label in the main one.
 */
const DemoAccessPanel = () => {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  // Spans the join and the refresh after it, so the button keeps loading until both are over.
  const [isJoining, setIsJoining] = useState(false);

  // Joins first and refreshes afterwards, as a refresh sent along with the join could be answered
  // without the new group.
  const join = (): void => {
    setIsJoining(true);
    // The refresh starts only when the join emits an answer; a join that fails skips it and goes
    // straight to the error handler.
    dispatch(addUserToDemoGroup())
      .pipe(concatMap(() => dispatch(refreshAll())))
      .subscribe({
        // An error ends the stream without completing it, so the loading state has to be reset
        // here as well. A 404 is told as a lack of demo groups, any other failure by the common
        // message.
        error: (failure: RequestFailure) => {
          setIsJoining(false);
          if (failure.status === 404) defaultWarningToast({ text: NO_DEMO_GROUP });
          else showRequestFailure(failure);
        },
        // Runs once, after the refresh has completed, and not for each of its answers.
        complete: () => {
          // The page stays where the refresh brought no group.
          setIsJoining(false);
          // Asked for in either case, with or without a new group.
          dispatch(goToDefaultHomeRoute());
        },
      });
  };
  return (
    <View style={[styles.demo, { backgroundColor: mainColor }]}>
      <RocketLaunchIcon size={48} color={mainColorText} />
      <Body type="bold-1" color={mainColorText} style={styles.centred}>
        {t('global-user:noGroupAccess.getDemoAccess')}
      </Body>
      <APPLabelButtonDWQ
        size="large"
        variant="primary-default"
        color={mainColorText}
        labelStyle={{ color: mainColor }}
        label={t('global-user:noGroupAccess.getDemoAccessBtn')}
        isLoading={isJoining}
        onPress={join}
      />
    </View>
  );
};

/** A signed-in user whom nobody has given anything to learn yet. */
export default function NoGroupAccess() {
  const t = useTranslate();
  const dispatch = useAppDispatch();
  const { mainColor, mainColorText } = useAppSelector(getDesign);
  const connectedAs = useAppSelector(({ userProfile }) => getConnectedAsField(userProfile));
  // The effect below fills these through the store; its subscription takes no values.
  const { demoGroups, demoStatus } = useAppSelector(({ userGroups }) => userGroups);
  const hasSupport = useAppSelector(hasSupportEmail);
  const supportEmail = useAppSelector(getSupportEmail);
  // An empty version falls through to the one from the parameters as well, which ?? would not do.
  const appVersion = useAppSelector((state) => getCurrentAppVersion(state) || getAppParamsAppVersion(state));

  // Runs on mount, as dispatch keeps its identity. The empty error handler is needed: RxJS throws
  // an error that no subscriber handles as an uncaught one.
  useEffect(() => {
    // Without an answer there is no trial to offer, which nobody misses.
    dispatch(fetchDemoGroups()).subscribe({ error: noop });
  }, [dispatch]);

  // The spinner shows only for a first load. Once groups are there, a further load leaves the
  // panel in place, and a load that ends without any leaves neither.
  return (
    <GatePage title={t('global-user:noGroupAccess.noGroupAccess')}>
      <Body type="regular-1">
        {t('global-user:noGroupAccess.connectedAs')}: <Body type="bold-1">{connectedAs}</Body>
      </Body>
      <View style={styles.buttons}>
        <RetryButton />
        <APPLabelButtonDWQ
          size="large"
          variant="primary-default"
          color={mainColor}
          labelStyle={{ color: mainColorText }}
          label={t('global-user:noGroupAccess.backToLogin')}
          containerStyle={styles.button}
          style={styles.box}
          onPress={() => dispatch(signOut())}
        />
      </View>
      {demoStatus === 'loading' && !demoGroups.length && <ActivityIndicator color={mainColor} />}
      {demoGroups.length > 0 && <DemoAccessPanel />}
      <View style={styles.footer}>
        <View style={styles.help}>
          <Body type="medium-2">{t('global-user:noGroupAccess.shouldAccess')}</Body>
          <Body type="regular-2">{t('global-user:noGroupAccess.moreInfos')}</Body>
        </View>
        <View style={styles.support}>
          {hasSupport && (
            <SupportButton text={t('global-user:noGroupAccess.helpBtn')} address={supportEmail} />
          )}
          <Body type="regular-3" color={Tokens.color.text.neutral.secondary}>
            v. {appVersion}
          </Body>
        </View>
      </View>
    </GatePage>
  );
}

/**
 * In the row, the container of a button grows and the box inside it fills that width, so both
 * styles are needed together.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: Tokens.spacing.md },
  button: { flexGrow: 1 },
  box: { width: '100%' },
  centred: { textAlign: 'center' },
  demo: {
    alignItems: 'center',
    gap: Tokens.spacing.md,
    padding: Tokens.spacing.xl,
    borderRadius: Tokens.radius.lg,
  },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Tokens.spacing.md,
    paddingTop: Tokens.spacing.lg,
    borderTopWidth: 1,
    borderTopColor: Tokens.color.border.neutral.tertiary,
  },
  help: { flex: 1 },
  support: { alignItems: 'center' },
});
