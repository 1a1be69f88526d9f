import type { IDestinations, IMotives } from '@mobile/ondra-br-common-components';

// What the ERP lists, as options of a select.

type Listed<List> = NonNullable<List> | undefined;

export const destinationOptions = (listed: Listed<IDestinations['ET_DESTINOS']> = []) =>
  listed.map(({ DESTINO }) => ({ label: DESTINO, value: DESTINO }));

export const depositOptions = (listed: Listed<IDestinations['ET_DEPOSITOS']> = []) =>
  listed.map(({ DEPOSITO, DESC_DEPOSITO }) => ({
    label: `${DEPOSITO} - ${DESC_DEPOSITO}`,
    value: DEPOSITO,
  }));

export const motiveOptions = (listed: Listed<IMotives['IT_MOTIVOS']> = []) =>
  listed.map(({ ID_MOTIVO, DESC_MOTIVO }) => ({
    label: `${ID_MOTIVO} - ${DESC_MOTIVO}`,
    value: ID_MOTIVO,
  }));
