/*
 * Defines the demo's user groups, from the plain ones to communities and groups that people can
 * join by themselves. group() lays down common defaults and then spreads the special fields over
 * them, so community() and selfRegistration() only need to return what differs. The form fields
 * come from field() in the same manner: defaults first, exceptions last. Other content refers to
 * groups by number through id('group', number), so a number must stay with its group.
 */
import type { FieldDefinition, UserGroup } from '../../src/core/model/records/organisation';
import type { TipType } from '../../src/core/model/records/tips';
import type { Sign } from '../media/drawings';
import { type Authored, NO_TEXT, type Text, t } from './authored';
import { id } from './ids';
import { picture } from './media';
import { CARE, COMPANY } from './organisationIds';

const START = '2025-01-06T08:00:00.000Z';

export const TIP_TYPES: readonly TipType[] = ['tips', 'information', 'question', 'podcast', 'product-sheet'];

/**
 * The identifier is left out because group() derives it from the number.
 */
type GroupFields = Omit<Partial<Authored<UserGroup>>, '_id'>;

/**
 * Wraps the record with facts that are not part of it: isOpen stands beside the record, so it is
 * added after group() has returned and not passed in its extra fields.
 */
export interface Group {
  readonly owner: string;
  readonly number: number;
  readonly isOpen?: boolean;
  readonly record: Authored<UserGroup>;
}

/**
 * With false the group is still a community, but user content is off as a whole and for every tip
 * type in TIP_TYPES; group 3 is made this way, group 2 with true.
 */
const community = (ugcEnabled: boolean): GroupFields => ({
  fluxCommunity: true,
  fluxCommunityConfig: {
    ugcEnabled,
    tipsTypeConfig: TIP_TYPES.map((tipType) => ({
      tipType,
      _restrictedUserGroupIds: [],
      requireValidation: false,
      isTipTypeEnabled: ugcEnabled,
    })),
    tipsPublicationAuthorizedGroups: [],
    pinnedItems: [],
  },
});

/**
 * Fields are optional and editable unless the last argument says otherwise. An enum field needs
 * possibleValues from there too, since the default list is empty.
 */
const field = (
  fieldDefinitionName: string,
  type: FieldDefinition['type'],
  label: Text,
  more: Partial<Authored<FieldDefinition>> = {},
): Authored<FieldDefinition> => ({
  fieldDefinitionName,
  type,
  required: false,
  readonly: false,
  label,
  description: NO_TEXT,
  placeholder: NO_TEXT,
  displayConditions: [],
  possibleValues: [],
  ...more,
});

/**
 * The values are referred to elsewhere as plain texts: group 7 presets night and group 8 presets
 * early, so renaming one here means renaming it there.
 */
const SHIFTS = [
  { value: 'early', label: t('Early', 'Matin') },
  { value: 'late', label: t('Late', 'Soir') },
  { value: 'night', label: t('Night', 'Nuit') },
];

const LICENCES = [
  { value: 'forklift', label: t('Forklift', 'Chariot élévateur') },
  { value: 'crane', label: t('Crane', 'Pont roulant') },
  { value: 'first-aid', label: t('First aid', 'Premiers secours') },
];

/**
 * Shared by the long form of group 1 and the short form of the self-registration groups, so a
 * change shows in both.
 */
const NAME = field('firstname', 'string', t('First name', 'Prénom'), { required: true });

/** One field of each type. */
const NEW_COLLEAGUE_FIELDS = [
  NAME,
  field('email', 'email', t('E-mail', 'E-mail'), { required: true }),
  field('locker', 'number', t('Number of the locker', 'Numéro du casier')),
  field('firstDay', 'date', t('First day', 'Premier jour'), { dateFormat: 'DD/MM/YYYY' }),
  field('driver', 'boolean', t('Drives to work', 'Vient en voiture')),
  field('shift', 'enum', t('Shift', 'Équipe'), { possibleValues: SHIFTS }),
  field('licences', 'enum-multi', t('Licences', 'Permis'), { possibleValues: LICENCES }),
];

/**
 * Two kinds of fields: the outer ones are fixed values that the group carries, such as site
 * warehouse and shift night for group 7; those in userCreationConfig are the questions of the
 * form.
 */
const selfRegistration = (site: string, shift: string): GroupFields => ({
  fields: [
    { fieldDefinitionName: 'site', value: site },
    { fieldDefinitionName: 'shift', value: shift },
  ],
  userCreationConfig: {
    fields: [NAME, field('locker', 'number', t('Number of your locker', 'Numéro de votre casier'))],
    maxNumberUsers: 100,
  },
});

/**
 * The number serves as identifier and as rank, so it also sets the group's place by rank. The
 * extra fields come last and win over the defaults: group 1 turns isPrimaryGroup to true this way.
 * The owner is the company unless given, as for group 20.
 */
const group = (
  number: number,
  title: Text,
  sign: Sign,
  colour: string,
  more: GroupFields = {},
  owner = COMPANY,
): Group => ({
  owner,
  number,
  record: {
    _id: id('group', number),
    title,
    icons: picture(sign, colour),
    rank: number,
    creationDate: START,
    lastUpdate: START,
    isPrimaryGroup: false,
    rankingMode: 'none',
    ...more,
  },
});

export const groups: readonly Group[] = [
  group(1, t('Warehouse team', "Équipe de l'entrepôt"), 'warehouse', 'blue', {
    isPrimaryGroup: true,
    rankingMode: 'userGlobalScore',
    userCreationConfig: { fields: NEW_COLLEAGUE_FIELDS, maxNumberUsers: 15 },
  }),
  group(2, t('Customer service', 'Service client'), 'headset', 'purple', community(true)),
  group(3, t('Safety circle', 'Cercle sécurité'), 'shield', 'green', community(false)),
  group(4, t('Apprentices', 'Apprentis'), 'helmet', 'yellow', { rankingMode: 'userGlobalScore' }),
  group(5, t('Mentors', 'Mentors'), 'handshake', 'teal'),
  group(6, t('Trial group', "Groupe d'essai"), 'star', 'blue', { demo: true }),
  {
    ...group(7, t('Night shift', 'Équipe de nuit'), 'moon', 'purple', selfRegistration('warehouse', 'night')),
    isOpen: true,
  },
  {
    ...group(8, t('Workshop', 'Atelier'), 'gear', 'yellow', selfRegistration('workshop', 'early')),
    isOpen: true,
  },
  group(20, t('Care team', 'Équipe de soins'), 'heart', 'green', { isPrimaryGroup: true }, CARE),
];

/** New people begin here. */
export const FIRST_GROUP = 2;
/**
 * Group 6 is the one whose record is marked demo.
 */
export const TRIAL_GROUP = id('group', 6);
