import type { UrlBuilder } from '@/core/store/request/types';
import { del, get, post, put } from '@/core/store/request/urlBuilder';

interface MemberRequest {
  readonly query?: Readonly<Record<string, string | number | boolean | readonly string[] | null | undefined>>;
  readonly body?: unknown;
  readonly version?: number;
  /** The member's own account, whoever they act for. */
  readonly isOwn?: boolean;
}

const methods = { GET: get, POST: post, PUT: put, DELETE: del };

/** An endpoint of the back office: it learns on whose behalf the member acts. */
export const memberUrl = <Answer>(
  method: keyof typeof methods,
  path: readonly (string | number)[],
  { isOwn = false, ...options }: MemberRequest = {},
): UrlBuilder<Answer> =>
  methods[method]<Answer>(() => ['member', ...path.map(String)], { ...options, isActing: !isOwn });
