import type { IDestinations, IMotives } from '@mobile/ondra-br-common-components';

// What the ERP lists, as options of a select.

export const destinationOptions = (listed: IDestinations['ET_DESTINOS'] = []) =>
  listed.map(({ DESTINO }) => ({ label: DESTINO, value: DESTINO }));

export const depositOptions = (listed: IDestinations['ET_DEPOSITOS'] = []) =>
  listed.map(({ DEPOSITO, DESC_DEPOSITO }) => ({
    label: `${DEPOSITO} - ${DESC_DEPOSITO}`,
    value: DEPOSITO,
  }));

export const motiveOptions = (listed: IMotives['IT_MOTIVOS'] = []) =>
  listed.map(({ ID_MOTIVO, DESC_MOTIVO }) => ({
    label: `${ID_MOTIVO} - ${DESC_MOTIVO}`,
    value: ID_MOTIVO,
  }));
