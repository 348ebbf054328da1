// Measures how fast the app is, side by side with what it is compared to. It fails nothing.
import { join } from 'node:path';
import { findChromium, install, root, runOrExit, tool } from './setup.mjs';

install();
process.env.CHROMIUM_PATH = await findChromium();
// The browser finds the demo API under this name.
process.env.EXPO_PUBLIC_API_HOST = 'http://demo.test';
process.env.EXPO_NO_TELEMETRY = '1';
process.env.CI = '1';

for (const [folder, name] of [
  ['.', 'web'],
  ['gallery', 'gallery'],
  ['bench/empty', 'empty'],
]) {
  runOrExit(...tool('expo', 'export', '--platform', 'web', '--output-dir', join(root, 'dist', name), folder));
}
runOrExit(...tool('tsx', 'bench/measure.ts'));
