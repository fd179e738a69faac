const mockRelease = jest.fn();
const mockGenerate = jest.fn(async (seconds: readonly number[], _size: object) =>
  seconds.map((second) => ({ second, release: mockRelease })),
);
jest.mock('expo-image-picker', () => ({}));
jest.mock('expo-video', () => ({
  createVideoPlayer: () => ({
    // Answers while the listener is being added, so the film counts as loaded at once;
    // `statusChange` is never told.
    addListener: (event: string, tell: (film: object) => void) =>
      event === 'sourceLoad' && tell({ duration: 50, availableVideoTracks: [] }),
    generateThumbnailsAsync: mockGenerate,
    release: mockRelease,
  }),
}));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: {},
  ImageManipulator: {
    // The second ends up in the file name, which lets the test check the order of the results.
    manipulate: ({ second }: { readonly second: number }) => ({
      renderAsync: async () => ({ saveAsync: async () => ({ uri: `at-${second}` }), release: mockRelease }),
      release: mockRelease,
    }),
  },
}));
jest.mock('@/platform/files/files', () => ({}));
jest.mock('@/platform/ownFiles/ownFiles', () => ({ getFileAddress: (address: string) => address }));

const { takeStills, getFetchedFilmAddress } = jest.requireActual<typeof import('./films')>('./films.native');

it('takes small pictures of a long film, a few at a time, and gives all memory back', async () => {
  const times = Array.from({ length: 50 }, (_, second) => second * 1000);
  const shares: number[] = [];
  const stills = await takeStills('film', times, { side: 120, onProgress: (share) => shares.push(share) });
  expect(stills).toEqual(times.map((time) => `at-${time / 1000}`));
  // Batches of 20, 20 and 10 out of 50: 20/50, 40/50 and 50/50.
  expect(shares).toEqual([0.4, 0.8, 1]);
  // Twice the side of 120, so that a film twice as long one way still has 120 on its shorter side.
  expect(mockGenerate.mock.calls[0]?.[1]).toEqual({ maxWidth: 240, maxHeight: 240 });
  // Three for each picture, and the player.
  expect(mockRelease).toHaveBeenCalledTimes(3 * times.length + 1);
});

it('keeps films apart that have the same name', () => {
  const [one, other] = ['a', 'b'].map((tip) =>
    getFetchedFilmAddress(`https://files.example.org/${tip}/IMG_1.mp4`),
  );
  expect(one).not.toBe(other);
});
