import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

const project = join(import.meta.dirname, '../../../..');

const sheets = ['house', 'libs'].flatMap((folder) =>
  readdirSync(join(project, folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.css'))
    .map((file) => join(project, folder, file)),
);

/** Rules that style whatever stands in or beside an element that `:has` something. */
const withoutName = /:has\([^{},]*\)\)?\s*[>+~\s]\s*(\*|:)[^{},]*(?=[{,])/g;

test('a rule with :has names the element that it styles: otherwise each new row makes the browser style the whole page anew', () => {
  const found = sheets.flatMap((file) => readFileSync(file, 'utf8').match(withoutName) ?? []);
  expect(found).toEqual([]);
});
