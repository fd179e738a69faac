import { launchImageLibraryAsync } from 'expo-image-picker';

const mockWidths: number[] = [];
jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
  ImageManipulator: {
    manipulate: () => ({
      resize: ({ width }: { readonly width: number }) => {
        mockWidths.push(width);
        const saveAsync = async () => ({ uri: 'small', width, height: width });
        return { renderAsync: async () => ({ saveAsync, release: () => undefined }) };
      },
      release: () => undefined,
    }),
  },
}));

const { pickFromLibrary } = jest.requireActual<typeof import('./pickPicture')>('./pickPicture.native');

it.each([
  ['a square of a camera', { width: 3000, height: 3000 }, false, 'small', 800],
  ['a small picture', { width: 640, height: 640 }, false, 'large', undefined],
  ['an upright picture that keeps its form', { width: 1500, height: 2000 }, true, 'small', 600],
])('fits %s into what is asked for', async (_name, size, keepsRatio, path, width) => {
  mockWidths.length = 0;
  jest
    .mocked(launchImageLibraryAsync)
    .mockResolvedValue({ canceled: false, assets: [{ uri: 'large', ...size }] });
  expect((await pickFromLibrary({ width: 800, height: 800, keepsRatio }))?.path).toBe(path);
  expect(mockWidths[0]).toBe(width);
});
