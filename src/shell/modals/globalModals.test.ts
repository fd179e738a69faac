/*
 * Checks which single modal covers the app, if any. The first part builds states by hand and asks
 * getCurrentModal about each, which fixes the order of the questions when several are due at once.
 * The last test uses a real store and raises and hides portals through actions, because there the
 * order of events matters.
 */
import { List, OrderedMap } from 'immutable';
import { getCurrentPortal } from '@/common/dialogs/portals/modalSelectors';
import { hideCurrentPortal, hidePortal, PORTALS, showPortal } from '@/common/dialogs/portals/portals';
import type { Design, MemberConfig } from '@/core/model/records/organisation';
import { makeState } from '@/core/model/testing/makers';
import { LOGOUT } from '@/core/store/actions/appActionTypes';
import { buildReducers } from '@/core/store/reducers';
import type { AppState } from '@/core/store/state/AppState';
import { configureStore } from '@/core/store/store';
import { getCurrentModal } from './globalModals';

/**
 * What a case changes. The parts are laid over a user with nothing left to answer, so a case names
 * only what makes it differ.
 */
interface Session {
  readonly native?: Partial<AppState['appContextNatif']>;
  readonly context?: Partial<AppState['appContext']>;
  readonly profile?: Partial<AppState['userProfile']>;
  readonly design?: Design;
  readonly config?: Partial<MemberConfig>;
}

/** Alex, signed in to one organisation whose terms are at version 3, and were accepted. */
const open = ({ native, context, profile, design, config }: Session = {}) =>
  getCurrentModal(
    makeState({
      userProfile: {
        _id: 'alex',
        token: 'session',
        isAccountSecured: true,
        acceptedTosVersions: [{ _ownerMemberId: 'shop', version: 3 }],
        ...profile,
      },
      appContextNatif: { _ownerMemberId: 'shop', ...native },
      appContext: { allConfigs: [{ _id: 'look', _memberId: 'shop', tosVersion: 3, ...config }], ...context },
      memberDesign: {
        allDesigns: OrderedMap<string, MemberConfig>([['look', { _id: 'look', _memberId: 'shop', design }]]),
      },
    }),
  );

/**
 * The version is higher than the 3 that is asked for, but belongs to another organisation, so it
 * must not count.
 */
const oldTerms = { acceptedTosVersions: [{ _ownerMemberId: 'other', version: 5 }] };
/**
 * With this option due terms are shown by the account validation instead of the terms modal.
 */
const newLogin: Design = { memberOptions: ['new-login-app'] };
/**
 * Asks whose device it is as long as isSharedDevice is not set; false is an answer too.
 */
const mixedDevices: Design = { devices: { type: 'mixed' } };
/**
 * Makes the device question and the terms due together. The cases that add a flag to it show what
 * goes before both.
 */
const everything = { design: { ...newLogin, ...mixedDevices }, profile: oldTerms };

// Each row holds its title, the expected modal and the session. The first ones take one reason
// away at a time: with both flags need-login wins, without the first flag identity-check, and
// without either device-type.
it.each<readonly [string, string | null, Session]>([
  ['nothing to ask', null, {}],
  [
    'a session that is over goes first',
    'need-login',
    { ...everything, native: { showNeedLoginModal: true, showIdentityCheckModal: true } },
  ],
  ['then who it is', 'identity-check', { ...everything, native: { showIdentityCheckModal: true } }],
  ['then whose device it is', 'device-type', everything],
  ['a device is asked about once', null, { design: mixedDevices, native: { isSharedDevice: false } }],
  [
    'a running refresh holds that question back',
    null,
    { design: mixedDevices, native: { 'global-loading': true } },
  ],
  ['terms accepted for another organisation only', 'terms', { profile: oldTerms }],
  ['the same with the new sign-in', 'account-validation', { profile: oldTerms, design: newLogin }],
  [
    'terms accepted on this device',
    null,
    { profile: { ...oldTerms, acceptedTosVersionsLocal: [{ _ownerMemberId: 'shop', version: 3 }] } },
  ],
  ['terms without a version', null, { profile: oldTerms, config: { tosVersion: undefined } }],
  [
    'nobody is asked for terms in a preview',
    null,
    { profile: oldTerms, context: { integrationType: 'preview' } },
  ],
  [
    'an account to prove',
    'account-validation',
    { profile: { isAccountSecured: false }, config: { securityLevel: 'ENTERPRISE' } },
  ],
  ['terms opened from the settings', 'terms', { context: { displayCgus: true } }],
])('%s: %s', (_case, modal, session) => {
  expect(open(session)).toBe(modal);
});

