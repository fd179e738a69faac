/*
 * Carries the app's HTTP requests and web sockets over one connection that can be switched off.
 * `createLine` rewrites addresses towards the device's service, sends requests, and keeps what is
 * under way in a shared set, so that a cut can end it. `createLineModules` lays the framework's
 * interface over that: requests go through `line.send` and come back as emitted events, while
 * sockets are opened directly and only join the same set. `device.isOffline` is looked at when a
 * call begins, so setting it alone doesn't end what already runs.
 */
import { request as requestPlain } from 'node:http';
import { request as requestSecure } from 'node:https';
import { setTimeout as sleep } from 'node:timers/promises';

/** The bundle names the address that the service has on a developer's machine. */
const BUILT_IN = /^(http|ws)s?:\/\/(localhost|10\.0\.2\.2):4010/;
const NO_HOST = 'Unable to resolve host: no address associated with hostname';
const ABORTED = 'Software caused connection abort';

/** The phone's line: the one way out, which can be cut. It leads the app to the service of this run. */
export const createLine = ({ device, diary }) => {
  // Entries need only a `destroy` method, which is how sockets can stand beside HTTP requests and
  // `hangUp` can end both.
  const open = new Set();
  const lead = (address) =>
    device.findAddress(
      address.replace(BUILT_IN, (_whole, protocol) => device.service.replace(/^http/, protocol)),
    );

  /** `onHead` hears how the answer begins, `onPart` of all that comes, as it comes. */
  const send = ({
    method = 'GET',
    url,
    headers = {},
    body,
    onHead = () => {},
    onPart = () => {},
    onProgress = () => {},
  }) => {
    // Stays undefined when the offline check throws, hence the `?.` in `stop`.
    let call;
    const answer = new Promise((resolve, reject) => {
      // Thrown inside the promise, this rejects `answer`; `send` itself still returns normally.
      if (device.isOffline) throw new Error(NO_HOST);
      const address = lead(url);
      const request = address.startsWith('https') ? requestSecure : requestPlain;
      call = request(address, { method, headers }, async (response) => {
        const parts = [];
        let received = 0;
        // Without a content length, `onProgress` gets -1 as the expected size.
        const expected = Number(response.headers['content-length'] ?? -1);
        const head = { status: response.statusCode, headers: response.headers };
        try {
          // Inside the `try`, so that a callback that throws rejects `answer` instead of leaving
          // it unsettled.
          onHead(head);
          for await (const part of response) {
            // At 10000 bytes per second, a part of 5000 bytes waits 500 ms. The wait comes before
            // the check below, so a line that breaks meanwhile loses this part.
            if (device.bytesPerSecond) await sleep((1000 * part.length) / device.bytesPerSecond);
            if (device.isLineBroken()) throw new Error(ABORTED);
            parts.push(part);
            received += part.length;
            onPart(part);
            onProgress(received, expected);
          }
        } catch (error) {
          call.destroy();
          reject(error);
          return;
        }
        diary.requests.push(`${method} ${url} ${response.statusCode}`);
        resolve({ ...head, body: Buffer.concat(parts) });
      });
      open.add(call);
      call.on('error', reject).on('close', () => open.delete(call));
      call.end(body);
    });
    // Whoever waits hears of it; where nobody does, nothing is wrong.
    answer.catch(() => {});
    return { answer, stop: () => call?.destroy() };
  };

  const hangUp = () => {
    for (const call of open) call.destroy(new Error(ABORTED));
  };
  /** Also ends what is under way, as a tunnel does. */
  const cut = () => {
    device.isOffline = true;
    hangUp();
  };
  const restore = () => {
    device.isOffline = false;
  };
  return { send, lead, open, cut, restore, hangUp };
};

const LISTENING = { addListener: () => {}, removeListeners: () => {} };

/** The framework's modules for requests and sockets. */
export const createLineModules = ({ line, device, emit, whileAlive, WebSocket }) => {
  const calls = new Map();
  const sockets = new Map();

  const sendRequest = (method, url, id, headers = [], data = {}, responseType = 'text') => {
    // An empty string still counts as the body; base64 is decoded only where no string is given.
    const body = data.string ?? (data.base64 && Buffer.from(data.base64, 'base64'));
    const { answer, stop } = line.send({ method, url, headers: Object.fromEntries(headers), body });
    calls.set(id, stop);
    const finish = (error) => emit('didCompleteNetworkResponse', [id, error, false]);
    // Success emits response, data and completion in that order; failure emits the completion
    // alone, with the message.
    answer.then(
      whileAlive((response) => {
        emit('didReceiveNetworkResponse', [id, response.status, response.headers, url]);
        const encoding = responseType === 'base64' ? 'base64' : 'utf8';
        emit('didReceiveNetworkData', [id, response.body.toString(encoding)]);
        finish(null);
      }),
      whileAlive((error) => finish(error.message)),
    );
  };

  let lastCall = 0;
  /** iPhones take one description, and choose the call's number themselves. */
  const sendDescribed = ({ method, url, headers, data, responseType }, tellId) => {
    lastCall += 1;
    // The number must be told before sending, because the events carry it.
    tellId(lastCall);
    sendRequest(method, url, lastCall, Object.entries(headers ?? {}), data, responseType);
  };

  const connect = (url, protocols, options, id) => {
    // Offline, the socket is still made but aimed where nothing is expected to listen, so the
    // failure arrives as an ordinary `websocketFailed` event.
    const address = device.isOffline ? 'ws://127.0.0.1:1' : line.lead(url);
    const socket = new WebSocket(address, protocols ?? [], { headers: options?.headers });
    sockets.set(id, socket);
    line.open.add({ destroy: () => socket.terminate() });
    const tell = (name, event, describe) =>
      socket.on(
        name,
        whileAlive((...values) => emit(event, { id, ...describe(...values) })),
      );
    tell('open', 'websocketOpen', () => ({ protocol: socket.protocol }));
    tell('message', 'websocketMessage', (data, isBinary) => ({
      type: isBinary ? 'binary' : 'text',
      data: data.toString(isBinary ? 'base64' : 'utf8'),
    }));
    tell('close', 'websocketClosed', (code, reason) => ({ code, reason: String(reason) }));
    tell('error', 'websocketFailed', ({ message }) => ({ message }));
  };

  return {
    Networking: {
      ...LISTENING,
      sendRequest: device.os === 'ios' ? sendDescribed : sendRequest,
      abortRequest: (id) => calls.get(id)?.(),
      clearCookies: (done) => done(true),
    },
    WebSocketModule: {
      ...LISTENING,
      connect,
      send: (message, id) => sockets.get(id)?.send(message),
      sendBinary: (data, id) => sockets.get(id)?.send(Buffer.from(data, 'base64')),
      ping: (id) => sockets.get(id)?.ping(),
      close: (code, reason, id) => sockets.get(id)?.close(code, reason),
    },
  };
};
