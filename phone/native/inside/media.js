// Films, sounds, camera and library. Nothing is seen or heard, but they tell the app what real ones would.
(host, { SharedObject }) => {
  const { device, fs, path, permissions } = host;
  const LENGTH = 10;
  const TICK = 0.5;

  const cacheFile = (name) => path.join(device.folder, 'cache', name);
  const leave = (name, content) => {
    fs.writeFileSync(cacheFile(name), content);
    return `file://${cacheFile(name)}`;
  };

  class Player extends SharedObject {
    playing = false;
    currentTime = 0;
    duration = LENGTH;
    isLoaded = true;
    status = 'readyToPlay';
    constructor(source) {
      super();
      this.source = source;
      setTimeout(() => {
        this.emit('statusChange', { status: 'readyToPlay', oldStatus: 'loading' });
        const availableVideoTracks = [{ size: { width: 640, height: 360 } }];
        this.emit('sourceLoad', { duration: LENGTH, availableVideoTracks });
      }, 30);
    }
    get currentStatus() {
      const { playing, currentTime, duration, isLoaded } = this;
      return {
        playing,
        currentTime,
        duration,
        isLoaded,
        isBuffering: false,
        didJustFinish: currentTime >= duration,
      };
    }
    tell() {
      this.emit('playingChange', { isPlaying: this.playing });
      this.emit('timeUpdate', { currentTime: this.currentTime });
      this.emit('playbackStatusUpdate', this.currentStatus);
    }
    play() {
      if (this.playing) return;
      this.playing = true;
      this.tell();
      this.clock = setInterval(() => this.goOn(), TICK * 1000);
    }
    goOn() {
      this.currentTime += TICK;
      this.tell();
      if (this.currentTime < LENGTH) return;
      this.pause();
      this.emit('playToEnd');
    }
    pause() {
      clearInterval(this.clock);
      if (!this.playing) return;
      this.playing = false;
      this.tell();
    }
    release() {
      clearInterval(this.clock);
    }
    remove() {
      this.release();
    }
    replace(source) {
      this.source = source;
    }
    async replaceAsync(source) {
      this.replace(source);
    }
    async seekTo(time) {
      this.currentTime = time;
    }
    setPlaybackRate() {}
    async generateThumbnailsAsync(seconds) {
      return seconds.map(() => ({ release() {} }));
    }
  }

  class AudioRecorder extends SharedObject {
    isRecording = false;
    async prepareToRecordAsync() {
      this.uri = leave('recording.m4a', '');
    }
    record() {
      this.isRecording = true;
    }
    async stop() {
      leave('recording.m4a', 'sound');
      this.isRecording = false;
    }
    getStatus() {
      return { canRecord: true, isRecording: this.isRecording, durationMillis: 1000, url: this.uri };
    }
  }

  /** The system lays a copy of what was picked into the app's cache. */
  const pick = async ({ mediaTypes = [] } = {}) => {
    const { pickedFile } = device;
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
    nbPictures += 1;
    return { uri: leave(`picture-${nbPictures}.jpg`, 'picture'), width: 640, height: 360 };
  };

  let endFilm = () => {};
  const film = () =>
    new Promise((resolve) => {
      endFilm = () => resolve({ uri: leave('film.mp4', 'film'.repeat(1000)) });
    });

  const asking = (entries) =>
    Object.fromEntries(
      Object.entries(entries).flatMap(([functionName, permission]) => [
        [`get${functionName}`, async () => permissions.tell(permission)],
        [`request${functionName}`, async () => permissions.ask(permission)],
      ]),
    );

  return {
    ExpoAudio: {
      AudioPlayer: Player,
      AudioPlaylist: Player,
      AudioRecorder,
      setAudioModeAsync: async () => {},
      setIsAudioActiveAsync: async () => {},
      ...asking({ RecordingPermissionsAsync: 'microphone' }),
    },
    ExpoVideo: { VideoPlayer: Player, isPictureInPictureSupported: () => false },
    ExpoImageManipulator: {
      manipulate: () => ({
        crop() {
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
