import { defineClient, type WritePermit } from '@mobile/platform';
import secrets from '@mobile/secrets';

const service = defineClient({
  baseUrl: secrets.REACT_APP_PRECIFY_ENDPOINT,
  auth: 'bearer',
  via: 'shared',
});

/** Labels of the label service. This app has them printed by the task service; modules built elsewhere ask here. */
export default {
  emit(this: WritePermit, payload: unknown) {
    return service.post(this, '/pricefy/v2/label/create', { body: payload });
  },
};
