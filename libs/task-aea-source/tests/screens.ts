/** What the tests of wholesale stock adjustments share: their data, and the ways through the screens. */
import type { Page } from '@sandbox/test';

export const UPDATE = 'POST /v1/manage/update';
export const QUERY = 'POST /v1/fetch/tasks/query';

/** The product of the tests' own tasks. No other task of the sandbox is in its section or on its list. */
export const wine = {
  store: 'B100',
  section: 'ADEGA',
  product_name: 'VINHO TINTO',
  unit: 'UN',
  weight_variable: false,
  fk_stock_adjust_list: 'x1',
  list_name: 'Lista de teste',
  category: 'task',
  state: 'PENDING',
  stock: 40,
} as const;

/** The build leaves the module off; the device has it on. */
export const switchedOn = { person: 'wholesale', modulesOn: ['aea'] } as const;

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).filter({ visible: true });
export const press = (page: Page, name: string | RegExp) => button(page, name).click();

/** Opens the tasks in the section of `wine`, by the card of their origin. */
export async function openSection(page: Page, address: string, origin = 'AEA'): Promise<void> {
  const titles: Record<string, RegExp> = {
    AEA: /^Estoque Atacado/,
    AEN: /^Estoque Negativo/,
    SEF: /^Solicitação Entre Filiais/,
  };
  await page.goto(address);
  await press(page, titles[origin] as RegExp);
  if (origin === 'AEA') await press(page, /^Lista de teste/);
  await press(page, 'Adega');
}

export const count = (page: Page, place: string, amount: string) =>
  page.getByRole('group', { name: place }).getByRole('textbox').last().fill(amount);

export async function choose(page: Page, field: string, option: string): Promise<void> {
  await page.getByLabel(field).click();
  await page.getByRole('dialog').getByRole('radio', { name: option }).click();
  await press(page, 'Aceitar');
}
