/*
 * Reads the options of the command line, starts the service with them, and closes it when the
 * process is told to stop.
 */
import { parseArgs } from 'node:util';
import { startService } from './startService';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4010' },
    host: { type: 'boolean', default: false },
    data: { type: 'string', default: '.demo-data/service.json' },
    fresh: { type: 'boolean', default: false },
    faults: { type: 'string' },
    password: { type: 'string' },
  },
});

/**
 * Compared with `undefined` because `--faults 0` is a seed too.
 */
const faults = values.faults === undefined ? undefined : Number(values.faults);
if (faults !== undefined) console.log(`a bad line, from seed ${faults}`);

startService({
  port: Number(values.port),
  isOpen: values.host,
  dataFile: values.data,
  fresh: values.fresh,
  faults,
  password: values.password,
}).then(
  ({ url, close }) => {
    console.log(`listening on ${url}`);
    const stop = (): void => {
      // `finally` ends the process even when closing fails.
      close().finally(() => process.exit(0));
    };
    process.on('SIGINT', stop);
    process.on('SIGTERM', stop);
  },
  (error: unknown) => {
    console.error(`The demo service did not start: ${error instanceof Error ? error.message : error}`);
    // A failed start ends with code 1, so that a calling script notices.
    process.exit(1);
  },
);
