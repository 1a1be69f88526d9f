import { clickButton, expect, type Page, test, typeInto, waitForIdle } from '@sandbox/test';

const CREATE = 'POST /Pi_protocolo_caminhao';
const BIND = 'POST /Pi_add_nota_protocolo_caminhao';
const REMOVE = 'POST /Pd_removerNotaProtocoloCaminhao';
const START = 'POST /Pa_altera_dados_inicio_recebimento';
const BY_NUMBER = 'GET /Pc_nota_protocolo_recebimento';
const BY_KEY = 'GET /Pc_nota_protocolo_recebimento_nudanfe';
const OF_PROTOCOL = 'GET /Pc_protocolo_caminhao_nota';

const SUPPLIER = '75255287000108';

const dialog = (page: Page) => page.getByRole('dialog');
const invoice = (page: Page, number: string) => page.getByRole('region', { name: number });

async function close(page: Page, text: string, answer = 'OK') {
  await expect(dialog(page)).toContainText(text);
  await dialog(page).getByRole('button', { name: answer }).click();
}

test.describe('in a browser, where invoices are typed', () => {
  /** Three invoices of one supplier, all chosen. */
  test.beforeEach(async ({ page, open }) => {
    await open('/receive-protocol');
    await clickButton(page, 'Escanear');
    await page.getByLabel('Série').fill('1');
    await page.getByLabel('CPF/CNPJ fornecedor').fill(SUPPLIER);
    for (const number of ['88431', '88432', '88434']) {
      await page.getByLabel('Número da nota').fill(number);
      await clickButton(page, 'Adicionar');
      await expect(invoice(page, number)).toBeVisible();
      if (number !== '88434') await clickButton(page, 'Adicionar nota fiscal');
    }
    await page.getByRole('checkbox', { name: 'Todas' }).click();
  });

  async function fillDriver(page: Page) {
    await clickButton(page, 'Gerar protocolo');
    await page.getByLabel('CPF do motorista').fill('52998224725');
    await page.getByLabel('Nome do motorista').fill('Gilson Tavares');
    const plate = page.getByLabel('Placa de veiculo');
    await plate.fill('');
    await typeInto(plate, 'ABC-1234', 'composed');
    await clickButton(page, 'Confirmar');
  }

  const boundNumbers = (calls: { query: Record<string, string> }[]) =>
    calls.map(({ query }) => query.nu_notaFiscal);

  test('a truck gets a protocol for the chosen invoices, and its receiving starts under it', async ({
    page,
    sandbox,
  }) => {
    await invoice(page, '88434').getByRole('checkbox').click();
    await expect(page.getByRole('checkbox', { name: 'Todas' })).toBeChecked();
    // The gateway writes some failures as successes with this text. The app repeats such a call.
    sandbox.mockResponse(CREATE, { status: 200, body: 'Bad Request', times: 2 });
    sandbox.mockResponse(BIND, { body: [], when: ({ query }) => query.nu_notaFiscal === '88432' });
    await fillDriver(page);
    await close(page, 'Protocolo 2031159');
    await close(page, 'não foram vinculadas ao protocolo: 88432.', 'Cancelar');
    expect(sandbox.received(CREATE)).toHaveLength(3);
    // Asked once and five times more.
    expect(boundNumbers(sandbox.received(BIND))).toEqual([...Array(6).fill('88432'), '88431']);
    await expect(invoice(page, '88431')).toContainText('2031159');

    await clickButton(page, 'Enviar portal tributário');
    await close(page, 'Uma ou mais notas fiscais não possuem protocolo ainda.');
    await invoice(page, '88432').getByRole('checkbox').click();
    await page.clock.install();
    await clickButton(page, 'Enviar portal tributário');
    const time = page.getByText(' hrs');
    const opened = (await time.innerText()).slice(0, 'HH:mm'.length);
    // The driver looks for his papers. The receiving still counts as begun when the form was opened.
    await page.clock.fastForward('45:00');
    await page.getByLabel('CPF do motorista').fill('1');
    // The signs between the digits take no room from them, typed or pasted.
    const phone = page.getByLabel('Nº do celular');
    await phone.pressSequentially('99999-8888');
    // A digit too many pushes none out.
    await phone.press('Home');
    await phone.press('1');
    await page.getByLabel('CPF do acompanhante').fill('111.444.777-35');
    const plate = page.getByLabel('Placa de veiculo');
    await expect(plate).toHaveValue('ABC1234');
    await plate.fill('ABC-123');
    await page.getByLabel('RNTRC').fill('1234567');
    await clickButton(page, 'Confirmar');
    await close(page, 'RNTRC deve conter 8 dígitos.');
    await expect(page.getByText('O CPF do motorista informado é inválido')).toBeVisible();
    await page.getByLabel('CPF do motorista').fill('52998224725');
    await page.getByLabel('RNTRC').fill('12345678');
    await clickButton(page, 'Confirmar');
    await expect(page.getByText('A placa do veículo é inválido')).toBeVisible();
    await plate.fill('ABC1234');
    await expect(time).not.toContainText(opened);
    sandbox.mockResponse(START, { body: '"Erro: protocolo em uso"', times: 1 });
    await clickButton(page, 'Confirmar');
    await close(page, 'Erro: protocolo em uso');
    await clickButton(page, 'Confirmar');
    const portal = page.waitForEvent('popup');
    await close(page, 'Deseja abrir o Portal Tributário?', 'Confirmar');
    expect((await portal).url()).toContain(`?nota=88434&serie=1&cnpj=${SUPPLIER}`);
    expect(sandbox.received(START)[0]?.query).toMatchObject({
      idProtocolo: '2031159',
      inicioRecebimento: expect.stringContaining(` ${opened}`),
      celularMotorista: '11999998888',
      cpfAcompanhante: '11144477735',
    });
    await expect(page.getByRole('button', { name: 'Escanear' })).toBeVisible();
  });

  test('an invoice that is added after the protocol was made doesn’t hold up the others', async ({
    page,
    sandbox,
  }) => {
    await fillDriver(page);
    await close(page, 'Protocolo 2031159');
    await clickButton(page, 'Adicionar nota fiscal');
    await page.getByLabel('Número da nota').fill('88433');
    const slow = sandbox.holdResponse(BY_NUMBER);
    await clickButton(page, 'Adicionar');
    await expect(page.getByText('Por favor espere...')).toBeVisible();
    slow.release();
    await close(page, 'A nota fiscal está em um protocolo diferente.');
    await clickButton(page, 'Enviar portal tributário');
    await expect(page.getByLabel('RNTRC')).toBeVisible();
  });

  test('the truck’s invoices and its driver outlive an app that ends', async ({
    page,
    sandbox,
  }) => {
    // The gateway may write texts as numbers, and more than a field takes.
    const driver = { cpf: 1_234_567_890, placa: 'ABC-1D23 PB' };
    sandbox.mockResponse(BY_NUMBER, { transform: ([row]) => [{ ...row, ...driver }] });
    await clickButton(page, 'Adicionar nota fiscal');
    await page.getByLabel('Número da nota').fill('88433');
    await clickButton(page, 'Adicionar');
    await expect(invoice(page, '88433').getByRole('checkbox')).not.toBeChecked();
    await clickButton(page, 'Gerar protocolo');
    await expect(page.getByLabel('CPF do motorista')).toHaveValue('01234567890');
    const plate = page.getByLabel('Placa de veiculo');
    await plate.press('End');
    await plate.press('Backspace');
    await expect(plate).toHaveValue('ABC1D23');
    await page.getByLabel('Nome do motorista').pressSequentially('Gilson');
    await page.reload();
    await expect(invoice(page, '88431')).toBeVisible();
    await clickButton(page, 'Gerar protocolo');
    await expect(page.getByLabel('Nome do motorista')).toHaveValue('Gilson');
  });

  test('two protocols for one truck are started one by one', async ({ page, sandbox }) => {
    const toggle = async (...numbers: string[]) => {
      for (const number of numbers) await invoice(page, number).getByRole('checkbox').click();
    };
    await toggle('88431');
    await fillDriver(page);
    await close(page, 'Protocolo 2031159');
    await toggle('88431', '88432', '88434');
    await fillDriver(page);
    await close(page, 'Protocolo 2031166');

    await toggle('88432', '88434');
    await clickButton(page, 'Enviar portal tributário');
    await close(page, 'Envie um protocolo de cada vez.');
    await toggle('88431');
    await clickButton(page, 'Enviar portal tributário');
    await page.getByLabel('Nº do celular').fill('999998888');
    await page.getByLabel('RNTRC').fill('12345678');
    await clickButton(page, 'Confirmar');
    await close(page, 'Protocolo Iniciado', 'Cancelar');
    await clickButton(page, 'Cancelar');
    await toggle('88431', '88432', '88434');
    await clickButton(page, 'Enviar portal tributário');
    await clickButton(page, 'Confirmar');
    await close(page, 'Protocolo Iniciado', 'Cancelar');
    const started = sandbox.received(START).map(({ query }) => query.idProtocolo);
    expect(started).toEqual(['2031159', '2031166']);

    await clickButton(page, 'Cancelar');
    await toggle('88431', '88432');
    await clickButton(page, 'Enviar portal tributário');
    await close(page, 'Protocolo já iniciado.');
  });

  test('a protocol that may have been made is not asked for again', async ({ page, sandbox }) => {
    sandbox.mockResponse(CREATE, { status: 504, isProcessed: true });
    await fillDriver(page);
    await close(page, 'Erro ao conectar no servidor. Tente novamente mais tarde.');
    expect(sandbox.received(CREATE)).toHaveLength(1);
    await clickButton(page, 'Tela anterior');
    await expect(page.getByText('Notas: 3')).toBeVisible();
    await clickButton(page, 'Gerar protocolo');
    await expect(page.getByLabel('Nome do motorista')).toHaveValue('Gilson Tavares');
  });

  test('on a dead connection two invoices are tried, and the next try begins with the others', async ({
    page,
    sandbox,
  }) => {
    const mend = sandbox.mockResponse(BIND, { status: 504 });
    await fillDriver(page);
    await close(page, 'Protocolo 2031159');
    // The invoice that was not tried comes first, and is the first at the next try.
    await expect(dialog(page)).toContainText('88431, 88434, 88432');
    expect(boundNumbers(sandbox.received(BIND))).toEqual(['88434', '88432']);
    mend();
    // The phone was put away until there is reception, and has ended the app.
    await page.reload();
    await close(page, 'Protocolo 2031159');
    await expect(dialog(page)).toContainText('88434, 88432, 88431');
    await clickButton(page, 'Confirmar');
    await close(page, 'Protocolo 2031159');
    await expect(page.getByText('2031159')).toHaveCount(3);
    expect(sandbox.received(CREATE)).toHaveLength(1);
  });

  test('if two people receive the same truck, the second one is told what the first has done', async ({
    page,
    sandbox,
  }) => {
    sandbox.mockResponse(BY_NUMBER, { status: 504, times: 1 });
    await fillDriver(page);
    await close(page, 'Erro ao conectar no servidor. Tente novamente mais tarde.');
    /** What the first person has changed in the invoices: at first their protocol, and later that it was started. */
    let changes: object = { id: 7 };
    const transform = (rows: object[]) => rows.map((row) => ({ ...row, ...changes }));
    sandbox.mockResponse(BY_NUMBER, { transform });
    await clickButton(page, 'Confirmar');
    await close(page, 'As notas fiscais já constam com protocolo vinculado.');
    expect(sandbox.received(CREATE)).toEqual([]);

    await clickButton(page, 'Enviar portal tributário');
    await page.getByLabel('Nº do celular').fill('999998888');
    await page.getByLabel('Placa de veiculo').fill('ABC1234');
    await page.getByLabel('RNTRC').fill('12345678');
    changes = { id: 7, status_saida: 'X' };
    await clickButton(page, 'Confirmar');
    await close(page, 'Protocolo já iniciado. Acessando Portal Tributário.');
    expect(sandbox.received(START)).toEqual([]);
  });

  test('a refresh shows the protocol that a colleague has made, under which the receiving can start once all invoices are validated', async ({
    page,
    sandbox,
  }) => {
    let fl_status = 'Pendente';
    sandbox.mockResponse(BY_NUMBER, { transform: ([row]) => [{ ...row, id: 7 }] });
    sandbox.mockResponse(BY_NUMBER, {
      transform: ([row]) => [{ ...row, id: 7, fl_status }],
      when: ({ query }) => query.nu_notafiscal === '88432',
    });
    await clickButton(page, 'Atualizar lista');
    await expect(page.getByText('7', { exact: true })).toHaveCount(3);
    await clickButton(page, 'Enviar portal tributário');
    await close(page, "precisa(m) estar com status de 'Validada'");
    fl_status = 'Validada c/Dev';
    await clickButton(page, 'Atualizar lista');
    await expect(invoice(page, '88432')).toContainText(fl_status);
    await clickButton(page, 'Enviar portal tributário');
    await expect(page.getByLabel('RNTRC')).toBeVisible();
  });

  test('if the first invoice of the next truck can’t be loaded, the numbers that were typed for it stay', async ({
    page,
    sandbox,
  }) => {
    await clickButton(page, 'Limpar lista');
    // A call of the cleared list could take the one failure.
    await waitForIdle(page, sandbox);
    sandbox.mockResponse(OF_PROTOCOL, { status: 500, times: 1 });
    sandbox.mockResponse(BY_NUMBER, {
      transform: (rows) => rows.map((row: object) => ({ ...row, id: 7 })),
    });
    await clickButton(page, 'Escanear');
    await page.getByLabel('Número da nota').fill('88431');
    await clickButton(page, 'Adicionar');
    await close(page, 'Erro ao buscar a nota fiscal.');
    await clickButton(page, 'Adicionar');
    await expect(invoice(page, '88431')).toBeVisible();
  });

  test('an invoice that can’t be removed stays in the list, and a notice names it', async ({
    page,
    sandbox,
  }) => {
    sandbox.mockResponse(REMOVE, {
      status: 500,
      when: ({ query }) => query.nu_notafiscal === '88432',
    });
    await clickButton(page, 'Remover todas');
    await close(page, 'de todas as notas fiscais da lista?', 'Cancelar');
    expect(sandbox.received(REMOVE)).toEqual([]);
    await clickButton(page, 'Remover todas');
    await close(page, 'de todas as notas fiscais da lista?', 'Confirmar');
    await close(page, 'excluir o protocolo destas notas fiscais: 88432.');
    // Two invoices at the first try, and the third one in vain six times.
    expect(sandbox.received(REMOVE)).toHaveLength(8);
    await expect(page.getByText('Notas: 1')).toBeVisible();

    // Only the status 200 says that the invoice has left the protocol.
    for (const [i, status] of [500, 202, 200].entries()) {
      sandbox.mockResponse(REMOVE, { status, body: {} });
      await clickButton(page, 'Remover nota 88432');
      await close(page, 'Deseja realmente excluir o protocolo da nota fiscal 88432', 'Confirmar');
      await expect.poll(() => sandbox.received(REMOVE).length).toBe(9 + i);
    }
    await expect(page.getByRole('button', { name: 'Escanear' })).toBeVisible();
  });
});

