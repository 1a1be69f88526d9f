import {
  button,
  clickButton,
  expect,
  INPUT_METHODS,
  test,
  typeInto,
  waitForIdle,
} from '@sandbox/test';
import {
  beginCollection,
  chooseCompetitor,
  fillItem,
  INJECT,
  openChooser,
  reopenCollection,
  scan,
  takePhoto,
} from './competitor-shelf';

test.use({ platform: 'android' });

const UPLOAD = 'POST /v2/upload';
const DELETE = 'POST /v2/delete';
const TILLS = 'POST /consult/item';
const NEW_COMPETITOR = 'POST /v1/params/competitors';

test('prices are collected product by product, and what could not be sent stays', async ({
  page,
  phone,
  sandbox,
}) => {
  const bread = sandbox.product('plain');
  const banana = sandbox.product('weighed');
  const beer = sandbox.product('onOffer');
  await page.goto('/task-apc');
  await clickButton(page, 'Criar solicitação');
  await expect(page.getByText('selecione um concorrente')).toBeVisible();
  await expect(button(page, 'Adicionar produto')).toBeHidden();
  await chooseCompetitor(page, 'ATACADO DO VALE');
  for (const product of [bread, banana, beer]) {
    await scan(page, phone, product);
    await fillItem(page, '12,5');
  }
  const row = page.getByRole('listitem');
  await expect(row).toHaveCount(3);
  await expect(row.first()).toContainText('Concorrente R$ 12,50');

  await scan(page, phone, bread);
  await expect(page.getByText('Produto já adicionado')).toBeVisible();
  await phone.emit('backButton');

  // After a restart the device still has all items.
  await reopenCollection(page);
  await expect(row).toHaveCount(3);

  const answer = (ean: unknown, status: number) =>
    sandbox.mockResponse(INJECT, { status, when: ({ body }) => body.ean === String(ean) });
  const heal = answer(bread.ean, 500);
  // The service refuses the banana, because it has an open request for it. The collection counts the banana as sent.
  answer(banana.ean, 409);
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Sim, criar');
  await expect(page.getByText('Ocorreu um erro ao criar alguns alertas.')).toBeVisible();
  await expect(row).toHaveCount(1);
  await expect(row).toContainText(String(bread.ean));
  // The banana and the beer.
  expect(phone.analyticsEvents.filter((name) => name === 'TASK_APC_CREATE')).toHaveLength(2);
  expect(sandbox.received(INJECT)[0]?.body).toMatchObject({
    origin: 'APC',
    price_competitor: 12.5,
    competitor_description: 'ATACADO DO VALE',
    picture: expect.stringMatching(/^taskAPC\/B031\/\d+_\d+\.jpeg$/),
  });

  heal();
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Sim, criar');
  await expect(page.getByText('Alertas criados com sucesso.')).toBeVisible();
  await expect(page.getByText('clique no +')).toBeVisible();
});

test('an item waits for its photo, and stays in the form when the photo can’t be stored', async ({
  page,
  phone,
  sandbox,
}) => {
  await beginCollection(page, phone, sandbox.product('plain'));
  const heal = sandbox.mockResponse(UPLOAD, { status: 500 });
  const failing = sandbox.holdResponse(UPLOAD);
  await fillItem(page, '3');
  await failing.arrived();
  failing.release();
  await expect(page.getByText('Não foi possível salvar a foto.')).toBeVisible();
  await expect(page.getByPlaceholder('Digite')).toHaveValue('3');

  heal();
  const late = sandbox.holdResponse(UPLOAD);
  await takePhoto(page);
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Adicionar');
  await late.arrived();
  late.release();
  await expect(page.getByRole('listitem')).toContainText('Concorrente R$ 3,00');
  await expect(page.getByText('Informações Incompletas')).toBeHidden();
});

