/*
 * Builds one platform's production bundle with its source maps, once the packages are in place,
 * and ends with the export's exit code.
 */
import { exportApp } from './lib/exportApp.mjs';
import { ensurePackages } from './lib/packages.mjs';
import { end } from './lib/run.mjs';

const platform = process.argv[2];
// Without an argument the platform is undefined, which ends here too.
if (!['web', 'android', 'ios'].includes(platform)) {
  console.error('Usage: node scripts/build.mjs web|android|ios');
  process.exit(2);
}

await ensurePackages();
const { code } = await exportApp(platform, {
  mapFolder: `dist/maps/${platform}`,
  onOutput: (chunk) => process.stdout.write(chunk),
});
if (code === 0)
  console.log(
    `\nThe bundle is in dist/${platform}, and dist/maps/${platform} leads from its lines to the source.`,
  );
end(code);
