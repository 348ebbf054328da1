import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

const MARK = join(root, 'node_modules', '.installed');

/** Installs the packages when they are missing or the lock file has changed since. */
export function install() {
  const lock = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  if (existsSync(MARK) && readFileSync(MARK, 'utf8') === lock) return;
  console.log('Installing packages ...');
  // on Windows npm is a script, which only a shell runs
  runOrExit('npm ci --no-audit --no-fund', [], { shell: true });
  writeFileSync(MARK, lock);
}

const TOOLS = {
  biome: '@biomejs/biome/bin/biome',
  expo: 'expo/bin/cli',
  jest: 'jest/bin/jest.js',
  'playwright-core': 'playwright-core/cli.js',
  tsc: 'typescript/bin/tsc',
  tsx: 'tsx/dist/cli.mjs',
};

/** A tool's own JavaScript as a command for this Node, which runs it on every system, and sooner than `npx`. */
export const tool = (name, ...args) => [process.execPath, [join(root, 'node_modules', TOOLS[name]), ...args]];

export function runOrExit(command, args, options) {
  const { status } = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options });
  if (status !== 0) process.exit(status ?? 1);
}

/** Starts a program that ends with this one. */
export function start(command, args, options) {
  const child = spawn(command, args, { cwd: root, ...options });
  process.on('exit', () => child.kill());
  return child;
}

for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());

const CHROMIUM = [
  process.env.CHROMIUM_PATH,
  '/usr/bin/chromium',
  '/usr/bin/chromium-browser',
  '/usr/bin/google-chrome',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

/** The path of a Chromium on this machine, installed first when there is none. */
export async function findChromium() {
  const installed = CHROMIUM.find((path) => path && existsSync(path));
  if (installed) return installed;
  const { chromium } = await import('playwright-core');
  if (existsSync(chromium.executablePath())) return chromium.executablePath();
  console.log('Installing Chromium ...');
  const isDebianRoot = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');
  if (isDebianRoot) {
    runOrExit('apt-get', ['update', '-qq']);
    runOrExit('apt-get', ['install', '-y', '-qq', 'chromium']);
    return '/usr/bin/chromium';
  }
  runOrExit(...tool('playwright-core', 'install', 'chromium'));
  return chromium.executablePath();
}
