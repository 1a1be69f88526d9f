import { defineClient } from '@mobile/platform';
import secrets from '@mobile/secrets';

const service = defineClient({
  base: secrets.REACT_APP_PRECIFY_ENDPOINT,
  auth: 'bearer',
  via: 'shared',
});

export default {
  emit: (payload: unknown) => service.post('/pricefy/v2/label/create', { body: payload }),
};
