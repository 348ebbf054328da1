// Starts the demo API and the app in the browser, or the app in the folder named. Changes to the code show at once.
import { createServer } from 'node:net';
import { join } from 'node:path';
import { install, root, start, tool } from './setup.mjs';

install();

const demoPort = await freePort(Number(process.env.DEMO_PORT ?? 4010));
const appPort = await freePort(Number(process.env.PORT ?? 8081));
const address = `http://localhost:${appPort}`;

// a service that is new has been imported by nothing yet
const watch = ['watch', '--clear-screen=false', '--include', 'demo/services/**/*.ts'];
const demo = start(...tool('tsx', ...watch, 'demo/main.ts', String(demoPort)), {
  stdio: ['ignore', 'inherit', 'inherit'],
});
const app = start(...tool('expo', 'start', '--port', String(appPort)), {
  stdio: 'inherit',
  cwd: join(root, process.argv[2] ?? '.'),
  env: {
    ...process.env,
    EXPO_PUBLIC_API_HOST: process.env.EXPO_PUBLIC_API_HOST ?? `http://localhost:${demoPort}`,
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_TYPESCRIPT_SETUP: '1',
  },
});
for (const child of [demo, app]) child.on('exit', (code) => process.exit(code ?? 0));

await prepare();
console.log(`\nThe app is ready: ${address}\n`);

/** Bundles the app once, so that the browser need not wait for it. */
async function prepare() {
  for (;;) {
    try {
      const page = await (await fetch(address)).text();
      const script = page.match(/<script src="([^"]+)"/)?.[1];
      if (script) await (await fetch(new URL(script, address))).text();
      return;
    } catch {
      await new Promise((resolve) => setTimeout(resolve, 500));
    }
  }
}

function isFree(port) {
  return new Promise((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, () => server.close(() => resolve(true)));
  });
}

async function freePort(first) {
  let port = first;
  while (!(await isFree(port))) port += 1;
  return port;
}
