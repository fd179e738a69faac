// Camera, pictures and library. Nothing is seen, but they tell the app what real ones would.
(host) => {
  const { device, fs, path, permissions } = host;
  // In seconds; the picker multiplies it by 1000 and reports 10000.
  const LENGTH = 10;

  const cacheFile = (name) => path.join(device.folder, 'cache', name);
  // A second file of the same name replaces the first in the cache.
  const leave = (name, content) => {
    fs.writeFileSync(cacheFile(name), content);
    return `file://${cacheFile(name)}`;
  };

  /** The system lays a copy of what was picked into the app's cache. */
  const pick = async ({ mediaTypes = [] } = {}) => {
    const { pickedFile } = device;
    // With no file laid ready, the user counts as having closed the picker.
    if (!pickedFile) return { canceled: true, assets: null };
    const uri = leave(path.basename(pickedFile), fs.readFileSync(pickedFile));
    const isFilm = mediaTypes.includes('videos');
    const asset = {
      uri,
      type: isFilm ? 'video' : 'image',
      mimeType: isFilm ? 'video/mp4' : 'image/jpeg',
      duration: isFilm ? LENGTH * 1000 : null,
      width: 640,
      height: 480,
      fileSize: fs.statSync(pickedFile).size,
    };
    return { canceled: false, assets: [asset] };
  };

  let nbPictures = 0;
  const savePicture = async () => {
    // Numbered so that a new picture doesn't overwrite the one before: `picture-1.jpg`, then
    // `picture-2.jpg`.
    nbPictures += 1;
    return { uri: leave(`picture-${nbPictures}.jpg`, 'picture'), width: 640, height: 360 };
  };

  // Does nothing until a recording has begun, so stopping too early has no effect.
  let endFilm = () => {};
  const film = () =>
    new Promise((resolve) => {
      // The recording's promise stays open until `stopRecording` calls this, and only then is the
      // file of 4000 bytes written.
      endFilm = () => resolve({ uri: leave('film.mp4', 'film'.repeat(1000)) });
    });

  // `{ CameraPermissionsAsync: 'camera' }` becomes `getCameraPermissionsAsync`, which tells, and
  // `requestCameraPermissionsAsync`, which asks.
  const asking = (entries) =>
    Object.fromEntries(
      Object.entries(entries).flatMap(([functionName, permission]) => [
        [`get${functionName}`, async () => permissions.tell(permission)],
        [`request${functionName}`, async () => permissions.ask(permission)],
      ]),
    );

  return {
    ExpoImageManipulator: {
      manipulate: () => ({
        crop() {
          // Returns itself so that calls can be chained; the saved picture has the same size
          // whatever was asked.
          return this;
        },
        resize() {
          return this;
        },
        renderAsync: async () => ({ saveAsync: savePicture, release() {} }),
        release() {},
      }),
    },
    ExponentImagePicker: {
      launchCameraAsync: pick,
      launchImageLibraryAsync: pick,
      ...asking({ CameraPermissionsAsync: 'camera', MediaLibraryPermissionsAsync: 'mediaLibrary' }),
    },
    ExpoCamera: {
      ViewPrototypes: { ExpoCamera: { record: film, stopRecording: async () => endFilm() } },
      ...asking({ CameraPermissionsAsync: 'camera' }),
    },
  };
};
