import {
  button,
  clickButton,
  expect,
  INPUT_METHODS,
  type Page,
  test,
  typeInto,
} from '@sandbox/test';

// The page that asks for codes answers some of them in its own way: "404" isn't found, "500" fails, "2000" takes two
// seconds, "0" gives no data, and "1" leads a page back.

const note = (page: Page) => page.getByPlaceholder('Anotação');
/** The last one, since two pages show for a moment while one gives way to the other. */
const outcome = (page: Page) => page.getByLabel('Leitura').filter({ visible: true }).last();
const title = (page: Page, text: string) => page.getByRole('heading', { name: text });

/** From the start page to the one that asks for codes, with something typed there. */
async function openAskingPage(page: Page) {
  await page.goto('/gallery?so=scanner');
  await clickButton(page, 'Abrir telas');
  await clickButton(page, 'Ler códigos');
  await note(page).fill('Corredor 4');
}

test.describe('on a phone', () => {
  test.use({ platform: 'android' });
  test.beforeEach(({ page }) => openAskingPage(page));

  test('the code goes to the screen that asked for it, and that screen is as it was left', async ({
    page,
    phone,
  }) => {
    await clickButton(page, 'Produto');
    await phone.scan('7891000100103');
    await expect(outcome(page)).toHaveText(
      '{"value":"7891000100103","type":"ean","data":{"name":"Produto 7891000100103"}}',
    );
    await expect(note(page)).toHaveValue('Corredor 4');
    await phone.emit('backButton');
    await expect(title(page, 'Início')).toBeVisible();
  });

  test('another screen takes the place of the scanner', async ({ page, phone }) => {
    await clickButton(page, 'Produto em outra tela');
    await phone.scan('789');
    await expect(title(page, 'Resultado')).toBeVisible();
    await expect(outcome(page)).toContainText('"value":"789"');
    await expect
      .poll(() => phone.calls('BarcodeScanner.stopScan').length, 'the camera is off')
      .toBe(1);
    await phone.emit('backButton');
    await expect(note(page)).toHaveValue('Corredor 4');
    await expect(outcome(page)).toHaveText('Nenhuma');
    await phone.emit('backButton');
    await expect(title(page, 'Início')).toBeVisible();
  });

  for (const request of ['Produto no lugar desta tela', 'Produto no lugar desta tela e de volta']) {
    test(`${request}: a new screen shows the code, and a step back skips the scanner`, async ({
      page,
      phone,
    }) => {
      await clickButton(page, request);
      await phone.scan('789');
      await expect(outcome(page)).toContainText('"value":"789"');
      await expect(note(page)).toHaveValue('');
      await phone.emit('backButton');
      await expect(title(page, 'Início')).toBeVisible();
    });
  }

  test('if the asking page goes back on its own when it gets a code, the scanner closes with it', async ({
    page,
    phone,
  }) => {
    await clickButton(page, 'Produto');
    await phone.scan('1');
    await expect(title(page, 'Início')).toBeVisible();
    await clickButton(page, 'Ler códigos');
    await expect(note(page)).toHaveValue('');
  });

  test('after a failure the camera reads again', async ({ page, phone }) => {
    await clickButton(page, 'Nota fiscal');
    await phone.scan('404');
    const dialog = page.getByRole('dialog', { name: 'Produto não encontrado' });
    await expect(dialog).toContainText('Verifique e pesquise novamente.');
    await expect(dialog).toContainText('Número da nota fiscal: 404');
    const reads = () => phone.calls('BarcodeScanner.startScan').length;
    await clickButton(page, 'Repetir');
    await expect.poll(reads).toBe(2);
    // A code on a paper may be any text, so the camera doesn't pass over an empty one.
    await phone.scan('');
    await expect(page.getByRole('dialog', { name: 'Código inválido' })).toBeVisible();
    await clickButton(page, 'Dispensar');
    await expect.poll(reads).toBe(3);
    await phone.scan('789');
    await expect(outcome(page)).toContainText('"value":"789"');
    await phone.emit('backButton');
    await expect(title(page, 'Início')).toBeVisible();
  });

  for (const request of ['Produto', 'Etiqueta']) {
    test(`${request}: other codes on the package are ignored`, async ({ page, phone }) => {
      const link = 'https://example.com/receitas';
      await clickButton(page, request);
      await phone.scan(link);
      await phone.scan('');
      await phone.scan(' ');
      await phone.scan(link, '7891000100103');
      await expect(outcome(page)).toContainText('"value":"7891000100103"');
      expect(phone.calls('BarcodeScanner.startScan')).toHaveLength(1);
    });
  }

  test('no button leads away while a code is looked up', async ({ page, phone }) => {
    await clickButton(page, 'Produto');
    await phone.scan('2000');
    await expect(page.getByText('Carregando...')).toBeVisible();
    await phone.emit('backButton');
    await expect(outcome(page)).toContainText('"value":"2000"');
    await expect(note(page)).toHaveValue('Corredor 4');
  });

  test('the user can change between camera and typing, and one step back leaves both', async ({
    page,
    phone,
  }) => {
    await clickButton(page, 'Produto');
    await clickButton(page, 'Digite o código manualmente');
    await expect(page.getByPlaceholder('Digite o código SKU')).toBeVisible();
    await clickButton(page, 'Escanear código');
    await clickButton(page, 'Digite o código manualmente');
    await phone.emit('backButton');
    await expect(note(page)).toHaveValue('Corredor 4');
    await expect(outcome(page)).toHaveText('Nenhuma');
    await phone.emit('backButton');
    await expect(title(page, 'Início')).toBeVisible();
  });

  test('two quick taps ask for one code', async ({ page, phone }) => {
    // Both clicks reach the page: the guard against double taps only stops those of a real finger.
    await button(page, 'Produto').evaluate((it: HTMLElement) => {
      it.click();
      it.click();
    });
    await phone.scan('789');
    await expect(outcome(page)).toContainText('"value":"789"');
    await phone.emit('backButton');
    await expect(title(page, 'Início')).toBeVisible();
  });

  test('two quick taps on the arrow go back once', async ({ page }) => {
    await clickButton(page, 'Produto');
    await expect(title(page, 'Posicione o código')).toBeVisible();
    await page.getByRole('button', { name: 'Tela anterior' }).last().dblclick();
    await expect(note(page)).toBeVisible();
    await expect(note(page)).toHaveValue('Corredor 4');
  });

  test('the camera shows through the frame until the page is left', async ({ page, phone }) => {
    /** What is painted in the middle of the screen, between the camera's picture and the user. */
    const painted = () =>
      page.evaluate(() =>
        document
          .elementsFromPoint(innerWidth / 2, innerHeight / 2)
          .map((element) => getComputedStyle(element).backgroundColor)
          .filter((colour) => colour !== 'rgba(0, 0, 0, 0)'),
      );
    // An iPhone writes the page's background down in other words than it was given.
    await page.evaluate(() => {
      const { body } = document;
      const rewrite = () => {
        if (body.style.background === 'transparent') body.style.background = 'none';
      };
      new MutationObserver(rewrite).observe(body, { attributeFilter: ['style'] });
    });
    const before = await painted();
    expect(before).not.toEqual([]);
    await clickButton(page, 'Produto');
    await expect.poll(painted).toEqual([]);
    await phone.emit('backButton');
    await expect.poll(painted).toEqual(before);
    await expect.poll(() => phone.calls('BarcodeScanner.stopScan').length).toBe(1);
  });

  test('the button for typing stands above the home bar of an iPhone', async ({ page }) => {
    await page.addStyleTag({ content: ':root { --safe-bottom: 34px !important }' });
    await clickButton(page, 'Produto');
    const box = await button(page, 'Digite o código manualmente').boundingBox();
    expect((box?.y ?? Infinity) + (box?.height ?? 0)).toBeLessThanOrEqual(844 - 34);
  });

  test('an access key is read from its own kind of barcode only', async ({ page, phone }) => {
    await clickButton(page, 'NF-e');
    await expect
      .poll(() => phone.calls('BarcodeScanner.startScan'))
      .toEqual([{ formats: ['CODE_128'] }]);
  });

  test('a user who refuses the camera can still type the code', async ({ page, phone }) => {
    phone.mockPlugin('BarcodeScanner.checkPermissions', { camera: 'prompt' });
    phone.mockPlugin('Camera.requestPermissions', { camera: 'denied' });
    await clickButton(page, 'Produto');
    await clickButton(page, 'Digite o código manualmente');
    await page.getByPlaceholder('Digite o código EAN').fill('789');
    await clickButton(page, 'Buscar');
    await expect(outcome(page)).toContainText('"value":"789"');
    expect(phone.calls('BarcodeScanner.startScan')).toEqual([]);
  });

  test('if the user leaves while the phone asks about the camera, it stays off', async ({
    page,
    phone,
  }) => {
    let allow = (_: object) => {};
    phone.mockPlugin('BarcodeScanner.checkPermissions', { camera: 'prompt' });
    phone.mockPlugin(
      'Camera.requestPermissions',
      () => new Promise((resolve) => (allow = resolve)),
    );
    await clickButton(page, 'Produto');
    await expect.poll(() => phone.calls('Camera.requestPermissions').length).toBe(1);
    await phone.emit('backButton');
    await expect(title(page, 'Posicione o código')).toHaveCount(0);
    allow({ camera: 'granted' });
    await clickButton(page, 'Produto');
    await expect.poll(() => phone.calls('Camera.requestPermissions').length).toBe(2);
    expect(phone.calls('BarcodeScanner.startScan')).toEqual([]);
  });

  test('a camera that does not open says so, and is tried again', async ({ page, phone }) => {
    phone.mockPlugin('BarcodeScanner.startScan', () => {
      throw new Error('Camera in use');
    });
    await clickButton(page, 'Produto');
    await expect(page.getByRole('dialog', { name: 'A câmera não abriu' })).toBeVisible();
    phone.mockPlugin('BarcodeScanner.startScan', {});
    await clickButton(page, 'Repetir');
    await expect.poll(() => phone.calls('BarcodeScanner.startScan').length).toBe(2);
    await phone.scan('789');
    await expect(outcome(page)).toContainText('"value":"789"');
  });

  test('if the camera doesn’t work, the user can still type the code', async ({ page, phone }) => {
    phone.mockPlugin('BarcodeScanner.startScan', () => {
      throw new Error('No available camera can be found');
    });
    await clickButton(page, 'Produto');
    const dialog = page.getByRole('dialog', { name: 'A câmera não abriu' });
    await dialog.getByRole('button', { name: 'Dispensar' }).click();
    await clickButton(page, 'Digite o código manualmente');
    await page.getByPlaceholder('Digite o código EAN').fill('789');
    await clickButton(page, 'Buscar');
    await expect(outcome(page)).toContainText('"value":"789"');
    expect(phone.calls('BarcodeScanner.startScan')).toHaveLength(1);
  });

  test('a request that names no type leads back at once', async ({ page }) => {
    await clickButton(page, 'Sem tipo');
    await expect(page.getByText('Tipo de código de barras inválido')).toBeVisible();
    await expect(note(page)).toHaveValue('Corredor 4');
  });

  test('if the asking page permits no typing, the scanner doesn’t offer it', async ({ page }) => {
    await clickButton(page, 'Produto, só pela câmera');
    await expect(title(page, 'Posicione o código dentro do quadro')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Digite o código' })).toBeHidden();
  });
});

test.describe('in a browser', () => {
  test.beforeEach(({ page }) => openAskingPage(page));

  test('if the asking page permits no typing, the scanner doesn’t open', async ({ page }) => {
    await clickButton(page, 'Produto, só pela câmera');
    await expect(page.getByText('Disponível apenas no dispositivo móvel')).toBeVisible();
    await expect(note(page)).toHaveValue('Corredor 4');
  });

  const kinds: { request: string; fields: string[]; line: string }[] = [
    {
      request: 'Produto',
      fields: ['Digite o código EAN', 'Digite o código SKU'],
      line: 'EAN: 404',
    },
    { request: 'Caixa', fields: ['Digite o código DUN14'], line: '404' },
    {
      request: 'Nota fiscal',
      fields: ['Digite o número da nota fiscal'],
      line: 'Número da nota fiscal: 404',
    },
    { request: 'Pedido', fields: ['Digite o número do pedido'], line: 'Número do pedido: 404' },
    { request: 'NF-e', fields: ['Digite o código da NF-e'], line: 'Código da nota fiscal 404' },
    { request: 'Etiqueta', fields: ['Digite o número da etiqueta'], line: '404' },
  ];
  for (const { request, fields, line } of kinds) {
    test(`${request} has its own field, and its own words for a code that leads nowhere`, async ({
      page,
    }) => {
      await clickButton(page, request);
      await expect(page.getByRole('textbox')).toHaveCount(fields.length);
      for (const field of fields) await expect(page.getByPlaceholder(field)).toBeVisible();
      await expect(page.getByRole('button', { name: 'Escanear código' })).toBeHidden();
      await page.getByRole('textbox').first().fill('404');
      await clickButton(page, 'Buscar');
      const dialog = page.getByRole('dialog', { name: 'Produto não encontrado' });
      await expect(dialog.getByText(line, { exact: true })).toBeVisible();
    });
  }

  test('one code at a time is typed, and stays after a failure', async ({ page }) => {
    await clickButton(page, 'Produto');
    const ean = page.getByPlaceholder('Digite o código EAN');
    const sku = page.getByPlaceholder('Digite o código SKU');
    const search = page.getByRole('button', { name: 'Buscar' });
    await expect(search).toBeDisabled();
    await ean.fill('789');
    await sku.fill('500');
    await expect(ean).toHaveValue('');
    await search.click();
    const dialog = page.getByRole('dialog', { name: 'Ocorreu um erro' });
    await expect(dialog).toContainText('Não foi possível fazer a busca para o código de barras');
    await clickButton(page, 'Repetir');
    await expect(sku).toHaveValue('500');
    await sku.fill('0');
    await sku.press('Enter');
    await expect(outcome(page)).toHaveText('{"value":"0","type":"sku"}');
    await page.goBack();
    await expect(title(page, 'Início')).toBeVisible();
  });

  for (const way of INPUT_METHODS) {
    test(`a code in groups, ${way}, is handed over in one`, async ({ page }) => {
      await clickButton(page, 'Produto');
      const ean = page.getByPlaceholder('Digite o código EAN');
      const search = page.getByRole('button', { name: 'Buscar' });
      await ean.fill(' ');
      await expect(search).toBeDisabled();
      await ean.fill('');
      await typeInto(ean, '7 899428 000104 ', way);
      await expect(ean).toHaveValue('7 899428 000104 ');
      await search.click();
      await expect(outcome(page)).toContainText('"value":"7899428000104"');
    });
  }

  test('a user who leaves by the browser’s back button while a code is looked up isn’t led on by the answer', async ({
    page,
  }) => {
    await clickButton(page, 'Produto');
    await page.getByPlaceholder('Digite o código EAN').fill('2000');
    await clickButton(page, 'Buscar');
    await expect(page.getByRole('status').filter({ hasText: 'Carregando...' })).toBeVisible();
    await page.goBack();
    await expect(page.getByText('Carregando...')).toBeHidden();
    await expect(note(page)).toHaveValue('Corredor 4');
    await expect(outcome(page)).toHaveText('Nenhuma');
  });

  test('a screen can have its own page for typing the code', async ({ page }) => {
    await clickButton(page, 'Produto em tela própria');
    await expect(title(page, 'Resultado')).toBeVisible();
    await expect(outcome(page)).toHaveText('Nenhuma');
  });
});

test('the scanner’s page leads home if no screen waits for a code', async ({ page, open }) => {
  await open();
  await page.getByRole('button', { name: 'Escanear código' }).click();
  await expect(page.getByPlaceholder('Digite o código EAN')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Olá, Marina')).toBeVisible();
});

test.describe('on an iPhone', () => {
  test.use({ platform: 'ios' });

  test('after the phone had to reload the page, the camera is switched off', async ({
    page,
    phone,
  }) => {
    await page.goto('/tools/order-store');
    await clickButton(page, 'Escanear produto');
    await expect.poll(() => phone.calls('BarcodeScanner.startScan').length).toBe(1);
    const before = phone.calls('BarcodeScanner.stopScan').length;
    await page.reload();
    await expect(page.getByText('Sugestão de Pedido Loja')).toBeVisible();
    await expect.poll(() => phone.calls('BarcodeScanner.stopScan').length).toBeGreaterThan(before);
  });
});