test.describe('on a phone, which reads access keys', () => {
  test.use({ platform: 'android' });
  const key = '3'.repeat(44);
  const record = { id: 9, cd_loja: 'B031', nu_serie: 1, fl_status: 'Validada' };
  const found = (nu_notafiscal: number, nu_cnpjfornecedor = 11) => [
    { ...record, nu_notafiscal, nu_cnpjfornecedor },
  ];

  test('an invoice brings the others of its protocol, each once, and a refused one leaves nothing behind', async ({
    page,
    open,
    phone,
    sandbox,
  }) => {
    const listed = ['1', '2', '3'].map((nu_notaFiscal) => ({
      ...record,
      id: '9',
      status_saida: 'X',
      nu_notaFiscal,
      nu_fornecedor: '11',
    }));
    sandbox.mockResponse(OF_PROTOCOL, { body: listed });
    await open('/receive-protocol');
    await clickButton(page, 'Escanear');
    await expect(page.getByText('Posicione o código dentro do quadro')).toBeVisible();
    await phone.scan(''); // a code that can't be read
    await phone.scan('33');
    await close(page, 'A chave de acesso deve ter 44 dígitos.');
    expect(sandbox.received(BY_KEY)).toEqual([]);

    const scan = async (answer: object[], button = 'Adicionar nota fiscal', code = key) => {
      sandbox.mockResponse(BY_KEY, { body: answer, times: 1 });
      await clickButton(page, button);
      await phone.scan(code);
    };
    await scan(found(2), 'Escanear');
    await expect(page.getByText('Notas: 3')).toBeVisible();
    await expect(page.getByRole('region').first()).toHaveAccessibleName('Nota 1');
    await scan(found(4));
    await expect(page.getByText('Notas: 4')).toBeVisible();
    await scan(found(1));
    await close(page, 'A nota fiscal pesquisada já se encontra na lista.');
    await scan(found(5, 12), undefined, '5'.repeat(44));
    await close(page, 'As notas fiscais devem pertencer ao mesmo fornecedor e loja.');
    await expect(page.getByText('Notas: 4')).toBeVisible();
    await page.getByRole('checkbox', { name: 'Todas' }).click();
    await clickButton(page, 'Enviar portal tributário');
    await close(page, 'Acessando Portal Tributário.');
    expect(phone.calls('InAppBrowser.openInExternalBrowser').at(-1)).toEqual({
      url: expect.stringContaining(`?key=${key}`),
    });
  });

  test('a protocol’s number keeps its leading zeros, and the gateway’s refusals are shown in its own words', async ({
    page,
    open,
    phone,
    sandbox,
  }) => {
    sandbox.mockResponse(BY_KEY, { body: found(88431).map((it) => ({ ...it, id: null })) });
    await open('/receive-protocol');
    await clickButton(page, 'Escanear');
    await phone.scan(key);
    await page.getByRole('checkbox', { name: 'Todas' }).click();
    await clickButton(page, 'Gerar protocolo');
    await page.getByLabel('CPF do motorista').fill('52998224725');
    await page.getByLabel('Nome do motorista').fill('Gilson Tavares');
    await page.getByLabel('Placa de veiculo').fill('ABC1234');

    sandbox.mockResponse(CREATE, { body: '"Erro: motorista bloqueado"', times: 1 });
    await clickButton(page, 'Confirmar');
    await close(page, 'Erro: motorista bloqueado');

    sandbox.mockResponse(CREATE, { body: '"0031159"' });
    sandbox.mockResponse(BIND, { body: '"Erro: nota em análise"', times: 1 });
    await clickButton(page, 'Confirmar');
    await close(page, 'Protocolo 0031159');
    await close(
      page,
      'não foram vinculadas ao protocolo: 88431 (Erro: nota em análise).',
      'Cancelar',
    );
    expect(sandbox.received(CREATE)).toHaveLength(2);
    expect(sandbox.received(BIND)).toHaveLength(1);
  });

  test('after a wrong code the tax portal is still offered, and the next truck starts anew', async ({
    page,
    open,
    phone,
    sandbox,
  }) => {
    for (const lookup of [BY_KEY, BY_NUMBER] as const) {
      sandbox.mockResponse(lookup, { body: found(88431, Number(SUPPLIER)) });
    }
    sandbox.mockResponse(OF_PROTOCOL, { body: [] });
    await open('/receive-protocol');
    await clickButton(page, 'Escanear');
    await phone.scan(key);
    await clickButton(page, 'Adicionar nota fiscal');
    await phone.scan('7891234567895');
    await close(page, 'A chave de acesso deve ter 44 dígitos.');
    await page.getByRole('checkbox', { name: 'Todas' }).click();

    const ddd = page.getByLabel('DDD do celular');
    await clickButton(page, 'Enviar portal tributário');
    await ddd.selectOption('83');
    await clickButton(page, 'Cancelar');
    await clickButton(page, 'Enviar portal tributário');
    await expect(ddd).toHaveValue('83');
    await page.getByLabel('CPF do motorista').fill('52998224725');
    await page.getByLabel('Nome do motorista').fill('Gilson');
    await page.getByLabel('Nº do celular').fill('999998888');
    await page.getByLabel('Placa de veiculo').fill('ABC1234');
    await page.getByLabel('RNTRC').fill('12345678');
    sandbox.mockResponse(START, { body: {} });
    await clickButton(page, 'Confirmar');
    await close(page, 'Deseja abrir o Portal Tributário?', 'Cancelar');

    // The next truck has nothing to do with this one.
    await clickButton(page, 'Cancelar');
    await clickButton(page, 'Limpar lista');
    await clickButton(page, 'Escanear');
    await phone.scan(key);
    await page.getByRole('checkbox', { name: 'Todas' }).click();
    await clickButton(page, 'Enviar portal tributário');
    await expect(page.getByLabel('Nome do motorista')).toHaveValue('');
    await expect(page.getByLabel('RNTRC')).toHaveValue('');
  });

  test('a user who forbids the camera can type', async ({ page, open, phone }) => {
    phone.mockPlugin('BarcodeScanner.checkPermissions', { camera: 'denied' });
    await open('/receive-protocol');
    await clickButton(page, 'Escanear');
    await expect(page.getByLabel('Número da nota')).toBeVisible();
    await phone.emit('backButton');
    await expect(page.getByRole('button', { name: 'Escanear' })).toBeVisible();
  });

  test('a user who gives up the first scan is back in the menu, and the next step back leaves it', async ({
    page,
    open,
  }) => {
    await open();
    await page.getByRole('tab', { name: 'Ferramentas' }).click();
    await page.getByRole('button', { name: 'Recepção de mercadoria' }).click();
    await page.getByRole('button', { name: 'Geração de protocolo' }).click();
    await clickButton(page, 'Escanear');
    await expect(page.getByText('Posicione o código dentro do quadro')).toBeVisible();
    await clickButton(page, 'Tela anterior');
    await expect(page.getByRole('button', { name: 'Geração de protocolo' })).toBeVisible();
    await clickButton(page, 'Tela anterior');
    await expect(page.getByRole('tab', { name: 'Ferramentas' })).toBeVisible();
  });
});

