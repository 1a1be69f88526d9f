import { codes } from './codes';

/** A button of the lab. `action` is one of those in `lab.ts`. */
interface Control {
  text: string;
  action: string;
  args?: unknown[];
}

const control = (text: string, action: string, ...args: unknown[]): Control => ({
  text,
  action,
  args,
});

const SAVE_TASK = 'POST /manage/*';

const groups: Record<string, Control[]> = {
  Line: [
    control('Fast', 'setLatency', 0),
    control('Slow', 'setLatency', 800),
    control('Very slow', 'setLatency', 4000),
    control('Hold all responses', 'holdResponse', '* /svc'),
    control('Let them go', 'releaseAll'),
  ],
  'Next save of a task': [
    control('Fails', 'mockResponse', SAVE_TASK, { status: 500, times: 1 }),
    control('Works, but its answer is lost', 'mockResponse', SAVE_TASK, {
      status: 504,
      isProcessed: true,
      times: 1,
    }),
    control('Never gets an answer', 'mockResponse', SAVE_TASK, {
      failure: 'no response',
      times: 1,
    }),
    control('Is cut off', 'mockResponse', SAVE_TASK, { failure: 'interrupted response', times: 1 }),
  ],
  Session: [
    control('Access token expires', 'expireTokens', 'access'),
    control('Both tokens expire', 'expireTokens', 'both'),
  ],
  'Colleagues in B031': [
    control('Raise a lost-sale alert', 'createTask', 'apv'),
    control('Finish one', 'closeTask', { store: 'B031', type: 'apv' }),
    control('300 changes in a second', 'updateManyTasks', 300),
  ],
  'Checklists of B031': [
    control('The store opens now', 'openOrCloseNow', 'hojeInicio'),
    control('The store closes now', 'openOrCloseNow', 'hojeFim'),
    control('Usual hours', 'setStoreHours', { hojeInicio: '07:00', hojeFim: '22:00' }),
    control('A colleague answers the opening', 'answerChecklist'),
    control('The closing', 'answerChecklist', { type: 'CLOSE' }),
    control('Next upload fails', 'mockResponse', 'PUT /v1/daily/*', { status: 500, times: 1 }),
  ],
  'Live events': [
    control('Drop', 'disconnectAll'),
    control('Refuse', 'refuseConnections'),
    control('Accept', 'acceptConnections'),
    control('Each one twice', 'setEventDelivery', { copies: 2 }),
    control('As usual', 'setEventDelivery', {}),
  ],
  World: [control('Start again from the seed', 'reset')],
};

const button = ({ text, action, args }: Control) =>
  `<button data-action="${action}" data-args='${JSON.stringify(args)}'>${text}</button>`;

const options = (names: string[]) => names.map((name) => `<option>${name}</option>`).join('');

/** Modules that the app's build leaves off. */
const optionalModules = ['aea', 'monitoring', 'exchange_currency'];
const switchButton = (name: string) => `<button data-module="${name}">${name}</button>`;

const table = ([name, rows]: [string, unknown[][]]) => {
  const line = (row: unknown[]) => `<tr>${row.map((it) => `<td>${it ?? ''}</td>`).join('')}</tr>`;
  return `<details><summary>${name}</summary><table>${rows.map(line).join('')}</table></details>`;
};

/** The page at `/svc/lab`. */
export const labPage = (people: string[], rights: string[]) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>Lab</title><link rel="icon" href="data:,">
<style>
  body { font: 15px/1.5 system-ui, sans-serif; color: #111418; max-width: 860px; margin: 32px auto; padding: 0 16px }
  h1 { font-size: 22px } h2 { font-size: 14px; color: #4a525c; margin: 20px 0 8px }
  button, select { font: inherit; padding: 8px 14px; margin: 0 6px 6px 0; border: 1px solid #e3e6ea; border-radius: 12px; background: #fff }
  button:hover { background: #f4f5f7 } button.done { border-color: #117a43; color: #117a43 }
  details { padding: 4px 0 } td { padding: 4px 24px 4px 0; border-bottom: 1px solid #e3e6ea }
  pre { font-size: 12px; white-space: pre-wrap; word-break: break-all; background: #f4f5f7; border-radius: 12px; padding: 12px }
</style>
</head>
<body>
<h1>What the services do next</h1>
${Object.entries(groups)
  .map(([name, controls]) => `<h2>${name}</h2>${controls.map(button).join('')}`)
  .join('')}
<h2>Rights, from the next check on</h2>
<select id="person">${options(people)}</select><select id="right">${options(rights)}</select>
<button data-action="grant">Grant</button><button data-action="revoke">Revoke</button>
<h2>Modules that this browser has on, from the app's next start</h2>${optionalModules.map(switchButton).join('')}
<h2>To type or scan</h2>${Object.entries(codes).map(table).join('')}
<h2>Received</h2><pre id="received"></pre>
<script>
  const chosen = (id) => document.getElementById(id).value;
  document.addEventListener('click', async ({ target }) => {
    const { action, args, module } = target.dataset;
    if (module) toggle(module);
    if (!action) return;
    const body = args ?? JSON.stringify([chosen('person'), chosen('right')]);
    const { ok } = await fetch('/svc/lab/' + action, { method: 'POST', body });
    target.classList.toggle('done', ok);
    setTimeout(() => target.classList.remove('done'), 700);
  });
  const key = 'CapacitorStorage.@modulesOn';
  const modulesOn = () => JSON.parse(localStorage.getItem(key) ?? '[]');
  const mark = () => {
    for (const it of document.querySelectorAll('[data-module]'))
      it.classList.toggle('done', modulesOn().includes(it.dataset.module));
  };
  const toggle = (module) => {
    const before = modulesOn();
    const left = before.filter((it) => it !== module);
    const on = left.length < before.length ? left : [...left, module];
    localStorage.setItem(key, JSON.stringify(on));
    mark();
  };
  mark();
  const line = ({ method, path, body }) => method + ' ' + path + ' ' + (body ? JSON.stringify(body).slice(0, 240) : '');
  setInterval(async () => {
    const calls = await (await fetch('/svc/lab/received')).json();
    document.getElementById('received').textContent = calls.reverse().map(line).join('\\n');
  }, 1500);
</script>
</body>
</html>`;
