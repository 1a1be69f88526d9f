import { parseArgs } from 'node:util';
import { personNames } from './group/people';
import { simulateActivity } from './simulated-activity';
import { startSandbox } from './start-sandbox';

/** What `npm start` runs: app and services on one address, with the life of a group around them. */
const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '5173' },
    host: { type: 'string', default: 'localhost' },
    busy: { type: 'boolean', default: false }, // more tasks, tickets and goods than the app asks for at once
  },
});

const sandbox = await startSandbox({
  port: Number(values.port),
  host: values.host,
  scale: values.busy ? 'busy' : 'normal',
  app: 'live', // from its sources
});

simulateActivity(sandbox);

const people = personNames.map((name) => {
  const { name: full, title, defaultStore } = sandbox.person(name);
  return `    ${full.padEnd(22)}${title.padEnd(34)}${defaultStore ?? 'sem loja'}`;
});
console.log(`
  The app      ${sandbox.url}
  The UI kit   ${sandbox.url}/gallery
  The lab      ${sandbox.url}/svc/lab   (slow lines, failing saves, busy colleagues)

  Sign in as one of
${people.join('\n')}
`);
