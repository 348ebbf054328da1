import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Service } from '../answers';

/** The service of each file in this folder and below that exports one as `service`. */
export const services: Service[] = readdirSync(__dirname, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts') && file !== 'index.ts')
  .sort()
  .flatMap((file) => {
    const { service }: { service?: Service } = require(join(__dirname, file));
    return service ?? [];
  });