it('tells of a new level though a portal that nothing draws was raised', () => {
  // The 50 points are past the 10 that the only avatar asks for, so there is a level to tell of.
  // The toast is the current portal but has no modal, and must not stand in its way.
  const state = makeState({
    userProfile: { _id: 'alex', token: 'session', points: 50 },
    appContextNatif: { _ownerMemberId: 'shop' },
    avatars: { avatars: OrderedMap([['seedling', { _id: 'seedling', rank: 1, points: 10 }]]) },
    portalSystem: { portals: List([{ type: 'toast', severity: 1, props: {} }]) },
  });
  expect(getCurrentModal(state)).toBe('avatar-evolution');
});

it('shows the most severe portal, else the latest, with the properties it was raised with', () => {
  // The real reducers, since the order and removal of portals is what is tested.
  const { dispatch, getState } = configureStore()(buildReducers());
  // The text marks each portal, so that two of the same type can be told apart.
  const raise = (type: string, text?: string) => dispatch(showPortal(type, { text }));
  // Reads the name and the text through separate selectors, which have to agree on the portal.
  const current = () => [getCurrentModal(getState()), getCurrentPortal(getState())?.props?.text];

  // A portal without a type must leave nothing behind; the full list further down would show it.
  dispatch(showPortal(undefined));
  raise(PORTALS.DELETION_MODAL, 'Delete?');
  raise(PORTALS.CONFIRM_MODAL, 'Leave?');
  // Neither outranks the other, so the later one is shown.
  expect(current()).toEqual(['confirm-modal', 'Leave?']);
  // Raising a type again brings it to the front with its new text.
  raise(PORTALS.DELETION_MODAL, 'Delete all?');
  expect(current()).toEqual(['deletion-modal', 'Delete all?']);
  // Hiding goes by type, wherever the portal stands. The earlier deletion portal does not come
  // back either, as the list below shows.
  dispatch(hidePortal(PORTALS.DELETION_MODAL));
  expect(current()).toEqual(['confirm-modal', 'Leave?']);

  dispatch(hideCurrentPortal());
  raise(PORTALS.APP_MEMBER_SELECTION);
  raise(PORTALS.CONFIRM_MODAL, 'Sure?');
  // Raised before the confirmation and still shown: here severity counts for more than being the
  // latest.
  expect(current()[0]).toBe('app-member-selection');
  // Takes the confirmation away and leaves the selection, although that is the one on show; the
  // selection goes when it is hidden by its type.
  dispatch(hideCurrentPortal());
  expect(
    getState()
      .portalSystem.portals.map(({ type }) => type)
      .toArray(),
  ).toEqual(['app-member-selection']);

  // A portal that nothing draws must not lock the app.
  raise('app-member-selection-of-another-version');
  // With the selection gone, only the unknown type is left, and it gives no modal.
  dispatch(hidePortal(PORTALS.APP_MEMBER_SELECTION));
  expect(current()[0]).toBeNull();

  // Asks for the portal and not the modal, which was null already: signing out has to empty the
  // list itself.
  dispatch({ type: LOGOUT });
  expect(getCurrentPortal(getState())).toBeNull();
});
