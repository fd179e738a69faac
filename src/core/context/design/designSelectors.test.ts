/*
 * Checks which design, logo and names the selectors give for small hand-made states. A situation
 * names only what matters to a case, and makeDesignState spreads it over the store slices that the
 * selectors read. The table covers the order in which colours are looked for; the tests after it
 * cover identity, logos, menus and lookups by id.
 */
import { OrderedMap } from 'immutable';
import type { Design, MemberConfig } from '@/core/model/records/organisation';
import type { AppState } from '@/core/store/state/AppState';
import {
  coachingEnabled,
  getDesign,
  getDesignById,
  getDesignName,
  getImagePopUpUrlStore,
  getImg,
  getMainColor,
  getMainColorText,
  getSelectedConfig,
  getSkillsConfig,
} from './designSelectors';

interface Situation {
  readonly designs?: Readonly<Record<string, Design | undefined>>;
  readonly selected?: string;
  readonly defaultDesign?: Design;
  readonly builtIn?: Design;
  readonly highContrast?: boolean;
}

/**
 * The member id differs from the configuration's own id, so that a test can tell which of the two
 * was returned: 'one' belongs to 'of-one'.
 */
const makeConfig = (id: string, design?: Design): MemberConfig => ({
  _id: id,
  _memberId: `of-${id}`,
  design,
});

/**
 * Only the slices that the selectors read are filled, hence the cast. The order of the designs
 * matters, because the last one is used when none is selected.
 */
const makeDesignState = ({ designs = {}, selected, defaultDesign, builtIn, highContrast }: Situation) =>
  ({
    appContext: { selectedDesign: selected },
    memberDesign: {
      allDesigns: OrderedMap(Object.entries(designs).map(([id, design]) => [id, makeConfig(id, design)])),
      defaultDesign,
    },
    appParams: { parameters: { memberConfig: builtIn && makeConfig('built-in', builtIn) } },
    userProfile: { highContrastMode: highContrast },
  }) as unknown as AppState;

const blue: Design = {
  mainColor: '#1a2b3c',
  mainColorText: 'white',
  highContrast: { mainHighContrastColor: 'black', mainHighContrastColorText: 'yellow' },
};
const plain: Design = { mainColor: '#c21a4c', mainColorText: 'white' };

// Each row gives the expected main colour and its text colour. With only `mainColor: 'red'` from
// the start, the text colour still comes from the fallback, '#ffffff'. The last row shows that a
// known design is never completed: an empty one gives undefined for both, although a default
// design is there.
it.each<[string, Situation, string | undefined, string | undefined]>([
  ['nothing is known', {}, '#00b1d0', '#ffffff'],
  ['nothing is known, in high contrast', { highContrast: true }, '#00b1d0', '#2AAB67'],
  ['the start gave a colour', { defaultDesign: { mainColor: 'red' } }, 'red', '#ffffff'],
  ['the build has a design', { builtIn: plain }, '#c21a4c', 'white'],
  ['one is selected', { designs: { blue, plain }, selected: 'blue', builtIn: plain }, '#1a2b3c', 'white'],
  ['none is selected: the last', { designs: { blue, plain } }, '#c21a4c', 'white'],
  ['an unknown one is selected', { designs: { plain, blue }, selected: 'gone' }, '#1a2b3c', 'white'],
  ['high contrast', { designs: { blue }, highContrast: true }, 'black', 'yellow'],
  ['high contrast without its colours', { designs: { plain }, highContrast: true }, '#c21a4c', 'white'],
  ['a design without colours', { designs: { empty: {} }, defaultDesign: plain }, undefined, undefined],
])('paints the app when %s', (_situation, situation, mainColor, mainColorText) => {
  const state = makeDesignState(situation);
  expect([getMainColor(state), getMainColorText(state)]).toEqual([mainColor, mainColorText]);
});

it('gives the same design until something of it changes', () => {
  const state = makeDesignState({ designs: { blue }, highContrast: true });
  // The copied state is a new object with the same slices, so the same design object must come
  // back; `toBe` compares identity, where `toEqual` would also accept a fresh copy.
  expect(getDesign({ ...state })).toBe(getDesign(state));
  expect(getSkillsConfig(state)).toBe(getSkillsConfig(makeDesignState({})));
});

it("never shows another organisation's logo for one that isn't known yet", () => {
  const companyLogo = [{ type: 'original' as const, url: 'https://example.org/logo.png' }];
  const designs = { one: { companyLogo } };
  expect(getImg(makeDesignState({ designs }))).toBe(companyLogo);
  expect(getImagePopUpUrlStore(makeDesignState({ designs }))).toBe(companyLogo[0]?.url);
  // The two selectors differ here on purpose: the logo is null for the unknown 'gone', while the
  // configuration falls back to the last one, 'one'.
  const unknown = makeDesignState({ designs, selected: 'gone' });
  expect(getImg(unknown)).toBeNull();
  expect(getSelectedConfig(unknown)?._id).toBe('one');
});

it('reads menus and lists of configurations', () => {
  const withMenu = (hidden?: boolean) =>
    makeDesignState({ designs: { one: { menuItems: [{ name: 'Coaching', hidden }] } } });
  // A menu item whose `hidden` is not set counts as visible; without any menu, coaching is off.
  expect([withMenu(), withMenu(false), withMenu(true), makeDesignState({})].map(coachingEnabled)).toEqual([
    true,
    true,
    false,
    false,
  ]);

  const configs = [makeConfig('one'), { ...makeConfig('two'), companyName: 'Two Ltd' }];
  expect(getDesignById(configs, 'two')?.companyName).toBe('Two Ltd');
  // Null means that there was nothing to search, undefined that the id was not found.
  expect([getDesignById([], 'two'), getDesignById(configs, 'three')]).toEqual([null, undefined]);
  expect([undefined, ...configs].map(getDesignName)).toEqual(['', 'of-one', 'Two Ltd']);
});
