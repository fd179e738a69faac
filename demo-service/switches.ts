import type { Data, Fields } from './data';
import type { Events } from './events';
import type { Faults } from './faults';

interface PreparedAnswer {
  readonly method: string;
  readonly path: string;
  readonly status: number;
  readonly body: object;
  times: number;
}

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
    const answer = this.answers.find(
      (item) => item.times > 0 && item.method === method && path.startsWith(item.path),
    );
    if (answer) answer.times -= 1;
    return answer;
  }

  private readonly commands: Readonly<Record<string, (body: Fields) => void>> = {
    reset: () => {
      this.delay = 0;
      this.offlineUntil = 0;
      this.answers = [];
      this.faults.set({});
      this.data.reset();
    },
    answer: ({ method = 'GET', path = '', status = 500, body = {}, times = 1 }) => {
      this.answers.push({
        method: String(method),
        path: String(path),
        status: Number(status),
        body: body as object,
        times: Number(times),
      });
    },
    delay: ({ ms }) => {
      this.delay = Number(ms) || 0;
    },
    offline: ({ seconds }) => {
      this.offlineUntil = Date.now() + (Number(seconds) || 0) * 1000;
      this.events.close();
    },
    send: ({ namespace, room, event, data }) =>
      this.events.send(String(namespace), String(room), String(event), data),
    faults: (settings) => this.faults.set(settings),
  };

  /** Gives nothing for a switch that does not exist. */
  run(name: string, body: Fields): object | undefined {
    if (name === 'state') return this.data.records;
    const command = this.commands[name];
    if (!command) return undefined;
    command(body);
    return {};
  }
}
