import type { Permission } from '@/platform/permissions/types';

/** A browser asks by itself when the camera comes on. Without one there are still films to import. */
export const usePermissions = (_permissions: readonly Permission[]): boolean => true;
