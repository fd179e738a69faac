import { LINK_PRESSED } from '@/core/store/actions/appActionTypes';
import type { Thunk } from '@/core/store/types';
import { captureException } from '@/platform/crashReporting/crashReporting';
import { openLink } from '@/platform/links/links';

const VIEWER_SCHEMES = /^https?:\/\//i;
const SYSTEM_SCHEMES = /^(mailto|tel|sms):/i;

/**
 * Opens an address found in content: web pages in the app's viewer, mail and telephone with the system's. Any other
 * kind of address could run something, and is refused.
 */
export const linkPressed =
  (href: string): Thunk =>
  (dispatch, getState) => {
    // The viewer belongs to the signed-in app.
    const hasViewer = Boolean(getState().userProfile.token);
    const isPage = VIEWER_SCHEMES.test(href);
    if (isPage && hasViewer) dispatch({ type: LINK_PRESSED, href });
    else if (isPage || SYSTEM_SCHEMES.test(href)) openLink(href).catch(captureException);
  };

export const linkUnPressed = (): Thunk => (dispatch) => {
  dispatch({ type: LINK_PRESSED, href: null });
};
