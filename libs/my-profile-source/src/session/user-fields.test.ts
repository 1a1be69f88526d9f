import { AuthenticationClient } from '@team_tovi/core';
import { expect, test, vi } from 'vitest';
import { userFields } from './user-fields';

const signOn = { email: 'entrada@murvanel.example', unique_name: 'Marina A.' };

// The sign-on is used where the user's record says nothing. Empty texts count as nothing, and a user without a name is
// called by their e-mail.
test.each([
  [{}, signOn, { userName: 'Marina A.', userEmail: 'entrada@murvanel.example' }],
  [{}, {}, { userName: '', userEmail: '' }],
  [{ cn: '', name: 'Marina', mail: 'm@x' }, {}, { userName: 'Marina', userEmail: 'm@x' }],
  [
    { sAMAccountName: 'MARAUJO', employeeID: '52998224725', email: 'a@x', mail: 'm@x' },
    {},
    { userAD: 'MARAUJO', userCPF: '52998224725', userName: 'a@x', userEmail: 'a@x' },
  ],
])('the fields of a user with the record %j and the sign-on %j', (detail, info, fields) => {
  vi.spyOn(AuthenticationClient, 'getInfo').mockReturnValue(info);
  expect(userFields(detail)).toEqual({ userAD: undefined, userCPF: undefined, ...fields });
});
