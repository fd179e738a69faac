import { lastValueFrom, type Observable } from 'rxjs';
import type { HttpResponse } from '@/platform/network/types';

/**
 * The answer of a request, as a promise: unlike a subscription of a screen it runs to its end whatever becomes of who
 * asked. Signing in removes the very screen that does it.
 */
export const answerOf = async <Answer>(
  request: Observable<HttpResponse<Answer>>,
): Promise<Answer | undefined> => {
  const response = await lastValueFrom(request, { defaultValue: undefined });
  return response?.body;
};
