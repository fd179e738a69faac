import { fsaRequest } from '@/core/store/request/requestHelper';
import { toggleEmailNotif, toggleVideoAudioDescriptionMode, updateAnalytic } from './userSettings';

jest.mock('@/core/store/request/requestHelper', () => ({ fsaRequest: jest.fn(), apiRequest: jest.fn() }));

const USER = {
  _id: 'u1',
  points: 5,
  notificationsSettings: { notifications: { disabled: true } },
  gdprTerms: { doesUserConsentTracking: true },
};

it.each([
  [
    'e-mails off, phone notifications as they were',
    toggleEmailNotif(USER),
    { notificationsSettings: { emails: { disabled: true }, notifications: { disabled: true } } },
  ],
  ['no more tracking', updateAnalytic(USER, false), { gdprTerms: { doesUserConsentTracking: false } }],
  [
    'audio description on',
    toggleVideoAudioDescriptionMode(USER),
    { accessibilitySettings: { videoAudioDescriptionMode: true } },
  ],
])('stores the whole user at once and sends only the change: %s', (_name, thunk, change) => {
  thunk(jest.fn(), jest.fn());
  const [, , buildRequest, , stored] = jest.mocked(fsaRequest).mock.lastCall ?? [];
  expect(stored).toEqual({ ...USER, ...change });
  const { body } = buildRequest?.(() => 'https://service/api/v1', { accessToken: 'secret' }) ?? {};
  expect(JSON.parse(String(body))).toEqual(change);
});
