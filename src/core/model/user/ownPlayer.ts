import type { Person } from '@/core/model/records/people';
import type { AppState } from '@/core/store/state/AppState';

/** The user as others see them in games. The account record keeps a picture that has been changed since. */
export const getOwnPlayer = ({ profiles, userProfile }: AppState): Partial<Person> =>
  (profiles.profiles.get('me')?.get('data') as Partial<Person> | undefined) ?? userProfile;
