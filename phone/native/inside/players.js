// Films and sounds. Nothing is seen or heard, but what real players make people wait for, refuse or stop is played here.
(host, { SharedObject }) => {
  const { device, fs, line, path, permissions } = host;
  const isIos = device.os === 'ios';
  const getLength = () => device.mediaLength ?? 10;
  /** A film comes in slices: one that isn't there yet is a gap. */
  const SLICE = 2;
  const TICK = 250;
  /** A lost line is asked again for so long. */
  const PATIENCE = 2000;
  const wait = (delay) => new Promise((resolve) => setTimeout(resolve, delay));

  /** Reads a source as far as it has come: from the phone's files, or over the line. */
  class Source {
    received = 0;
    constructor(address) {
      this.address = address;
    }
    async read(slice) {
      if (device.mediaDelay) await wait(device.mediaDelay);
      if (this.address.startsWith('file:')) {
        const file = decodeURIComponent(this.address.replace('file://', ''));
        if (!fs.existsSync(file) || !fs.statSync(file).size) throw new Error('There is no such file');
        return;
      }
      const range = slice ? `bytes=${slice}-${slice}` : 'bytes=0-99';
      const { status } = await line.send({ url: this.address, headers: { range } }).answer;
      // A file shorter than its slices ends sooner.
      if (status >= 400 && status !== 416) throw new Error(`Response code: ${status}`);
    }
    async fetchNext() {
      const start = Date.now();
      for (;;) {
        try {
          await this.read(this.received / SLICE);
          this.received += SLICE;
          return;
        } catch (error) {
          const isLineLost = device.isOffline && !this.address.startsWith('file:');
          if (!isLineLost || Date.now() - start > PATIENCE) throw error;
          await wait(TICK);
        }
      }
    }
  }

  const players = new Set();
  const isFilm = (player) => player instanceof VideoPlayer;
  const isHeard = (player) => player.playing && !player.muted;
  const stopAll = (isMeant) => {
    for (const player of players) if (isMeant(player)) player.stopByItself();
  };

  /** Of the sound library, which knows of its own players alone. */
  const mode = { shouldPlayInBackground: false };
  const keepers = new Set();
  let isSessionActive = false;
  /** iPhones: without a session nothing of the app is heard any more, films included. */
  const endSession = () =>
    setTimeout(() => {
      const isUsed = keepers.size || [...players].some((player) => !isFilm(player) && player.playing);
      if (!isIos || !isSessionActive || isUsed) return;
      isSessionActive = false;
      stopAll(isFilm);
    }, 100);

  /** What the app knows of a player. One that it gave back answers nothing any more: whatever is asked of it throws. */
  const KNOWN_TO_APP = [
    ...['play', 'pause', 'replace', 'replaceAsync', 'seekTo', 'setPlaybackRate', 'setActiveForLockScreen'],
    ...['playing', 'muted', 'playbackRate', 'currentTime', 'duration', 'status', 'currentStatus', 'isLoaded'],
    ...['timeUpdateEventInterval', 'keepScreenOnWhilePlaying', 'remove', 'clearLockScreenControls'],
  ];
  const refuseAll = (player) => {
    for (const name of KNOWN_TO_APP) {
      const refuse = () => {
        throw new Error(`Cannot use shared object that was already released (${name})`);
      };
      Object.defineProperty(player, name, { get: refuse, set: refuse });
    }
  };

  /** What both libraries' players have in common: a source, a place in it, and whether they are to play. */
  class Player extends SharedObject {
    playing = false;
    muted = false;
    playbackRate = 1;
    isLoaded = false;
    isBuffering = false;
    /** Asked to play, whether or not anything has come yet. */
    isWanted = false;
    place = 0;
    length = 0;
    constructor(source) {
      super();
      players.add(this);
      if (source?.uri) setTimeout(() => this.isReleased || this.source || this.load(source));
    }
    get duration() {
      return this.length;
    }
    load(source) {
      clearInterval(this.clock);
      Object.assign(this, { place: 0, length: 0, isLoaded: false, hasFailed: false, hasEnded: false });
      this.setPlaying(false);
      this.source = source?.uri ? new Source(source.uri) : undefined;
      if (this.source) this.fetch(this.source);
    }
    /** Fetches ahead of the place, and goes on as soon as something is there. */
    async fetch(source) {
      if (this.isFetching === source) return;
      this.isFetching = source;
      if (source.received <= this.place) this.setBuffering(true);
      try {
        await source.fetchNext();
      } catch (error) {
        if (this.source === source && !this.isReleased) this.fail(error);
        return;
      } finally {
        this.isFetching = undefined;
      }
      if (this.source !== source || this.isReleased) return;
      if (!this.isLoaded) {
        this.isLoaded = true;
        this.length = getLength();
        this.tellLoaded(source);
      }
      this.goOn();
    }
    fail(error) {
      this.hasFailed = true;
      clearInterval(this.clock);
      this.isBuffering = false;
      this.setPlaying(false);
      this.tellFailure(error.message);
    }
    goOn() {
      const { source } = this;
      if (!source || this.hasFailed || this.hasEnded) return;
      if (source.received < getLength() && source.received < this.place + 2 * SLICE) this.fetch(source);
      if (!this.isLoaded || source.received <= this.place) return;
      this.setBuffering(false);
      clearInterval(this.clock);
      if (!this.isWanted) return;
      this.setPlaying(true);
      this.clock = setInterval(() => this.tick(), TICK);
    }
    tick() {
      this.place = Math.min(getLength(), this.place + (TICK / 1000) * this.playbackRate);
      if (this.place >= getLength()) {
        clearInterval(this.clock);
        this.isWanted = false;
        this.hasEnded = true;
        this.tellEnd();
        return;
      }
      this.tellTime();
      if (this.source.received > this.place) {
        if (this.source.received < this.place + 2 * SLICE) this.fetch(this.source);
        return;
      }
      clearInterval(this.clock);
      this.setBuffering(true);
      this.setPlaying(false);
      this.fetch(this.source);
    }
    moveTo(seconds) {
      this.place = Math.min(Math.max(0, seconds), this.length || seconds);
      this.hasEnded = false;
      if (this.source && this.source.received <= this.place)
        this.source.received = Math.floor(this.place / SLICE) * SLICE;
      if (!isIos && this.playing) {
        // Android says after each winding that it doesn't play, until it does again.
        clearInterval(this.clock);
        this.setBuffering(true);
        this.setPlaying(false);
        setTimeout(() => this.isReleased || this.goOn(), 30);
      } else this.goOn();
    }
    /** An iPhone weighs first whether enough has come, a busy Android comes to it late. Neither says that it waits. */
    start() {
      clearTimeout(this.beginning);
      const begin = () => {
        this.isWanted = true;
        this.goOn();
      };
      if (device.mediaHesitation) this.beginning = setTimeout(begin, device.mediaHesitation);
      else begin();
    }
    stop() {
      clearTimeout(this.beginning);
      this.isWanted = false;
      clearInterval(this.clock);
      this.setPlaying(false);
    }
    /** A call, headphones pulled out, another app: the app asked for nothing. */
    stopByItself() {
      if (!this.isReleased && this.isWanted) this.stop();
    }
    release() {
      if (this.isReleased) return;
      this.stop();
      players.delete(this);
      this.isReleased = true;
      refuseAll(this);
    }
  }

  class VideoPlayer extends Player {
    status = 'idle';
    interval = 0;
    get timeUpdateEventInterval() {
      return this.interval;
    }
    /** Android's clock never rests, whether or not the film moves. */
    set timeUpdateEventInterval(seconds) {
      this.interval = seconds;
      clearInterval(this.restless);
      if (!isIos && seconds) this.restless = setInterval(() => this.tellTime(), seconds * 1000);
    }
    get currentTime() {
      return this.place;
    }
    set currentTime(seconds) {
      this.moveTo(seconds);
      this.tellTime();
    }
    setStatus(status, error) {
      const oldStatus = this.status;
      this.status = status;
      if (status !== oldStatus) this.emit('statusChange', { status, oldStatus, error });
    }
    setBuffering(isBuffering) {
      this.isBuffering = isBuffering;
      this.setStatus(isBuffering ? 'loading' : 'readyToPlay');
    }
    setPlaying(isPlaying) {
      if (this.playing === isPlaying) return;
      this.playing = isPlaying;
      this.emit('playingChange', { isPlaying, oldIsPlaying: !isPlaying });
    }
    tellLoaded({ address }) {
      const availableVideoTracks = [{ size: { width: 640, height: 360 } }];
      this.emit('sourceLoad', { videoSource: { uri: address }, duration: getLength(), availableVideoTracks });
    }
    tellFailure(message) {
      this.setStatus('error', { message });
    }
    tellTime() {
      if (this.interval) this.emit('timeUpdate', { currentTime: this.place });
    }
    tellEnd() {
      this.tellTime();
      if (isIos) this.setPlaying(false);
      this.emit('playToEnd');
      if (isIos) return;
      this.setStatus('idle');
      this.setPlaying(false);
    }
    play() {
      // The system gives the sound to one library at a time.
      if (!isIos) stopAll((player) => !isFilm(player));
      this.start();
    }
    pause() {
      this.stop();
    }
    replace(source) {
      this.load(source);
    }
    async replaceAsync(source) {
      this.load(source);
    }
    release() {
      clearInterval(this.restless);
      super.release();
    }
    async generateThumbnailsAsync(seconds) {
      return [seconds].flat().map(() => ({ release() {} }));
    }
  }

  class AudioPlayer extends Player {
    constructor(source, _updateInterval, keepAudioSessionActive) {
      super(source);
      this.id = `sound-${this.__expo_shared_object_id__}`;
      this.isKeeper = keepAudioSessionActive;
    }
    get currentTime() {
      return this.place;
    }
    get currentStatus() {
      const { id, place, length, isLoaded, isBuffering, playing, playbackRate, hasEnded } = this;
      // While it waits, Android names what is meant and iPhones what is heard.
      const isMeant = !isIos && isBuffering && this.isWanted;
      return {
        id,
        currentTime: place,
        duration: length,
        isLoaded,
        isBuffering,
        playing: playing || isMeant,
        playbackRate,
        didJustFinish: false,
        playbackState: hasEnded && !isIos ? 'ended' : 'ready',
        error: null,
      };
    }
    tell(changes) {
      this.emit('playbackStatusUpdate', { ...this.currentStatus, ...changes });
    }
    setBuffering(isBuffering) {
      if (this.isBuffering === isBuffering) return;
      this.isBuffering = isBuffering;
      this.tell();
    }
    setPlaying(isPlaying) {
      if (this.playing === isPlaying) return;
      this.playing = isPlaying;
      this.tell();
    }
    tellLoaded() {
      this.tell();
    }
    tellFailure(error) {
      this.tell({ error });
    }
    tellTime() {
      this.tell();
    }
    tellEnd() {
      this.playing = false;
      this.tell({ didJustFinish: true });
      // Another report follows at once: whoever reads the latest alone never hears of the end.
      this.tell();
      if (!this.isKeeper) endSession();
    }
    play() {
      if (isIos) {
        isSessionActive = true;
        if (this.isKeeper) keepers.add(this.id);
      } else stopAll((player) => isFilm(player) && !player.muted);
      this.start();
    }
    pause() {
      this.stop();
      if (!this.isKeeper) endSession();
    }
    replace(source) {
      const wasPlaying = this.playing;
      this.load(source);
      this.isWanted = wasPlaying;
    }
    async seekTo(seconds) {
      await wait(10);
      if (this.isReleased) return;
      this.moveTo(seconds);
      this.tell();
    }
    setPlaybackRate(rate) {
      this.playbackRate = rate;
    }
    setActiveForLockScreen(isActive, metadata) {
      if (isActive) for (const player of players) if (player.lockScreen) player.lockScreen = undefined;
      this.lockScreen = isActive ? (metadata ?? {}) : undefined;
    }
    updateLockScreenMetadata(metadata) {
      if (this.lockScreen) this.lockScreen = metadata;
    }
    clearLockScreenControls() {
      this.lockScreen = undefined;
    }
    remove() {
      if (keepers.delete(this.id)) endSession();
    }
    release() {
      if (this.isReleased) return;
      this.remove();
      super.release();
    }
  }

  const { plugins = [] } = JSON.parse(host.manifest);
  const [, soundRights] = plugins.find(([name]) => name === 'expo-audio') ?? [];
  /** What a tester hears, and what the system does with it. */
  device.media = {
    getHeard: () => [...players].filter(isHeard).map((player) => player.source.address.split('/').at(-1)),
    getPlaces: () => [...players].map((player) => player.place),
    interrupt: () => stopAll(() => true),
    /** The screen goes dark, or another app comes to the front: minutes later only this still plays. */
    leave: () =>
      stopAll((player) => {
        const mayPlay = mode.shouldPlayInBackground && soundRights?.enableBackgroundPlayback !== false;
        return isFilm(player) || !mayPlay || (!isIos && !player.lockScreen);
      }),
    pressOnLockScreen: () => {
      const player = [...players].find(({ lockScreen }) => lockScreen);
      if (!player) throw new Error('Nothing is announced to the lock screen');
      if (player.playing) player.stop();
      else player.start();
    },
  };

  class AudioRecorder extends SharedObject {
    isRecording = false;
    write(content) {
      const file = path.join(device.folder, 'cache', 'recording.m4a');
      fs.writeFileSync(file, content);
      this.uri = `file://${file}`;
    }
    async prepareToRecordAsync() {
      this.write('');
    }
    record() {
      this.isRecording = true;
    }
    async stop() {
      this.write('sound');
      this.isRecording = false;
    }
    getStatus() {
      return { canRecord: true, isRecording: this.isRecording, durationMillis: 1000, url: this.uri };
    }
  }

  return {
    ExpoAudio: {
      AudioPlayer,
      AudioPlaylist: AudioPlayer,
      AudioRecorder,
      setAudioModeAsync: async (changes) => void Object.assign(mode, changes),
      setIsAudioActiveAsync: async () => {},
      getRecordingPermissionsAsync: async () => permissions.tell('microphone'),
      requestRecordingPermissionsAsync: async () => permissions.ask('microphone'),
    },
    ExpoVideo: { VideoPlayer, isPictureInPictureSupported: () => false },
  };
};
