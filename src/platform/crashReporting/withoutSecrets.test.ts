/*
 * Feeds `withoutSecrets` one nested report and compares the whole result, so that both lost
 * secrets and lost harmless values show.
 */
import { withoutSecrets } from './withoutSecrets';

it('blanks secrets in fields and in texts, and keeps the rest', () => {
  const report = withoutSecrets({
    message: 'GET /login?token=abc123&next=1 failed for alex@example.org (Bearer xyz)',
    request: { password: 'practice', headers: { authorization: 'Bearer xyz' }, status: 401 },
    lessons: [{ title: 'Fire' }],
  });

  // The closing bracket after `Bearer xyz` goes too, as the pattern takes everything up to the
  // next blank.
  expect(report).toEqual({
    message: 'GET /login?token=[removed]&next=1 failed for [removed] (Bearer [removed]',
    request: { password: '[removed]', headers: { authorization: '[removed]' }, status: 401 },
    lessons: [{ title: 'Fire' }],
  });
});
