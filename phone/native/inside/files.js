// The phone's files: real ones, in the device's folder.
(host, { SharedObject }) => {
  const { fs, path, device, line } = host;
  const FULL = 'write failed: ENOSPC (No space left on device)';

  const pathOf = (address) => decodeURIComponent(String(address?.uri ?? address).replace('file://', ''));

  // Adds up the files at every depth; folders themselves count for nothing.
  const measure = (folder) =>
    fs
      .readdirSync(folder, { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile())
      .reduce((total, { parentPath, name }) => total + fs.statSync(path.join(parentPath, name)).size, 0);
  // Measured anew at each call: with room for 1000 bytes and 400 in files, 600 are free. It
  // doesn't fall below zero.
  const getFreeRoom = () => (device.isDiskFull ? 0 : Math.max(0, device.room - measure(device.folder)));
  /** Only an app that runs changes anything, and only what fits is written. */
  const needRoom = (bytes = 0) => {
    host.needLife();
    // The full disk needs its own test, because a call without bytes asks for 0, and 0 is not more
    // than 0.
    if (bytes > getFreeRoom() || device.isDiskFull) throw new Error(FULL);
  };

  // The path is worked out from `uri` at each use, so changing `uri` is enough to point the object
  // elsewhere. `size` comes from the subclasses.
  class FileSystemPath extends SharedObject {
    constructor(uri) {
      super();
      this.uri = uri;
    }
    get path() {
      return pathOf(this.uri);
    }
    get exists() {
      return fs.existsSync(this.path);
    }
    validatePath() {}
    info() {
      const { exists, uri, size } = this;
      return { exists, uri, size };
    }
    delete() {
      // Asks for life but not for room, so that a full disk can still be cleared.
      host.needLife();
      if (!this.exists) throw new Error(`Nothing to delete at ${this.uri}`);
      fs.rmSync(this.path, { recursive: true });
    }
    copySync(target) {
      needRoom();
      fs.cpSync(this.path, pathOf(target), { recursive: true });
    }
    moveSync(target) {
      host.needLife();
      // Tested first because a rename would replace an existing file without a word.
      if (fs.existsSync(pathOf(target))) throw new Error(`There is something already: ${target.uri}`);
      fs.renameSync(this.path, pathOf(target));
      // The object follows what it moved, so the app can go on using it.
      this.uri = target.uri;
    }
    async copy(target) {
      this.copySync(target);
    }
    async move(target) {
      this.moveSync(target);
    }
  }

  class FileSystemFile extends FileSystemPath {
    get size() {
      return this.exists ? fs.statSync(this.path).size : 0;
    }
    create({ intermediates, overwrite } = {}) {
      needRoom();
      // Comes before anything is made or emptied, so a refusal leaves the disk as it was.
      if (this.exists && !overwrite) throw new Error(`There is a file already: ${this.uri}`);
      if (intermediates) fs.mkdirSync(path.dirname(this.path), { recursive: true });
      fs.writeFileSync(this.path, '');
    }
    write(content) {
      // Asked before the file is opened for writing, which would empty it: a refused write leaves
      // the old content.
      needRoom(content.length);
      fs.writeFileSync(this.path, content);
    }
    open(mode) {
      return new FileSystemFileHandle(this.path, mode);
    }
    textSync() {
      return fs.readFileSync(this.path, 'utf8');
    }
    bytesSync() {
      return new Uint8Array(fs.readFileSync(this.path));
    }
    async text() {
      return this.textSync();
    }
    async bytes() {
      return this.bytesSync();
    }
    async base64() {
      return fs.readFileSync(this.path, 'base64');
    }
  }

  /** Only what the app needs: it adds to the end. */
  class FileSystemFileHandle extends SharedObject {
    constructor(file, mode) {
      super();
      host.needLife();
      if (mode !== 'wa') throw new Error(`Not played here: a file opened with "${mode}"`);
      // Without a flag to create it, the file must exist already or this throws. In append mode
      // each write goes to the file's current end.
      this.descriptor = fs.openSync(file, fs.constants.O_WRONLY | fs.constants.O_APPEND);
    }
    writeBytesSync(bytes) {
      needRoom(bytes.length);
      fs.writeSync(this.descriptor, bytes);
    }
    async writeBytes(bytes) {
      this.writeBytesSync(bytes);
    }
    close() {
      fs.closeSync(this.descriptor);
    }
  }

  class FileSystemDirectory extends FileSystemPath {
    size = 0;
    create({ intermediates, idempotent } = {}) {
      host.needLife();
      if (this.exists && !idempotent) throw new Error(`There is a folder already: ${this.uri}`);
      // An existing folder makes `mkdirSync` throw unless it is recursive, so `idempotent` turns
      // that on as well, and missing parents are then made too.
      fs.mkdirSync(this.path, { recursive: Boolean(intermediates || idempotent) });
    }
    listAsRecords() {
      const start = this.uri.replace(/\/$/, '');
      return fs.readdirSync(this.path, { withFileTypes: true }).map((entry) => ({
        isDirectory: entry.isDirectory(),
        uri: `${start}/${encodeURIComponent(entry.name)}`,
      }));
    }
  }

  class Transfer extends SharedObject {
    send(request) {
      const { answer, stop } = line.send(request);
      // Set before the answer is waited for, so a transfer can be stopped while it runs.
      this.cancel = stop;
      return answer;
    }
  }
  class FileSystemDownloadTask extends Transfer {
    /** What comes lands in the file at once, and stays there when the line breaks or the app is ended. */
    async start(url, target, { headers = {} } = {}) {
      const onProgress = (bytesWritten, totalBytes) => this.emit('progress', { bytesWritten, totalBytes });
      const file = pathOf(target);
      const onHead = ({ status }) => {
        // Throws before the file is emptied, so a refusal such as 404 leaves what was there.
        if (status >= 300) throw new Error(`The file was refused: HTTP ${status}`);
        needRoom();
        fs.writeFileSync(file, '');
      };
      const onPart = (part) => {
        // Each part is weighed against the room left after the earlier ones. When one no longer
        // fits, those before it stay in the file.
        needRoom(part.length);
        fs.appendFileSync(file, part);
      };
      await this.send({ url, headers, onHead, onPart, onProgress });
      return target.uri;
    }
  }
  class FileSystemUploadTask extends Transfer {
    async start(url, file, { httpMethod: method, headers = {} }) {
      // The file is read whole before anything is sent, so a missing one rejects without a
      // request. The status is not tested here, unlike in a download: the caller gets it in the
      // answer.
      const answer = await this.send({ url, method, headers, body: fs.readFileSync(pathOf(file)) });
      return { ...answer, body: answer.body.toString() };
    }
  }

  const addressOf = (name) => `file://${path.join(device.folder, name)}/`;
  // Both must exist from the start: the camera, picker and recorder write into `cache` without
  // making it.
  for (const name of ['documents', 'cache'])
    fs.mkdirSync(path.join(device.folder, name), { recursive: true });

  return {
    FileSystem: {
      FileSystemFile,
      FileSystemDirectory,
      FileSystemDownloadTask,
      FileSystemUploadTask,
      documentDirectory: addressOf('documents'),
      cacheDirectory: addressOf('cache'),
      bundleDirectory: 'asset:///',
      appleSharedContainers: {},
      totalDiskSpace: 1e11,
      // A getter, so that each reading measures the disk as it is then.
      get availableDiskSpace() {
        return getFreeRoom();
      },
      info: (address) => {
        const file = pathOf(address);
        const exists = fs.existsSync(file);
        // `statSync` would throw for a missing path, so that case gives null instead.
        return { exists, isDirectory: exists ? fs.statSync(file).isDirectory() : null };
      },
    },
  };
};
