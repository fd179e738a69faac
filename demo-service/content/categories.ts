import { id } from './ids';
import { squarePicture } from './media';
import { t } from './text';

const START = '2025-01-06T08:00:00.000Z';

const category = (
  number: number,
  name: ReturnType<typeof t>,
  sign?: string,
  colour?: string,
  parent?: number,
) => ({
  _id: id('category', number),
  name,
  _parentIds: parent ? [id('category', parent)] : [],
  icons: sign ? squarePicture(sign, colour) : [],
  lastUpdate: START,
});

export const categories = [
  category(1, t('Safety', 'Sécurité'), 'shield-check', 'blue'),
  category(2, t('Fire', 'Incendie'), 'fire', 'red', 1),
  category(3, t('Machines', 'Machines'), 'gear-six', 'blue', 1),
  category(4, t('First aid', 'Premiers secours'), 'first-aid-kit', 'red'),
  category(5, t('Customer service', 'Service client'), 'headset', 'purple'),
  category(6, t('On the phone', 'Au téléphone'), 'phone-call', 'purple', 5),
  category(7, t('Data and privacy', 'Données et vie privée'), 'lock-key', 'teal'),
  category(8, t('Environment', 'Environnement')),
];
