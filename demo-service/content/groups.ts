import { id } from './ids';
import { picture } from './media';
import { CARE, COMPANY } from './organisationIds';
import { t } from './text';

const START = '2025-01-06T08:00:00.000Z';

const TIP_TYPES = ['tips', 'information', 'question', 'podcast', 'product-sheet'];

const community = (ugcEnabled: boolean) => ({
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

const group = (
  number: number,
  title: ReturnType<typeof t>,
  sign: string,
  colour: string,
  more: object = {},
  owner = COMPANY,
) => ({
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

export const groups = [
  group(1, t('Warehouse team', "Équipe de l'entrepôt"), 'warehouse', 'blue', {
    isPrimaryGroup: true,
    rankingMode: 'userGlobalScore',
  }),
  group(2, t('Customer service', 'Service client'), 'headset', 'purple', community(true)),
  group(3, t('Safety circle', 'Cercle sécurité'), 'shield-check', 'green', community(false)),
  group(4, t('Apprentices', 'Apprentis'), 'hard-hat', 'yellow'),
  group(5, t('Mentors', 'Mentors'), 'handshake', 'teal'),
  group(6, t('Trial group', "Groupe d'essai"), 'star', 'blue', { demo: true }),
  group(20, t('Care team', 'Équipe de soins'), 'heart', 'green', { isPrimaryGroup: true }, CARE),
];
