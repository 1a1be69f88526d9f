import type { Page } from '@sandbox/test';

export const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name });
export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

export async function openServices(page: Page, open: (address?: string) => Promise<void>) {
  await open();
  await page.getByRole('tab', { name: 'Gestão' }).click();
  await button(page, 'Vendas de Serviços').click();
}