test('an item that was added before the tills had answered gets their price later', async ({
  page,
  phone,
  sandbox,
}) => {
  await page.clock.install();
  sandbox.mockResponse(TILLS, { transform: ([price]) => [{ ...price, valorOferta: 7.77 }] });
  const tills = sandbox.holdResponse(TILLS);
  await beginCollection(page, phone, sandbox.product('plain'));
  await tills.arrived();
  await page.clock.runFor(5000);
  await fillItem(page, '3');
  await expect(page.getByRole('listitem')).toContainText('Concorrente R$ 3,00');
  // They answer while the item is being corrected, and its new photo uploaded.
  await page.getByRole('listitem').getByRole('button').first().click();
  await page.getByPlaceholder('Digite').fill('4');
  await clickButton(page, 'Remover');
  const upload = sandbox.holdResponse(UPLOAD);
  await takePhoto(page);
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Atualizar');
  await upload.arrived();
  tills.release();
  const stored = () => page.evaluate(() => localStorage.getItem('CapacitorStorage.@apc'));
  await expect.poll(stored).toContain('7.77');
  upload.release();
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Sim, criar');
  await expect(page.getByText('Alertas criados com sucesso.')).toBeVisible();
  expect(sandbox.received(INJECT)[0]?.body).toMatchObject({ price_competitor: 4, price_pdv: 7.77 });
});

test('on a slow line the photo follows its item, also after the phone has died', async ({
  page,
  phone,
  sandbox,
}) => {
  await beginCollection(page, phone, sandbox.product('plain'));
  const slow = sandbox.holdResponse(UPLOAD);
  await fillItem(page, '3');
  const row = page.getByRole('listitem');
  await expect(row).toContainText('Informações Incompletas');
  await row.getByRole('button').first().click();
  await expect(page.getByRole('img', { name: 'Foto' })).toBeVisible();
  await page.goto('about:blank');
  slow.release();

  await reopenCollection(page);
  await expect(row).toContainText('Concorrente R$ 3,00');
  await expect(row).not.toContainText('Informações Incompletas');
  await expect(button(page, 'Seguinte')).toBeEnabled();
});

test('a price that is being corrected when the phone dies is still there once the late photo has followed', async ({
  page,
  phone,
  sandbox,
}) => {
  await beginCollection(page, phone, sandbox.product('plain'));
  const slow = sandbox.holdResponse(UPLOAD);
  await fillItem(page, '3');
  const row = page.getByRole('listitem');
  await expect(row).toContainText('Informações Incompletas');
  await row.getByRole('button').first().click();
  await page.getByPlaceholder('Digite').fill('4,5');
  await page.goto('about:blank');
  slow.release();

  await reopenCollection(page);
  await expect(row).not.toContainText('Informações Incompletas');
  await row.getByRole('button').first().click();
  await expect(page.getByPlaceholder('Digite')).toHaveValue('4,5');
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Atualizar');
  await expect(row).toContainText('Concorrente R$ 4,50');
  await expect(row).not.toContainText('Informações Incompletas');
});

test('an item doesn’t wait for a photo that the user removes during the upload', async ({
  page,
  phone,
  sandbox,
}) => {
  await beginCollection(page, phone, sandbox.product('plain'));
  const late = sandbox.holdResponse(UPLOAD);
  await page.getByPlaceholder('Digite').pressSequentially('3');
  await takePhoto(page);
  await late.arrived();
  await clickButton(page, 'Remover');
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Adicionar');
  await expect(page.getByRole('listitem')).toContainText('Informações Incompletas');
  late.release();
});

test('an item waits for a picture from the library, unless the user gives it up or leaves', async ({
  page,
  phone,
  sandbox,
}) => {
  let give = (_: object) => {};
  phone.mockPlugin('Camera.getPhoto', () => new Promise((resolve) => (give = resolve)));
  const pick = async (times: number) => {
    await clickButton(page, 'Selecione');
    await expect.poll(() => phone.calls('Camera.getPhoto')).toHaveLength(times);
  };
  await beginCollection(page, phone, sandbox.product('plain'));
  await page.getByPlaceholder('Digite').pressSequentially('3');
  await pick(1);
  // While a picture is being chosen, the camera can't be opened: an iPhone would hand the chosen picture to the camera.
  for (const name of ['Seguinte', 'Tirar foto']) await expect(button(page, name)).toBeDisabled();
  await clickButton(page, 'Remover');
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Adicionar');
  const row = page.getByRole('listitem');
  await expect(row).toContainText('Informações Incompletas');

  await row.getByRole('button').first().click();
  await pick(2);
  await clickButton(page, 'Tela anterior');
  await expect(row).toBeVisible();
  // The user has left the form by now, so the picture isn't uploaded.
  give({ path: 'picked.png' });
  await expect.poll(() => phone.calls('Filesystem.readFile')).toHaveLength(1);
  await waitForIdle(page, sandbox);
  expect(sandbox.received(UPLOAD)).toEqual([]);
});

