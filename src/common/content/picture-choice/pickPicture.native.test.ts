/*
 * Checks which cut and which resize the native library picker asks for, given the size of the
 * picked picture and the options. The picker and the manipulator are mocked, so the numbers passed
 * to them are compared and no pixels are. In each case undefined stands for a step that must not
 * happen.
 */
import { launchImageLibraryAsync } from 'expo-image-picker';

/**
 * Jest lifts the mock factories above the imports and lets them refer to outer variables whose
 * names begin with "mock".
 */
const mockCrop = jest.fn();
const mockResize = jest.fn();
jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
  ImageManipulator: {
    manipulate: () => ({
      crop: mockCrop,
      resize: mockResize,
      renderAsync: async () => ({ saveAsync: async () => ({ uri: 'changed' }), release: () => undefined }),
      release: () => undefined,
    }),
  },
}));

/**
 * Named with its platform ending, so that the native variant is loaded whichever one the test run
 * would resolve to.
 */
const { pickFromLibrary } = jest.requireActual<typeof import('./pickPicture')>('./pickPicture.native');

const SQUARE = { width: 800, height: 800 };
const WIDE = { width: 2400, height: 1200 };

// The upright photo of 3000 x 4000 is cut to the ratio 2: the full width of 3000, a height of
// 1500, starting at (4000 - 1500) / 2 = 1250. The scale 2400 / 3000 then asks for a width of 2400.
it.each([
  ['a square of a camera', { width: 3000, height: 3000 }, SQUARE, undefined, 800],
  ['a small picture', { width: 640, height: 640 }, SQUARE, undefined, undefined],
  [
    'a picture that keeps its form',
    { width: 1500, height: 2000 },
    { ...SQUARE, keepsRatio: true },
    undefined,
    600,
  ],
  ['an upright photo', { width: 3000, height: 4000 }, WIDE, [3000, 1500, 0, 1250], 2400],
  ['a small upright photo', { width: 900, height: 1200 }, WIDE, [900, 450, 0, 375], undefined],
  ['a panorama', { width: 9000, height: 1200 }, WIDE, [2400, 1200, 3300, 0], undefined],
])('fits %s into what is asked for', async (_name, size, options, cut, resizedWidth) => {
  jest.clearAllMocks();
  jest
    .mocked(launchImageLibraryAsync)
    .mockResolvedValue({ canceled: false, assets: [{ uri: 'as it was', ...size }] });
  const image = await pickFromLibrary(options);
  expect(image?.path).toBe(cut || resizedWidth ? 'changed' : 'as it was');
  const [width, height, originX, originY] = cut ?? [];
  expect(mockCrop.mock.calls).toEqual(cut ? [[{ width, height, originX, originY }]] : []);
  expect(mockResize.mock.calls).toEqual(resizedWidth ? [[{ width: resizedWidth }]] : []);
});
