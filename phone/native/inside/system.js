// The rest of the system: secrets, languages, messages, calendar, and the ways to other apps.
(host, { SharedObject }) => {
  const { Buffer, crypto, device, fs, line, path, permissions } = host;

  // Secrets

  const SECRETS = path.join(device.folder, 'secrets.json');
  // Read from the file at each use, so secrets outlast the running app. No file means no secrets
  // yet.
  const readSecrets = () => (fs.existsSync(SECRETS) ? JSON.parse(fs.readFileSync(SECRETS, 'utf8')) : {});
  const AFTER_FIRST_UNLOCK = 0;
  const needKeyStore = (secret) => {
    // A locked phone withholds only secrets that exist and were not stored with
    // `AFTER_FIRST_UNLOCK`; one stored without any access is withheld too. A key that isn't there
    // passes.
    const isOutOfReach = device.isLocked && secret && secret.access !== AFTER_FIRST_UNLOCK;
    if (device.isKeyStoreDown || isOutOfReach) throw new Error('User interaction is not allowed');
  };
  const getSecret = (key) => {
    const secret = readSecrets()[key];
    // Comes before the value is looked at, so null means that there is no such secret, while one
    // out of reach throws.
    needKeyStore(secret);
    return secret?.value ?? null;
  };
  const setSecret = (value, key, { keychainAccessible } = {}) => {
    const secrets = readSecrets();
    // The old secret decides: one that can't be read now can't be replaced or deleted either.
    needKeyStore(secrets[key]);
    host.needLife();
    // `??` matters, because `AFTER_FIRST_UNLOCK` is 0 and `||` would pass over it. Without the
    // option a secret keeps the access it had.
    const access = keychainAccessible ?? secrets[key]?.access;
    // `JSON.stringify` leaves out a key whose value is undefined, and that is how a secret is
    // deleted.
    fs.writeFileSync(
      SECRETS,
      JSON.stringify({ ...secrets, [key]: value === undefined ? undefined : { value, access } }),
    );
  };

  const randomBytes = (count) => new Uint8Array(crypto.randomBytes(count));
  // Turns a name such as `SHA-256` into `sha256`, the form that Node's hashes go by.
  const digest = (algorithm, text, { encoding = 'hex' } = {}) =>
    crypto.createHash(algorithm.replace('-', '').toLowerCase()).update(text).digest(encoding);

  // Requests

  /** Its body comes in parts: to whoever asked for them, and as a whole. */
  class NativeResponse extends SharedObject {
    url = '';
    status = -1;
    statusText = '';
    bodyUsed = false;
    redirected = false;
    _rawHeaders = [];
    /**
     * What came before anyone streamed; `startStreaming` hands it over in one piece. `text` and
     * `arrayBuffer` use `whole` instead.
     */
    parts = [];
    isStreaming = false;
    fill(url, { status, headers }) {
      const _rawHeaders = Object.entries(headers).map(([name, value]) => [name, String(value)]);
      Object.assign(this, { url, status, _rawHeaders });
    }
    take(part) {
      if (this.isStreaming) this.emit('didReceiveResponseData', new Uint8Array(part));
      else this.parts.push(part);
    }
    async text() {
      // `whole` is set by `NativeRequest.start`, and it rejects if the line breaks midway.
      return (await this.whole).toString('utf8');
    }
    async arrayBuffer() {
      // Copied first because a Node Buffer may be a view into a larger block, whose `buffer` would
      // hold foreign bytes too.
      return new Uint8Array(await this.whole).buffer;
    }
    async startStreaming() {
      const before = new Uint8Array(Buffer.concat(this.parts));
      // When all has come, the bytes are returned and no event follows. Otherwise they go out as
      // an event and null is returned: waiting parts of 3 and 5 bytes make one event of 8.
      if (this.hasEnded) return before;
      // Nothing is awaited between gathering the parts and this switch, so no part is lost or sent
      // twice.
      this.isStreaming = true;
      this.emit('didReceiveResponseData', before);
      this.whole.then(
        () => this.emit('didComplete'),
        ({ message }) => this.emit('didFailWithError', message),
      );
      return null;
    }
    cancelStreaming() {}
  }
  class NativeRequest extends SharedObject {
    constructor(response) {
      super();
      this.response = response;
    }
    async start(url, { method, headers = [] }, body) {
      const { response } = this;
      let { answer, stop } = {};
      // A promise's executor runs at once, so `answer` and `stop` are set when the lines below use
      // them. The promise itself resolves with the head.
      const hasBegun = new Promise((onHead) => {
        ({ answer, stop } = line.send({
          url,
          method,
          headers: Object.fromEntries(headers),
          body: body && Buffer.from(body),
          onHead,
          onPart: host.whileAlive((part) => response.take(part)),
        }));
      });
      // Set before the first await, so the app can cancel while it still waits for the head.
      this.cancel = stop;
      response.whole = answer.then((whole) => {
        response.hasEnded = true;
        return whole.body;
      });
      // The app may never read the body, and a failure nobody handles would end Node by default.
      // Readers of `whole` still get the error.
      response.whole.catch(() => {});
      // If the line fails before a head comes, `hasBegun` would stay open for ever; through
      // `answer` the failure rejects `start`.
      response.fill(url, await Promise.race([hasBegun, answer]));
      return response;
    }
  }

  // Calendar

  class ExpoCalendarEvent extends SharedObject {
    async delete() {
      // Compared by title because `listEvents` hands out new objects, which are not themselves in
      // the list.
      device.calendar = device.calendar.filter(({ title }) => title !== this.title);
    }
  }
  class ExpoCalendar extends SharedObject {
    allowsModifications = true;
    isPrimary = true;
    async addEventWithForm(event) {
      device.calendar.push(event);
      return { action: 'done' };
    }
  }

  // `void` drops the new length that `push` returns, so the promise resolves with undefined.
  const handOver = async (thing) => void device.handedOver.push(thing);

  return {
    ExponentConstants: {
      appOwnership: null,
      executionEnvironment: 'bare',
      manifest: host.manifest,
      statusBarHeight: device.insets.top,
      systemFonts: [],
      getWebViewUserAgentAsync: async () => 'node',
    },
    ExpoFetchModule: { NativeRequest, NativeResponse },
    ExpoSecureStore: {
      AFTER_FIRST_UNLOCK,
      getValueWithKeySync: getSecret,
      getValueWithKeyAsync: async (key) => getSecret(key),
      setValueWithKeySync: setSecret,
      setValueWithKeyAsync: async (...values) => setSecret(...values),
      // An undefined value makes `setSecret` delete, under the same conditions as for writing.
      deleteValueWithKeyAsync: async (key) => setSecret(undefined, key),
    },
    ExpoCrypto: {
      randomUUID: () => crypto.randomUUID(),
      getRandomBytes: randomBytes,
      getRandomBytesAsync: async (count) => randomBytes(count),
      getRandomValues: (list) => {
        list.set(randomBytes(list.byteLength));
        return list;
      },
      digestString: digest,
      digestStringAsync: async (...values) => digest(...values),
    },
    ExpoLocalization: {
      getLocales: () => [
        { languageTag: 'en-GB', languageCode: 'en', regionCode: 'GB', textDirection: 'ltr' },
      ],
      getCalendars: () => [
        { calendar: 'gregory', timeZone: 'Europe/London', uses24hourClock: true, firstWeekday: 2 },
      ],
    },
    ExpoApplication: {
      applicationId: 'org.example',
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
    },
    ExpoAsset: { downloadAsync: async (address) => address },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: async () => permissions.tell('notifications'),
      requestPermissionsAsync: async () => permissions.ask('notifications'),
    },
    ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'token-of-this-phone' },
    ExpoNotificationsEmitter: {
      // The message stays until it is cleared, so asking twice gives the same one.
      getLastNotificationResponse: () => device.openedByMessage,
      clearLastNotificationResponse: () => {
        device.openedByMessage = null;
      },
    },
    ExpoBadgeModule: {
      setBadgeCountAsync: async (count) => {
        device.badge = count;
        return true;
      },
    },
    CalendarNext: {
      ExpoCalendar,
      ExpoCalendarEvent,
      ExpoCalendarAttendee: SharedObject,
      ExpoCalendarReminder: SharedObject,
      requestCalendarPermissions: async () => permissions.ask('calendar'),
      getCalendars: async () => {
        // Only looks at the permission and doesn't ask for it: the app must have requested it
        // before.
        if (!permissions.tell('calendar').granted) throw new Error('The calendar is not open to the app');
        // A new object each time, but events added through any of them go to the one list in
        // `device.calendar`.
        return [new ExpoCalendar()];
      },
      // The stored events are whatever the app passed in; copying them into this class gives each
      // its `delete`.
      listEvents: async () => device.calendar.map((event) => Object.assign(new ExpoCalendarEvent(), event)),
    },
    ExpoSharing: { shareAsync: handOver },
    ExpoMailComposer: {
      isAvailableAsync: async () => true,
      composeAsync: async (mail) => {
        await handOver(mail);
        return { status: 'sent' };
      },
    },
    ExpoClipboard: { setStringAsync: async () => true, getStringAsync: async () => '' },
  };
};