test('a price is sent with the newer of two photos that were uploaded late', async ({
  page,
  phone,
  sandbox,
}) => {
  const shoot = (value: string) => phone.mockPlugin('CameraPreview.captureSample', { value });
  const isOf = (shot: string) => (call: { body: { file: string } }) =>
    call.body.file.endsWith(shot);
  // The two photos as the camera gives them, in base64.
  const [older, newer] = ['Zmlyc3Q=', 'c2Vjb25k'];
  const row = page.getByRole('listitem');
  await beginCollection(page, phone, sandbox.product('plain'));
  const slow = sandbox.holdResponse(UPLOAD, isOf(older));
  const slower = sandbox.holdResponse(UPLOAD, isOf(newer));
  shoot(older);
  await fillItem(page, '3');
  await row.getByRole('button').first().click();
  await clickButton(page, 'Remover');
  shoot(newer);
  await takePhoto(page);
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Atualizar');
  await expect(row).toContainText('Informações Incompletas');

  slow.release();
  const first = sandbox.received(UPLOAD)[0]?.body.filename;
  const deleted = () =>
    sandbox
      .received(DELETE)
      .map(({ body }) => body.filename)
      .join();
  await expect.poll(deleted).toContain(first);
  slower.release();
  await reopenCollection(page);
  await expect(row).not.toContainText('Informações Incompletas');
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Sim, criar');
  await expect(page.getByText('Alertas criados com sucesso.')).toBeVisible();
  const { picture } = sandbox.received(INJECT)[0]?.body ?? {};
  const sent = sandbox.received(UPLOAD).find(({ body }) => picture.includes(body.filename));
  expect(sent?.body.file).toContain(newer);
});

test('after a lost answer, a corrected price waits until the first request is reviewed', async ({
  page,
  phone,
  sandbox,
}) => {
  await beginCollection(page, phone, sandbox.product('plain'));
  await fillItem(page, '3');
  const row = page.getByRole('listitem');
  await expect(row).toContainText('Concorrente R$ 3,00');
  const send = async () => {
    await clickButton(page, 'Seguinte');
    await clickButton(page, 'Sim, criar');
  };
  // The service takes the request, but its answer gets lost, and the app can't look for the request.
  sandbox.mockResponse(INJECT, { status: 504, isProcessed: true, times: 1 });
  const mend = sandbox.mockResponse('POST /v1/fetch/tasks/query', { status: 504 });
  await send();
  await expect(page.getByText('Ocorreu um erro ao criar os alertas.')).toBeVisible();
  await clickButton(page, 'Dispensar');
  mend();

  await row.getByRole('button').first().click();
  await page.getByPlaceholder('Digite').fill('2,5');
  await takePhoto(page);
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Atualizar');
  await expect(row).toContainText('Concorrente R$ 2,50');
  for (const _ of ['first try', 'second try']) {
    await send();
    await expect(page.getByText('Já há um alerta de preço deste produto')).toBeVisible();
    await clickButton(page, 'Dispensar');
  }
  await expect(row).toContainText('Concorrente R$ 2,50');
  expect(sandbox.received(DELETE)).toEqual([]);

  // Once the first request is reviewed, the service takes the next one.
  const [first] = sandbox.tasks({ type: 'apc', price_competitor: 3 });
  if (first) sandbox.colleague.answerRequest(first, 'accept');
  await send();
  await expect(page.getByText('Alertas criados com sucesso.')).toBeVisible();
});

