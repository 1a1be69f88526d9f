import { expect, test } from 'vitest';
import { REQUIRED, settingsFrom, withOrigin } from './settings';

const complete = Object.fromEntries(REQUIRED.map((name) => [name, `/${name}`]));

test('a missing setting stops the build with its name', () => {
  const { TASK_CENTER_API: _, APPROVAL_API_KEY: __, ...rest } = complete;
  expect(() => settingsFrom(rest)).toThrow('TASK_CENTER_API, APPROVAL_API_KEY');
});

test('only what the app reads gets into it, with the values that every deployment shares', () => {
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
    REACT_APP_API_KEY_QUILTOR: '',
    REACT_APP_FIORI_AUTHORIZATION: '',
  });
});

test("an address without a server belongs to the page's own", () => {
  const settings = { ...settingsFrom(complete), TASK_CENTER_API: 'https://tasks' };
  expect(withOrigin(settings, 'http://page:1')).toMatchObject({
    MONITORING_API: 'http://page:1/MONITORING_API',
    TASK_CENTER_API: 'https://tasks',
    BR_VERSION: '1',
  });
});
