import { defineClient, isRecord, listOfRecords, type ReadPermit } from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { IVeqReturn } from '../models';
import { bodyOrThrow } from './body-or-throw';

/** The setting is the whole address of the list. */
const service = defineClient({
  baseUrl: secrets.REACT_APP_VEQ_API_ENDPOINT,
  auth: 'apiKey',
  apiKey: secrets.REACT_APP_DEFAULT_API_KEY,
  via: 'shared',
});

/** For users without tickets there may be no body. Any other body that is no list counts as a failure. */
const parseTickets = (body: unknown) =>
  listOfRecords(body || [])
    ?.filter(({ ConsultaVEQ }) => isRecord(ConsultaVEQ))
    .map(({ ConsultaVEQ }) => ({
      ConsultaVEQ: { ...ConsultaVEQ, historico: listOfRecords(ConsultaVEQ.historico) ?? [] },
    }));

/** The group's internal request tickets. A failure throws. */
export default {
  /** Does nothing: modules that are built elsewhere call it. */
  async boot(): Promise<void> {},

  getByUserAd(this: ReadPermit, login: string): Promise<IVeqReturn[]> {
    return bodyOrThrow(service.get(this, '', { query: { usuario: login }, parse: parseTickets }));
  },

  getByTicket(this: ReadPermit, ticket: string | number): Promise<IVeqReturn[]> {
    return bodyOrThrow(
      service.get(this, '', { query: { numTicketCAU: ticket }, parse: parseTickets }),
    );
  },
};