test('when the phone dies while prices are being sent, none is lost and none is sent twice', async ({
  page,
  phone,
  sandbox,
}) => {
  const [bread, beer] = [sandbox.product('plain'), sandbox.product('onOffer')];
  await beginCollection(page, phone, bread);
  await fillItem(page, '3');
  await scan(page, phone, beer);
  await fillItem(page, '4,5');
  const row = page.getByRole('listitem');
  await expect(row).toHaveCount(2);

  const send = async () => {
    await clickButton(page, 'Seguinte');
    await clickButton(page, 'Sim, criar');
  };
  const second = sandbox.holdResponse(INJECT, ({ body }) => body.ean === String(beer.ean));
  await send();
  await second.arrived();
  await expect(row).toHaveCount(1);
  await page.goto('about:blank');
  second.release();

  // The phone got no answer, and by the next morning the request is reviewed.
  await expect.poll(() => sandbox.tasks({ type: 'apc', price_competitor: 4.5 })).toHaveLength(1);
  const [made] = sandbox.tasks({ type: 'apc', price_competitor: 4.5 });
  if (made) sandbox.colleague.answerRequest(made, 'accept');
  await reopenCollection(page);
  await expect(row).toHaveCount(1);
  await expect(row).toContainText(String(beer.ean));
  await send();
  await expect(page.getByText('Alertas criados com sucesso.')).toBeVisible();
  expect(sandbox.received(INJECT)).toHaveLength(2);
});

