import { defineClient, type WritePermit } from '@mobile/platform';
import secrets from '@mobile/secrets';

const service = defineClient({
  baseUrl: secrets.REACT_APP_PRECIFY_ENDPOINT,
  auth: 'bearer',
  via: 'shared',
});

/** For modules that are built elsewhere: this app's labels reach Pricefy through the task service. */
export default {
  emit(this: WritePermit, payload: unknown) {
    return service.post(this, '/pricefy/v2/label/create', { body: payload });
  },
};
