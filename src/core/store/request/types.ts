import type { HttpRequest, HttpResponse } from '@/platform/network/types';

/** What every endpoint knows of the moment it is called in. */
export interface RequestContext {
  readonly integrationType?: string;
  readonly accessToken?: string;
  readonly locale?: string;
  readonly appName?: string;
  readonly appVersion?: string;
  readonly appFlavour?: string;
  readonly previewContext?: string;
  readonly _ownerMemberId?: string;
  /** The account a member acts for, sent to the endpoints of the back office. */
  readonly actingUserId?: string;
  readonly actingAuthorisationId?: string;
  readonly actingUserGroupId?: string;
}

/** The service's base address with the number of an API version (1 when none is given). */
export type ApiUrl = (version?: number) => string;

/**
 * What the user did goes `now`. The lessons come `first`: home is drawn from them. Megabytes that home can do without for a
 * moment come `last`, after those.
 */
export type Turn = 'now' | 'first' | 'usual' | 'last';

export interface PreparedRequest extends HttpRequest {
  /** It signs in or out, or asks what everybody may know: its answer counts whichever session holds then. */
  readonly isNobodys?: boolean;
  readonly turn?: Turn;
}

/** An answer, with the language that the service was asked to speak. */
export interface ServiceAnswer<Body = unknown> extends HttpResponse<Body> {
  readonly locale?: string;
  /** It was only asked for: nothing was changed with it. */
  readonly isRead?: boolean;
  /** Tells the store which request it answers: what was changed since then is newer. */
  readonly readNumber?: number;
}

/** An endpoint, ready to be sent. `Answer` is the body of its response. */
export interface UrlBuilder<Answer = unknown> {
  (apiUrl: ApiUrl, context: RequestContext): PreparedRequest;
  /** Never set: it carries the type of the answer. */
  readonly answer?: Answer;
}

export type HeaderSetter = (
  headers: Readonly<Record<string, string>>,
  context: RequestContext,
) => Readonly<Record<string, string>>;
