import { SettingsClient } from '@mobile/ondra-br-common-components';
import { analytics, crashReports } from '@mobile/platform';
import { AuthenticationClient } from '@team_tovi/core';
import { expect, test, vi } from 'vitest';
import { GoogleAnalytics, GoogleCrashlytics } from '.';

const signOn = (email?: string) =>
  vi.spyOn(AuthenticationClient, 'getInfo').mockReturnValue({ email });

test('a usage event has the store and the user’s e-mail, unless the caller gives others', async () => {
  const logEvent = vi.spyOn(analytics, 'logEvent');
  signOn();
  await GoogleAnalytics.setLogEvent('A', 'VIEW');
  const eventDate = expect.stringMatching(/^\d{4}-.*\.\d{3}Z$/);
  expect(logEvent).toHaveBeenLastCalledWith('A', { action: 'VIEW', store: 'Sem loja', eventDate });
  signOn('ana@x');
  SettingsClient.setState({ STORE: { Loja: { id: 'B031' } } as never });
  await GoogleAnalytics.setLogEvent('A', 'VIEW');
  expect(logEvent.mock.lastCall?.[1]).toMatchObject({ user: 'ana@x', store: 'B031' });
  await GoogleAnalytics.setLogEvent('A', 'VIEW', { store: 'B034' });
  expect(logEvent.mock.lastCall?.[1]).toMatchObject({ store: 'B034' });
});

test.each(['ana@x', undefined])('a crash report of a user with the e-mail %s', async (email) => {
  const setUserId = vi.spyOn(crashReports, 'setUserId').mockClear();
  const recordException = vi.spyOn(crashReports, 'recordException');
  signOn(email);
  await GoogleCrashlytics.setLogEvent(new Error('a'), 'search-nfe');
  expect(setUserId.mock.calls).toEqual(email ? [[email]] : []);
  // Behind the hyphen would stand the error's `stacktrace`, which this one lacks.
  expect(recordException.mock.lastCall?.[0]).toBe('a - ');
});
