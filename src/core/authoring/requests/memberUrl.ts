/*
 * Puts "member" before a path and hands it to the builder of the given method, together with the
 * query, the body and the acting identifiers from the context.
 */
import type { UrlBuilder } from '@/core/store/request/types';
import { del, get, post, put } from '@/core/store/request/urlBuilder';

interface MemberRequest {
  readonly query?: Readonly<Record<string, string | number | boolean | null | undefined>>;
  readonly body?: unknown;
}

const methods = { GET: get, POST: post, PUT: put, DELETE: del };

/** An endpoint of the back office: it learns on whose behalf the member acts. */
export const memberUrl =
  <Answer>(
    method: keyof typeof methods,
    path: readonly (string | number)[],
    { query, body }: MemberRequest = {},
  ): UrlBuilder<Answer> =>
  (apiUrl, context) => {
    const { actingUserId, actingAuthorisationId } = context;
    // Numbers in the path become strings. The acting identifiers come after the caller's query, so
    // a query field of the same name cannot replace them.
    return methods[method]<Answer>(() => ['member', ...path.map(String)], {
      query: { ...query, actingUserId, actingAuthorisationId },
      body,
    })(apiUrl, context);
  };
