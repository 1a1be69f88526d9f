import { expect, type Page, test } from '@sandbox/test';
import { openManagement } from './open-management';
import { readPdf } from './read-pdf';
import { press, wine } from './screens';

const FAILED = 'Erro ao gerar o arquivo';

async function takeReport(page: Page): Promise<string[][]> {
  const download = page.waitForEvent('download');
  await press(page, 'Relatório');
  const file = await download;
  expect(file.suggestedFilename()).toBe('relatorio-ajuste-estoque.pdf');
  await expect(page.getByText('Gerando...')).toBeHidden();
  return readPdf(await file.path());
}

test('all that is listed is in the report, and only that', async ({ page, sandbox }) => {
  // Wider than its column. The file has the "Ũ" as two letters.
  const product_name = 'VINHO TINTO SECO CABERNET SAUVIGNON YSYRŨ DA SERRA GAÚCHA PÃO & MAÇÃ 750ML';
  const { ean } = sandbox.colleague.createTask('ae', { ...wine, product_name });
  const listed = await openManagement(page);
  const pages = await takeReport(page);
  expect(pages.length).toBeGreaterThan(1);
  expect(pages[0]?.[0]).toBe('Relatório de Ajuste de Estoque');
  for (const texts of pages) expect(texts).toContain('Data Encerramento');
  // Each task has one row with this title, above its history.
  expect(pages.flat().filter((text) => text === 'Hora')).toHaveLength(listed);

  await page.getByRole('button', { name: 'Adega' }).click();
  const [texts = []] = await takeReport(page);
  expect(texts.filter((text) => text === 'Hora')).toHaveLength(1);
  expect(texts).toContain(ean);
  expect(texts.join(' ').normalize()).toContain(product_name);
});

test('a report that could not be made is made once the line is back', async ({ page, context }) => {
  await openManagement(page);
  await context.setOffline(true);
  await press(page, 'Relatório');
  await expect(page.getByText(FAILED)).toBeVisible();
  await context.setOffline(false);
  expect(await takeReport(page)).not.toEqual([]);
});

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('the report opens in the viewer', async ({ page, phone }) => {
    await openManagement(page);
    await press(page, 'Relatório');
    await expect
      .poll(() => phone.calls('FileOpener.open'))
      .toMatchObject([
        {
          filePath: expect.stringMatching(/\/relatorio-ajuste-estoque\.pdf$/),
          contentType: 'application/pdf',
        },
      ]);
    const [{ data }] = phone.calls('Filesystem.writeFile');
    expect(Buffer.from(data, 'base64').toString('latin1')).toMatch(/^%PDF.*%%EOF\s*$/s);
    expect(phone.analyticsEvents).toContain('TASK_AE_MANAGEMENT_REPORT');
  });

  for (const call of ['Filesystem.writeFile', 'FileOpener.open'] as const) {
    test(`the user is told when ${call} fails`, async ({ page, phone }) => {
      phone.mockPlugin(call, () => {
        throw new Error('No');
      });
      await openManagement(page);
      await press(page, 'Relatório');
      await expect(page.getByText(FAILED)).toBeVisible();
      await expect(page.getByText('Gerando...')).toBeHidden();
    });
  }
});
