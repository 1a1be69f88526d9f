import { defineClient, path } from '@mobile/platform';
import secrets from '@mobile/secrets';
import { bodyOrRaise } from './body-or-raise';
import type { IUserDiscounts } from './records';

const service = defineClient({
  base: secrets.REACT_APP_DISCOUNT_API_ENDPOINT,
  auth: 'bearer',
  via: 'shared',
});

/** What employees buy at a discount. A failure raises. */
export default {
  async boot(): Promise<void> {},

  getByCpf: (cpf: string): Promise<IUserDiscounts> =>
    bodyOrRaise(service.get(path`/getByCpf/${cpf}`)),
};