test('a photo is deleted once the collection no longer names it', async ({
  page,
  phone,
  sandbox,
}) => {
  await beginCollection(page, phone, sandbox.product('plain'));
  await fillItem(page, '3');
  const row = page.getByRole('listitem').getByRole('button').first();
  const deleted = () => sandbox.received(DELETE).length;

  await row.click();
  await clickButton(page, 'Remover');
  await clickButton(page, 'Tela anterior');
  await row.click();
  await expect(page.getByRole('img', { name: 'Foto' })).toBeVisible();
  expect(deleted()).toBe(0);

  await clickButton(page, 'Remover');
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Atualizar');
  await expect(page.getByText('Informações Incompletas')).toBeVisible();
  await expect.poll(deleted).toBe(1);

  await row.click();
  await takePhoto(page);
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Atualizar');
  await clickButton(page, 'Selecione itens');
  await clickButton(page, 'Selecionar tudo');
  await clickButton(page, 'Eliminar');
  await expect(page.getByText('1 item selecionado')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Cancelar' }).click();
  // The item is still chosen.
  await clickButton(page, 'Selecione itens');
  await clickButton(page, 'Eliminar');
  await clickButton(page, 'Sim, remover');
  await expect(page.getByText('clique no +')).toBeVisible();
  await expect.poll(deleted).toBe(2);
});

test('an item that is added in the very moment in which its photo is stored keeps the photo', async ({
  page,
  phone,
  sandbox,
}) => {
  await beginCollection(page, phone, sandbox.product('plain'));
  await page.getByPlaceholder('Digite').fill('3');
  const late = sandbox.holdResponse('POST /v2/download');
  await takePhoto(page);
  await late.arrived();
  await clickButton(page, 'Seguinte');
  await button(page, 'Adicionar').evaluate((add: HTMLElement) => {
    const { text } = Response.prototype;
    Response.prototype.text = async function () {
      const answer = await text.call(this);
      // The app has read the answer by then, and hasn't drawn it yet.
      const tap = async () => {
        for (let step = 0; step < 300; step++) await undefined;
        add.click();
      };
      if (this.url.endsWith('/v2/download')) void tap();
      return answer;
    };
  });
  late.release();
  await page.getByRole('listitem').getByRole('button').first().click();
  await expect(page.getByRole('img', { name: 'Foto' })).toBeVisible();
});

test('when a new photo can’t be stored, the first one shows even if its address comes late', async ({
  page,
  phone,
  sandbox,
}) => {
  await beginCollection(page, phone, sandbox.product('plain'));
  await fillItem(page, '3');
  // By then the first photo is stored.
  await waitForIdle(page, sandbox);
  const late = sandbox.holdResponse('POST /v2/download');
  await page.getByRole('listitem').getByRole('button').first().click();
  await late.arrived();
  sandbox.mockResponse(UPLOAD, { status: 500 });
  await takePhoto(page);
  await expect(page.getByText('Não foi possível salvar a foto.')).toBeVisible();
  late.release();
  await expect(page.getByRole('img', { name: 'Foto' })).toBeVisible();
});

test('after a change of the competitor no items are chosen, and the search for competitors stays', async ({
  page,
  phone,
  sandbox,
}) => {
  await beginCollection(page, phone, sandbox.product('plain'));
  await fillItem(page, '3');
  await clickButton(page, 'Selecione itens');
  await clickButton(page, 'Selecionar tudo');
  await chooseCompetitor(page, 'SUPER ESTRELA');
  await expect(page.getByText('clique no +')).toBeVisible();
  await expect(button(page, 'Adicionar produto')).toBeVisible();

  await page.getByRole('tab', { name: 'Pendentes' }).click();
  await page.getByRole('button', { name: 'ATACADO DO VALE' }).click();
  await openChooser(page);
  await expect(page.getByPlaceholder('Buscador')).toHaveValue('SUPER ESTRELA');
});

// Names are the same if they differ only in capitals, in spaces or in the kind of apostrophe.
for (const [stored, typed] of [
  ['MERCADO D’ÁVILA ', "Mercado D'Ávila"],
  ["MERCADO D'ÁVILA", 'Mercado  D’Ávila '],
] as const) {
  test(`the search for "${typed}" finds the competitor "${stored}"`, async ({ page, sandbox }) => {
    sandbox.mockResponse('GET /v1/params', {
      transform: (listed: object[]) => [
        ...listed,
        { _id: 'davila', description: stored, district: 'TAMBAÚ' },
      ],
    });
    await page.goto('/task-apc/creation/batch');
    await openChooser(page);
    const dialog = page.getByRole('dialog');
    for (const way of INPUT_METHODS) {
      await dialog.getByPlaceholder('Buscador').fill('');
      await typeInto(dialog.getByPlaceholder('Buscador'), typed, way);
      await expect(dialog.getByRole('radio', { name: 'MERCADO D' })).toHaveCount(1);
    }
  });
}

test('a competitor that isn’t listed is registered by its name, and only once', async ({
  page,
  sandbox,
}) => {
  sandbox.mockResponse('GET /v1/params', { status: 500, times: 1 });
  await page.goto('/task-apc/creation/batch');
  await expect(page.getByText('Erro ao carregar lista de concorrentes')).toBeVisible();
  await openChooser(page);
  const dialog = page.getByRole('dialog');
  const name = dialog.getByLabel('Nome do Concorrente');
  await dialog.getByPlaceholder('Buscador').fill('Mercearia');
  await dialog.getByRole('radio', { name: 'Outro' }).click();
  await name.fill('  ');
  await expect(button(page, 'Salvar')).toBeDisabled();

  sandbox.mockResponse(NEW_COMPETITOR, { status: 500, times: 1 });
  await name.fill('Quitanda  da Praça');
  await clickButton(page, 'Salvar');
  await expect(page.getByText('Não foi possível criar o novo concorrente.')).toBeVisible();
  await expect(name).toHaveValue('Quitanda  da Praça');
  // The service registers the competitor, but its answer gets lost.
  sandbox.mockResponse(NEW_COMPETITOR, { status: 504, isProcessed: true });
  await clickButton(page, 'Salvar');
  await expect(dialog).toBeHidden();
  expect(sandbox.received(NEW_COMPETITOR)).toHaveLength(2);
  expect(sandbox.received(NEW_COMPETITOR).at(-1)?.body).toMatchObject({
    description: 'QUITANDA  DA PRAÇA',
  });
  await openChooser(page);
  const added = dialog.getByRole('radio', { name: 'QUITANDA DA PRAÇA' });
  await expect(added).toBeChecked();
  // The other competitors couldn't be loaded at first, so the list offers to try again.
  await dialog.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(dialog.getByRole('button', { name: 'TAMBAÚ' })).toBeVisible();
  await expect(added).toBeChecked();

  // The competitor that is chosen already can't be saved as a new one.
  await dialog.getByRole('radio', { name: 'Outro' }).click();
  await name.fill('QUITANDA  DA PRAÇA');
  await expect(button(page, 'Salvar')).toBeDisabled();
});
