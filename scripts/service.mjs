/*
 * Runs the demo service in a child Node process and exits with its status, or with 1 when there is
 * none.
 */
import { spawnSync } from 'node:child_process';
import { ensurePackages, ROOT } from './lib/packages.mjs';

await ensurePackages();
const { status } = spawnSync(
  process.execPath,
  ['--import', 'tsx', 'demo-service/main.ts', ...process.argv.slice(2)],
  { cwd: ROOT, stdio: 'inherit' },
);
process.exit(status ?? 1);
