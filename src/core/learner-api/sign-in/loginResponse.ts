import type { Id } from '@/core/model/records/common';
import type { UserRecord } from '@/core/model/records/people';

/** The signed-in user's record with the session's token, or the second factor that is still to be shown. */
export interface LoginResponse extends Partial<UserRecord> {
  readonly memberId?: Id;
  readonly support?: { readonly email?: string; readonly hasSupportEmail?: boolean };
  readonly isMFAValidated?: boolean;
  readonly MFATokenId?: string;
}

/** Only a token makes a session: an answer that asks for a second factor is none. */
export const isSession = (answer: LoginResponse | undefined): boolean => Boolean(answer?.token);
