/*
 * Turns the platform's promises about permissions into observables and folds the answers for a
 * list into one status. Asking first checks the whole list at once, and only when nothing is
 * blocked does it request each entry, including those already granted. A rejected platform promise
 * reaches the subscriber as an error.
 */
import { concatMap, defer, forkJoin, from, map, type Observable, of, reduce } from 'rxjs';
import * as platform from '@/platform/permissions/permissions';
import type { Permission, PermissionStatus } from '@/platform/permissions/types';

type Permissions = readonly Permission[];

/** The least of several answers. */
const fold = (statuses: readonly PermissionStatus[]): PermissionStatus => {
  // The order matters: blocked wins over denied, so denied and blocked give blocked. Without
  // either, a single unavailable among granted ones gives unavailable.
  for (const status of ['blocked', 'denied'] as const) if (statuses.includes(status)) return status;
  return statuses.every((status) => status === 'granted') ? 'granted' : 'unavailable';
};

/**
 * Deferring means that each subscription asks the platform afresh.
 */
export const checkPermission = (permission: Permission): Observable<PermissionStatus> =>
  defer(() => from(platform.checkPermission(permission)));
export const requestPermission = (permission: Permission): Observable<PermissionStatus> =>
  defer(() => from(platform.requestPermission(permission)));

/**
 * For an empty list forkJoin completes without a value, so nothing reaches the fold.
 */
export const checkPermissions = (permissions: Permissions): Observable<PermissionStatus> =>
  forkJoin(permissions.map(checkPermission)).pipe(map(fold));

/** One question after the other, in the order of the list. */
export const requestPermissions = (permissions: Permissions): Observable<PermissionStatus> =>
  from(permissions).pipe(
    concatMap(requestPermission),
    reduce<PermissionStatus, readonly PermissionStatus[]>((statuses, status) => [...statuses, status], []),
    map(fold),
  );

/** Asks for what is missing. What is blocked can't be asked for. */
export const askPermissions = (permissions: Permissions): Observable<PermissionStatus> =>
  checkPermissions(permissions).pipe(
    concatMap((status) => (status === 'blocked' ? of(status) : requestPermissions(permissions))),
  );
