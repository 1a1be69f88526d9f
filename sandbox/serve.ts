import { parseArgs } from 'node:util';
import { personNames } from './group/people';
import { startSandbox } from './start-sandbox';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '5173' },
    host: { type: 'string', default: 'localhost' },
    busy: { type: 'boolean', default: false },
  },
});

const sandbox = await startSandbox({
  port: Number(values.port),
  host: values.host,
  scale: values.busy ? 'busy' : 'normal',
  app: 'live',
});

const people = personNames.map((name) => {
  const { name: full, title, defaultStore } = sandbox.person(name);
  return `    ${full.padEnd(22)}${title.padEnd(34)}${defaultStore ?? 'sem loja'}`;
});
console.log(`
  The app      ${sandbox.url}
  The UI kit   ${sandbox.url}/gallery

  Sign in as one of
${people.join('\n')}
`);
