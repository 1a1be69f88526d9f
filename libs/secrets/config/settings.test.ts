import { expect, test } from 'vitest';
import { completeAddresses, DEFAULTS, REQUIRED, settingsFrom, unfitForPhones } from './settings';

const complete = Object.fromEntries(REQUIRED.map((name) => [name, `/${name}`]));

test('a missing setting stops the build with its name', () => {
  const { TASK_CENTER_API: _, APPROVAL_API_KEY: __, ...rest } = complete;
  expect(() => settingsFrom(rest)).toThrow('TASK_CENTER_API, APPROVAL_API_KEY');
});

test('the app gets only the settings that it reads, and the shared values of all deployments', () => {
  const settings = settingsFrom({
    ...complete,
    HOME: '/home',
    BR_VERSION: '2',
    REACT_APP_API_KEY_QUILTOR: 'key',
    REACT_APP_FIORI_AUTHORIZATION: 'Basic key',
  });
  expect(settings).not.toHaveProperty('HOME');
  expect(settings).toMatchObject({
    APPROVAL_COUNTRY_CODE: 'BR',
    BR_COUNTRY_CODE: 'br',
    BR_VERSION: '2',
    // The app needs these two keys no longer, so the build leaves them empty.
    REACT_APP_API_KEY_QUILTOR: '',
    REACT_APP_FIORI_AUTHORIZATION: '',
  });
});

test('an address without a server leads to the server of the page', () => {
  const settings = { ...settingsFrom(complete), TASK_CENTER_API: 'https://tasks' };
  expect(completeAddresses(settings, 'http://page:1')).toMatchObject({
    MONITORING_API: 'http://page:1/MONITORING_API',
    TASK_CENTER_API: 'https://tasks',
    BR_VERSION: '1',
  });
});

test('a build for phones names every address that phones can’t reach', () => {
  const real = Object.fromEntries(
    Object.keys({ ...complete, ...DEFAULTS }).map((name) => [name, 'https://api.exemplo.com.br']),
  );
  expect(unfitForPhones(settingsFrom(real))).toEqual([]);
  const env = {
    ...real,
    PRIVACY_MAIL: 'privacidade@murvanel.example',
    IOS_STORE_URL: 'https://ondra.murvanel.example/ios',
    TASK_CENTER_API: 'http://tasks',
    MONITORING_API: '/svc/monitoring',
  };
  expect(unfitForPhones(settingsFrom(env)).map((it) => it.split('=')[0])).toEqual([
    'IOS_STORE_URL',
    'PRIVACY_MAIL',
    'TASK_CENTER_API',
    'MONITORING_API',
  ]);
});
