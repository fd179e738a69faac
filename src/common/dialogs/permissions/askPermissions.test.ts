/*
 * Runs askPermissions against a fake platform whose check and request read the same table, then
 * compares the folded answer and the names that were asked for.
 */
import { lastValueFrom } from 'rxjs';
import type { PermissionStatus } from '@/platform/permissions/types';
import { askPermissions } from './askPermissions';

const mockStatus = { camera: 'denied', microphone: 'denied' } as Record<string, PermissionStatus>;
const mockAsked: string[] = [];
jest.mock('@/platform/permissions/permissions', () => ({
  checkPermission: async (name: string) => mockStatus[name],
  requestPermission: async (name: string) => {
    mockAsked.push(name);
    return mockStatus[name];
  },
}));

it.each([
  ['granted', 'granted', 'granted', 2],
  ['granted', 'denied', 'denied', 2],
  ['denied', 'blocked', 'blocked', 0],
  ['granted', 'unavailable', 'unavailable', 2],
] as const)(
  'a camera that is %s and a microphone that is %s are %s',
  async (camera, microphone, all, nbAsked) => {
    // The mocked functions hold on to this object and to the list of names, so both are changed in
    // place. A list left full would carry the names of one row into the next.
    Object.assign(mockStatus, { camera, microphone });
    mockAsked.length = 0;
    expect(await lastValueFrom(askPermissions(['camera', 'microphone']))).toBe(all);
    expect(mockAsked).toEqual(['camera', 'microphone'].slice(0, nbAsked));
  },
);
