// Checks everything: types, lint and import cycles, unit tests, the app as Android and iOS run it, the bundles of all
// systems, and the app in a browser against the demo API. Ends with one line of counts.
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { findChromium, install, root, start, tool } from './setup.mjs';

install();
mkdirSync(join(root, 'dist'), { recursive: true });
const chromium = await findChromium();

const environment = { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', CHROMIUM_PATH: chromium };
const total = { passed: 0, failed: 0 };

await Promise.all([
  check('types', ['tsc', '-p', '.']),
  check('types of the tools', ['tsc', '-p', 'tsconfig.node.json']),
  check('lint', ['biome', 'check', '--error-on-warnings']),
]);
await tests('unit tests', ['jest']);
await tests('phone tests', ['jest', '--config', 'phones/jest.config.js']);
const toPhones = [
  'expo',
  'export',
  '--platform',
  'android',
  '--platform',
  'ios',
  '--output-dir',
  'dist/phones',
];
await check('bundle for Android and iOS', toPhones, { EXPO_PUBLIC_API_HOST: 'https://api.example.org' });
// The browser of the tests finds the demo API under this name.
const web = { EXPO_PUBLIC_API_HOST: 'http://demo.test' };
const toBrowser = ['expo', 'export', '--platform', 'web', '--output-dir'];
const hasApp = await check('bundle for the browser', [...toBrowser, 'dist/web'], web);
const hasGallery = await check('bundle of the gallery', [...toBrowser, '../dist/gallery', 'gallery'], web);
if (hasApp && hasGallery) await tests('browser tests', ['jest', '--config', 'e2e/jest.config.js']);

console.log(`${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed ? 1 : 0;

/** Runs a tool and counts it as one test. What it printed shows only when it failed. */
async function check(name, command, variables) {
  const { code, output } = await run(command, variables);
  console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name}`);
  if (code !== 0) console.log(output);
  total[code === 0 ? 'passed' : 'failed'] += 1;
  return code === 0;
}

/** Runs Jest and adds its counts. */
async function tests(name, command) {
  const report = join(root, 'dist', `${name.replace(' ', '-')}.json`);
  rmSync(report, { force: true });
  const { code, output } = await run([...command, '--json', `--outputFile=${report}`]);
  const counts = readReport(report);
  console.log(
    `${code === 0 ? 'ok    ' : 'FAILED'} ${name}: ${counts.passed} passed, ${counts.failed} failed`,
  );
  if (code !== 0) console.log(output);
  total.passed += counts.passed;
  total.failed += Math.max(counts.failed, code === 0 ? 0 : 1);
}

function readReport(path) {
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(path, 'utf8'));
    return { passed: numPassedTests, failed: numFailedTests };
  } catch {
    return { passed: 0, failed: 1 };
  }
}

function run(command, variables) {
  return new Promise((resolve) => {
    const child = start(...tool(...command), { env: { ...environment, ...variables } });
    let output = '';
    child.stdout.on('data', (text) => (output += text));
    child.stderr.on('data', (text) => (output += text));
    child.on('close', (code) => resolve({ code, output }));
  });
}
