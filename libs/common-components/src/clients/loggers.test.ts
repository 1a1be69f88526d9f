import { analytics, crashReports } from '@mobile/platform';
import { beforeEach, expect, test, vi } from 'vitest';
import GoogleAnalytics from './google-analytics';
import GoogleCrashlytics from './google-crashlytics';
import SettingsClient from './settings-client';

const logEvent = vi.spyOn(analytics, 'logEvent');
const setUserId = vi.spyOn(crashReports, 'setUserId');
const setCustomKey = vi.spyOn(crashReports, 'setCustomKey');
const recordException = vi.spyOn(crashReports, 'recordException');

const signIn = (user: object) => SettingsClient.setState({ USER_DETAIL: user as never });

beforeEach(() => {
  vi.clearAllMocks();
  signIn({});
});

test('an event says who the user is and what isn’t known of them, and takes over the caller’s values', async () => {
  await GoogleAnalytics.setLogEvent('A', 'CLICK', 'B1');
  expect(logEvent).toHaveBeenLastCalledWith('A', {
    action: 'CLICK',
    user: 'Não informado',
    store: 'B1',
    eventDate: expect.stringMatching(/^\d{4}-.*\.\d{3}Z$/),
    email: 'Email não informado',
    ad: 'AD não informado',
    name: 'Nome de usuário não informado',
    so: 'web',
    title: 'Não informado',
    department: 'Não informado',
  });
  // An empty e-mail is sent as it is: only a missing one counts as not known.
  signIn({ cn: 'Ana', email: '', userPrincipalName: 'ana@x', sAMAccountName: 'ANA' });
  await GoogleAnalytics.setLogEvent('A', 'CLICK', 'B1', { store: 'B2' });
  const sent = { user: '', email: '', ad: 'ANA', name: 'Ana', store: 'B2' };
  expect(logEvent.mock.lastCall?.[1]).toMatchObject(sent);
});

test('an event names the user who has caused it, even if they log out right after it', () => {
  signIn({ cn: 'Ana' });
  GoogleAnalytics.setLogEvent('LOGOUT_APP', 'CLICK');
  signIn({});
  expect(logEvent.mock.lastCall?.[1]).toMatchObject({ name: 'Ana' });
});

test('a crash report has user, domain, message and stack', async () => {
  signIn({ email: 'ana@x' });
  await GoogleCrashlytics.setLogEvent(new Error('a'), 'app');
  expect(setUserId).toHaveBeenCalledWith('ana@x');
  expect(setCustomKey.mock.calls).toEqual([
    ['user_id', 'ana@x'],
    ['domain', 'app'],
  ]);
  const [message, frames] = recordException.mock.lastCall ?? [];
  // The message is followed by the error's own `stacktrace`, which most errors don't have.
  expect(message).toBe('a - ');
  const here = { fileName: expect.stringContaining('loggers.test') };
  expect(frames?.[0]).toMatchObject(here);

  const stacktrace = { code: 7 };
  await GoogleCrashlytics.setLogEvent(Object.assign(new Error('a\nb'), { stacktrace }), 'app');
  expect(recordException.mock.lastCall).toEqual([
    'a\nb - {"code":7}',
    expect.arrayContaining([expect.objectContaining(here)]),
  ]);

  // Not only errors are thrown.
  await GoogleCrashlytics.setLogEvent({ message: 'b', stacktrace: 'c' } as never, 'app');
  expect(recordException.mock.lastCall).toEqual(['b - "c"', []]);
});

test('a crash report without a user or an error only sets the domain, and throws nothing', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  signIn({ email: '', userPrincipalName: 'ana@x' });
  await GoogleCrashlytics.setLogEvent(undefined as never, 'app');
  expect(setUserId).not.toHaveBeenCalled();
  expect(setCustomKey.mock.calls).toEqual([['domain', 'app']]);
  expect(recordException).not.toHaveBeenCalled();
  expect(log).toHaveBeenCalledOnce();
});
