/*
 * Turns the address and referer of a request into a page of links, one for each person in `people`
 * whose first name is offered.
 */
import { people } from './content/people';
import { page, type Reply } from './http/reply';

const DEVELOPMENT_APP = 'http://localhost:8081';
const OFFERED = ['Alex', 'Nora', 'Sam', 'Iris', 'Leo', 'Mia'];

const getOrigin = (address: string | null | undefined): string | undefined => {
  // Keeps `new URL` from throwing on a missing or relative address.
  const isWebAddress = /^https?:\/\//.test(address ?? '');
  return isWebAddress && address ? new URL(address).origin : undefined;
};

/** A customer's own sign-in page: whoever is chosen there goes back to the app with a token. */
export const showSignInPage = ({ searchParams }: URL, referer: string | undefined): Reply => {
  // The query wins over the referer. Of either only the origin is kept, without path or query.
  const app = getOrigin(searchParams.get('webAppUrl')) ?? getOrigin(referer) ?? DEVELOPMENT_APP;
  return page('Who are you?', (clean) =>
    people
      .filter(({ firstName }) => OFFERED.includes(firstName))
      .map(
        ({ firstName, lastName }) =>
          `<a href="${clean(`${app}/?token=login-${firstName.toLowerCase()}`)}">${clean(`${firstName} ${lastName}`)}</a>`,
      )
      .join(''),
  );
};
