import secrets from '@mobile/secrets';
import { afterEach, expect, test } from 'vitest';
import { createLocalize } from './localize';

const br = { TITLE: 'Prestação de Contas' };
const en = { TITLE: 'Accountability' };
const es = { TITLE: 'Rendición de cuentas' };

const country = secrets.APPROVAL_COUNTRY_CODE;
afterEach(() => {
  secrets.APPROVAL_COUNTRY_CODE = country;
});

test.each([
  ['BR', { br, en, es }, 'Prestação de Contas', 'Aprovar'],
  ['EN', { br, en, es }, 'Accountability', 'Approve'],
  ['ES', { br, en, es }, 'Rendición de cuentas', 'Aprobar'],
  ['CL', { br, en, es }, 'Rendición de cuentas', 'Aprobar'],
  ['CL', { br, en }, 'Accountability', 'Aprobar'],
  ['UY', { br, en, es }, 'Prestação de Contas', 'Aprovar'],
])(
  'with the country %s and the tables %j, a kind reads "%s" and "%s"',
  (code, own, title, label) => {
    secrets.APPROVAL_COUNTRY_CODE = code;
    const localize = createLocalize(own);
    expect([localize('TITLE'), localize('LABEL_APPROVE')]).toEqual([title, label]);
  },
);
