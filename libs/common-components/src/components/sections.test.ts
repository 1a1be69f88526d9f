import { expect, test } from 'vitest';
import { SECTION_SYMBOL, sectionSymbol } from './section-symbol';
import { sectionTitle } from './section-title';

test.each([
  ['PADARIA', 'Padaria', 'bakedgoods-bakery-sm'],
  ['Padaria', 'Padaria', 'alert-neutral'],
  ['SALSICHARIA E PRESUNTARIA', 'Salsicharia E Presuntaria', 'stiff-fresh-sm'],
  ['GRAOS - FARINACEOS', 'Graos - Farinaceos', 'grains-flours-food-sm'],
  ['AÇOUGUE', 'AçOugue', 'alert-neutral'],
  ['constructor', 'Constructor', 'alert-neutral'],
  ['', '', undefined],
  [undefined, '', undefined],
])('the section "%s" has the title "%s" and the pictogram "%s"', (section, title, symbol) => {
  expect(sectionTitle(section)).toBe(title);
  expect(sectionSymbol(section)).toBe(symbol);
});

test('no section and no pictogram has got lost from the table', () => {
  const symbols = Object.values(SECTION_SYMBOL);
  expect({ sections: symbols.length, pictograms: new Set(symbols).size }).toEqual({
    sections: 91,
    pictograms: 59,
  });
});
