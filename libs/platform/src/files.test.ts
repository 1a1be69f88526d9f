import { expect, test } from 'vitest';
import { fileName } from './files';

test.each([
  ['nota.pdf', 'nota.pdf'],
  ['/etc/passwd', 'passwd'],
  ['..\\..\\loja\\foto 1.jpg', 'foto 1.jpg'],
  ['relatório: março?.xlsx', 'relatório_ março_.xlsx'],
  ['pasta/', 'arquivo'],
  ['..', 'arquivo'],
  ['', 'arquivo'],
])('a service that calls a file %j has it kept as %j', (given, kept) => {
  expect(fileName(given)).toBe(kept);
});