test.describe('on an iPhone', () => {
  test.use({ platform: 'ios' });

  test('after the phone had to reload the page, the camera is switched off', async ({
    page,
    open,
    phone,
  }) => {
    await open('/receive-protocol');
    await clickButton(page, 'Escanear');
    await expect.poll(() => phone.calls('BarcodeScanner.startScan').length).toBe(1);
    const before = phone.calls('BarcodeScanner.stopScan').length;
    await page.reload();
    await expect(page.getByRole('button', { name: 'Escanear' })).toBeVisible();
    await expect.poll(() => phone.calls('BarcodeScanner.stopScan').length).toBeGreaterThan(before);
  });

  test('the keyboard doesn’t correct the driver’s name', async ({ page, open, phone, sandbox }) => {
    const found = { cd_loja: 'B031', nu_serie: 1, nu_notafiscal: 88431, nu_cnpjfornecedor: 11 };
    sandbox.mockResponse(BY_KEY, { body: [found] });
    await open('/receive-protocol');
    await clickButton(page, 'Escanear');
    await phone.scan('3'.repeat(44));
    await page.getByRole('checkbox', { name: 'Todas' }).click();
    await clickButton(page, 'Gerar protocolo');
    await page.getByLabel('Nome do motorista').fill('Ueslei');
    // An iPhone corrects words when their field is left.
    await page.getByLabel('Placa de veiculo').fill('ABC1234');
    await expect(page.getByLabel('Nome do motorista')).toHaveValue('Ueslei');
  });
});
