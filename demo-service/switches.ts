/*
 * Holds the state that tests set through `/__demo/` and that the rest of the service reads while
 * it answers. `run` looks up a command by name; the command changes a field here, or passes its
 * settings on to the data, the events or the faults. Prepared answers wait in a list until
 * `takeAnswer` uses them up, and `reset` puts all of it back.
 */
import type { Data, Fields, Records } from './data';
import type { Events } from './events';
import type { Faults } from './faults';

interface PreparedAnswer {
  readonly method: string;
  readonly path: string;
  readonly status: number;
  readonly body: object;
  /**
   * Counts down with each use. At 0 the entry stays in the list but no longer matches.
   */
  times: number;
}

/**
 * Makes `/api/v1/user/tips` and `/user/tips` both `user/tips`, the form without a leading slash in
 * which paths are compared.
 */
const trim = (path: string): string => path.replace(/^(\/?api\/v\d+)?\/+/, '');

/** Tokens and passwords are nobody's business, not even a test's. */
const show = ({ tokens, accounts, ...records }: Records): object => records;

/** What tests can change about the service while it runs. The app never calls any of it. */
export class Switches {
  delay = 0;
  private offlineUntil = 0;
  private answers: PreparedAnswer[] = [];

  constructor(
    private readonly data: Data,
    private readonly events: Events,
    private readonly faults: Faults,
  ) {}

  get isOffline(): boolean {
    return Date.now() < this.offlineUntil;
  }

  takeAnswer(method: string, path: string): PreparedAnswer | undefined {
    // The oldest entry that fits is taken. Paths match by their beginning, so `user/tips` also
    // catches `user/tips/doors`, and an empty path catches all calls of its method.
    const answer = this.answers.find(
      (item) => item.times > 0 && item.method === method && path.startsWith(item.path),
    );
    if (answer) answer.times -= 1;
    return answer;
  }

  /**
   * Settings from a query are strings, hence the conversions.
   */
  private readonly commands: Readonly<Record<string, (body: Fields) => object | undefined>> = {
    reset: () => {
      this.delay = 0;
      this.offlineUntil = 0;
      this.answers = [];
      this.faults.set({});
      this.data.reset();
      return {};
    },
    answer: ({ method = 'GET', path = '', status = 500, body = {}, times = 1 }) => {
      this.answers.push({
        method: String(method),
        path: trim(String(path)),
        status: Number(status),
        body: body as object,
        times: Number(times),
      });
      return {};
    },
    delay: ({ ms }) => {
      this.delay = Number(ms) || 0;
      return {};
    },
    offline: ({ seconds }) => {
      this.offlineUntil = Date.now() + (Number(seconds) || 0) * 1000;
      // With 0 seconds the service is back at once, and nobody is disconnected.
      if (this.isOffline) this.events.disconnect();
      return {};
    },
    send: ({ namespace, room, event, data }) => {
      this.events.send(String(namespace), String(room), String(event), data);
      return {};
    },
    faults: (settings) => this.faults.set(settings),
    // Everything, or what was kept of one kind.
    state: ({ kind }) => {
      if (!kind) return show(this.data.records);
      if (kind === 'progress') return this.data.records.progress;
      return kind === 'created' ? this.data.records.created : this.data.getKept(String(kind));
    },
  };

  /** Gives nothing for a switch that does not exist. */
  run(name: string, body: Fields): object | undefined {
    // Asks for own keys only; otherwise a name such as `toString` would find an inherited function
    // and run it.
    return Object.hasOwn(this.commands, name) ? this.commands[name]?.(body) : undefined;
  }
}
