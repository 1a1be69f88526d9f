import { expect, test } from 'vitest';
import { fileName, viewerName } from './files';

test.each([
  ['nota.pdf', 'nota.pdf'],
  ['/etc/passwd', 'passwd'],
  ['..\\..\\loja\\foto 1.jpg', 'foto 1.jpg'],
  ['relatório: março?.xlsx', 'relatório_ março_.xlsx'],
  ['pasta/', 'arquivo'],
  ['..', 'arquivo'],
  ['', 'arquivo'],
])('a file that a service calls %j is stored as %j', (given, kept) => {
  expect(fileName(given)).toBe(kept);
});

const PDF = 'application/pdf';
const LONG = 'Prestação de contas '.repeat(12);

test.each([
  ['Nota fiscal.pdf', PDF, 'Nota fiscal.pdf'],
  ['Nota fiscal', PDF, 'Nota fiscal.pdf'],
  ['NF 12.345', PDF, 'NF 12.345.pdf'],
  ['', PDF, 'arquivo.pdf'],
  ['pdf', PDF, 'pdf.pdf'],
  ['.pdf', PDF, '.pdf.pdf'],
  ['FOTO.JPEG', 'image/jpeg', 'FOTO.JPEG'],
  ['foto', 'image/jpeg', 'foto.jpg'],
  ['recado', 'text/plain', 'recado.txt'],
  // The phone may know what we don't.
  ['planta.dwg', '', 'planta.dwg'],
  ['planta.dwg', 'application/octet-stream', 'planta.dwg'],
  [`${LONG}.xlsx`, '', expect.stringMatching(/^(Prestação de contas ){6}Prest.*\.xlsx$/)],
])('%j of the type %j is shown as %j', (given, type, shown) => {
  const name = viewerName(given, type);
  expect(name).toEqual(shown);
  expect(new TextEncoder().encode(name.normalize('NFD')).length).toBeLessThan(256);
});
