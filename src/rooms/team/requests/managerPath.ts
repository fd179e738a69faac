/*
 * Builds the paths under which managers ask the service, and types the ids that requests take.
 */
import type { Id } from '@/core/model/records/common';

export interface InGroup {
  readonly userGroupId: Id;
}

export type UserInGroup = InGroup & { readonly userId: Id };

/** Where the service answers managers. */
export const managerPath =
  (...rest: readonly string[]) =>
  ({ segment }: { readonly segment: string }) => [segment, 'manager', ...rest];
