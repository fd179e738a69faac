/*
 * Runs `unpack` against a set of paths that stands in for the disk, with an unzip that leaves its
 * target behind and then throws. What is left in the set shows whether the package and the
 * half-unpacked folder have gone.
 */
import { BadPackage, NoRoom } from './failures';
import { unpack } from './packages.native';

const mockAllRoom = 1e9;
const mockFiles = new Set<string>();
/** Left while something lies there unpacked. */
let mockRoom = 0;
jest.mock('@/platform/files/files', () => ({
  DOCUMENT_DIR: '/documents/',
  removeFile: async (path: string) => void mockFiles.delete(path),
  // Room is short only while the half-unpacked folder lies there. `unpack` must therefore ask
  // before it clears up: afterwards it would see 1e9 again, and take a full phone for a broken
  // package.
  getFreeSpace: () => (mockFiles.has('/documents/offline/course.part') ? mockRoom : mockAllRoom),
}));
jest.mock('@/platform/zip/zip.native', () => ({
  getUnzippedSize: async () => 5000,
  unzip: async (_source: string, target: string) => {
    mockFiles.add(target);
    throw new Error('It stopped half-way');
  },
}));
jest.mock('@/platform/crashReporting/crashReporting', () => ({ captureException: () => {} }));

it.each([
  ['is broken, and goes', mockAllRoom / 2, BadPackage, []],
  ['for want of room waits for it', 0, NoRoom, ['/documents/offline/course.zip']],
])('a package that can not be unpacked %s', async (_case, room, failure, left) => {
  mockRoom = room;
  mockFiles.add('/documents/offline/course.zip');
  await expect(unpack('course.zip', async () => {})).rejects.toThrow(failure);
  expect([...mockFiles]).toEqual(left);
});

it('unpacks nothing that does not fit', async () => {
  mockFiles.add('/documents/offline/course.zip');
  const keepRoom = async (size: number): Promise<void> => {
    throw new NoRoom(`${size} bytes`);
  };
  await expect(unpack('course.zip', keepRoom)).rejects.toThrow('5000 bytes');
  expect([...mockFiles]).toEqual(['/documents/offline/course.zip']);
});
