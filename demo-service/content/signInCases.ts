import type { MemberConfig } from '../../src/core/model/records/organisation';
import { type Authored, NO_TEXT, t } from './authored';
import { id } from './ids';
import { MEDIA } from './media';
import type { SignInCase } from './people';

type Config = Authored<MemberConfig>;

const field = (
  name: string,
  type: 'string' | 'date' | 'enum' | 'boolean',
  label: ReturnType<typeof t>,
  more: object = {},
) => ({ name, type, label, description: NO_TEXT, displayConditions: [], values: [], ...more });

const COMPULSORY_FIELDS: Config['compulsoryFieldsInfos'] = [
  field('badgeNumber', 'string', t('Number on your badge', 'Numéro de votre badge')),
  field('firstDay', 'date', t('Your first day', 'Votre premier jour')),
  field('site', 'enum', t('Where you work', 'Votre lieu de travail'), {
    values: [
      { value: 'warehouse', label: t('Warehouse', 'Entrepôt') },
      { value: 'office', label: t('Office', 'Bureau') },
    ],
  }),
  // A compulsory box has to be ticked.
  field('safetyRules', 'boolean', t('I have read the safety rules', 'J’ai lu les règles de sécurité'), {
    displayConditions: [{ targetFieldName: 'site', values: ['warehouse'] }],
  }),
];

/** Settings of the organisation that are different for one account. */
export const OWN_SETTINGS: Readonly<Partial<Record<SignInCase, Partial<Config>>>> = {
  strict: { securityLevel: 'ENTERPRISE' },
  fields: { compulsoryFieldsInfos: COMPULSORY_FIELDS },
  choose: { userGroupSelectionRequired: true },
  assistant: { integration: { adaptiveConfig: { chatbotUrl: `${MEDIA}files/assistant.html` } } },
};

type Merge = readonly [status: 'pending' | 'completed' | 'error', seen: boolean];

/** How far the joining of two accounts of the same person has come. */
export const MERGES: Readonly<Partial<Record<SignInCase, Merge>>> = {
  double: ['pending', false],
  'double.mail': ['pending', true],
  'double.done': ['completed', false],
  'double.error': ['error', false],
};

/** The second account of whoever has one. */
export const DUPLICATE_OF: Readonly<Partial<Record<SignInCase, string>>> = {
  double: id('person', 35),
  'double.mail': id('person', 35),
  'double.done': id('person', 35),
  'double.error': id('person', 35),
};

/** Last digits of the telephone number. */
export const MOBILE_DIGITS: Readonly<Partial<Record<SignInCase, string>>> = { mfa: '42' };

/** What the outside directory says of its accounts. A text is a refusal. */
export const DIRECTORY: Readonly<
  Record<string, string | { readonly mustSecure?: boolean; readonly mustAccept?: boolean }>
> = {
  E2001: {},
  E2002: 'MUST_ASK_PASSWORD',
  E2003: 'NO_SUCH_LMS_ACCOUNT',
  E2004: { mustSecure: true },
  E2005: { mustAccept: true },
};

export const KNOWN_BY_DATA = {
  firstName: 'Ella',
  lastName: 'Novak',
  birthdate: '1990-05-17',
  countryCode: 'FRA',
  login: 'E1001',
};

/** What the app may show of the address that an identifier without e-mail writes to. */
export const HIDDEN_EMAIL = 'n…a@example.org';

export const CODES = { right: '12345', outdated: '99999' };
