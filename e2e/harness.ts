import { createReadStream, existsSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { type Demo, startDemo } from '../demo/client';

/** Where the exported app lies; another folder lets two exports exist side by side. */
const BUNDLES = process.env.E2E_BUNDLES ?? join(__dirname, '../dist');
const TYPES: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
};

/** The app in a browser of its own, with a demo API of its own. */
export interface TestApp {
  /** A phone on which the app has never run. `prepare` is called before it starts. */
  newPhone(
    size?: { width: number; height: number },
    prepare?: (page: Page) => Promise<unknown>,
  ): Promise<Page>;
  demo: Demo;
  close(): Promise<void>;
}

/** Starts the app, the gallery of its fields and cards, or the empty app that it is measured against. */
export async function startApp(bundle: 'web' | 'gallery' | 'empty' = 'web'): Promise<TestApp> {
  const demo = await startDemo();
  const pages = await servePages(join(BUNDLES, bundle));
  const { port } = pages.address() as AddressInfo;
  const browser: Browser = await chromium.launch({
    executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium',
    args: ['--no-sandbox', `--host-resolver-rules=MAP demo.test:80 127.0.0.1:${demo.port}`],
  });
  const phones: BrowserContext[] = [];
  return {
    demo,
    async newPhone(viewport = { width: 390, height: 844 }, prepare) {
      const phone = await browser.newContext({
        viewport,
        hasTouch: true,
        locale: 'en-IN',
        acceptDownloads: true,
      });
      // a busy machine is slow, not wrong
      phone.setDefaultTimeout(30_000);
      phones.push(phone);
      const page = await phone.newPage();
      await prepare?.(page);
      await page.goto(`http://localhost:${port}`);
      return page;
    },
    async close() {
      await browser.close();
      await new Promise((resolve) => pages.close(resolve));
      await demo.close();
    },
  };
}

/** The app for all tests of a file: it starts before the first of them and ends after the last. */
export function appForTests(bundle?: Parameters<typeof startApp>[0]): TestApp {
  const app = {} as TestApp;
  beforeAll(async () => {
    Object.assign(app, await startApp(bundle));
  });
  afterAll(() => app.close());
  return app;
}

/** Waits until the busy overlay has gone. */
export async function idle(page: Page): Promise<void> {
  await page.getByRole('progressbar', { name: 'Loading' }).first().waitFor({ state: 'detached' });
}

function servePages(folder: string): Promise<Server> {
  const server = createServer((request, response) => {
    const path = new URL(request.url ?? '/', 'http://localhost').pathname;
    const file = join(folder, path);
    const found = extname(path) && existsSync(file) ? file : join(folder, 'index.html');
    response.setHeader('Content-Type', TYPES[extname(found)] ?? 'application/octet-stream');
    createReadStream(found).pipe(response);
  });
  return new Promise((resolve) => server.listen(0, () => resolve(server)));
}
