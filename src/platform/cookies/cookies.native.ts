import { memoryCookies } from './memoryCookies';

// A phone app has no page that could hold cookies.
export const { get: getCookie, set: setCookie, delete: deleteCookie } = memoryCookies;
