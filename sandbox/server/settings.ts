import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseEnv } from 'node:util';

export type Settings = (name: string) => string;

/** The keys and ids that the app's build was given for the sandbox. */
export function readSettings(): Settings {
  const file = join(import.meta.dirname, '../../.env.sandbox');
  const values = parseEnv(readFileSync(file, 'utf8')) as Record<string, string>;
  return (name) => {
    const value = values[name];
    if (value === undefined) throw new Error(`.env.sandbox lacks ${name}`);
    return value;
  };
}
