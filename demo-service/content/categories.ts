/*
 * Lists the demo's categories, written with texts in both languages and linked to their parents by
 * id. The helper fills in what a category does not mention, so an entry names just what is special
 * about it.
 */
import type { Category } from '../../src/core/model/records/tracks';
import { type Authored, type Text, t } from './authored';
import { id } from './ids';
import { drawnIcon, squarePicture } from './media';

const START = '2025-01-06T08:00:00.000Z';

/**
 * `parent` is taken out of the options and becomes an id in `_parentIds`: 2 with parent 1 points
 * to `id('category', 1)`. The remaining options come last, so they replace defaults such as the
 * empty `icons`.
 */
const category = (
  number: number,
  name: Text,
  { parent, ...more }: Partial<Authored<Category>> & { readonly parent?: number } = {},
): Authored<Category> => ({
  _id: id('category', number),
  name,
  _parentIds: parent ? [id('category', parent)] : [],
  icons: [],
  lastUpdate: START,
  ...more,
});

export const categories = [
  category(1, t('Safety', 'Sécurité'), { icons: squarePicture('shield', 'blue') }),
  category(2, t('Fire', 'Incendie'), { parent: 1, icons: squarePicture('fire', 'red') }),
  category(3, t('Machines', 'Machines'), { parent: 1, icons: squarePicture('gear', 'blue') }),
  category(4, t('First aid', 'Premiers secours'), { svgIcon: drawnIcon('first-aid', 'red') }),
  category(5, t('Customer service', 'Service client'), { icons: squarePicture('headset', 'purple') }),
  category(6, t('On the phone', 'Au téléphone'), { parent: 5, icons: squarePicture('phone', 'purple') }),
  category(7, t('Data and privacy', 'Données et vie privée'), { icons: squarePicture('padlock', 'teal') }),
  category(8, t('Environment', 'Environnement')),
];
