export interface HttpRequest {
  readonly method: 'GET' | 'POST' | 'PUT' | 'DELETE' | 'HEAD';
  readonly url: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body?: string | Blob | FormData;
  /** Milliseconds in which something must come; without it the platform decides. */
  readonly timeout?: number;
  /** The answer may be a plain text. */
  readonly isText?: boolean;
  /** The answer may have megabytes. */
  readonly isLong?: boolean;
}

export interface HttpResponse<Body = unknown> {
  readonly status: number;
  /** The parsed JSON; an empty record when the answer is empty. */
  readonly body: Body;
}

/**
 * What went wrong, as a plain record. It is dispatched, stored and reported, so it holds nothing of the request: that
 * one carries the typed password and the token.
 */
export interface RequestFailure {
  /** Absent when no answer came. */
  readonly status?: number;
  readonly response?: { readonly body: unknown };
  readonly isNetworkError: boolean;
  readonly message: string;
}
