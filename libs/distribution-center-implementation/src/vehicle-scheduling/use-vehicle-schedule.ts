import { createIndicator } from '../indicator/create-indicator';

/** A supplier's appointment to deliver. */
export interface IVehicleSchedule {
  createdAt?: string;
  deposit_code: string;
  provider_description: string;
  /** "P" on pallets, "E" loose. */
  type_discharge: string;
  /** "M" by hand in the ERP, "F" by the supplier on the portal. */
  schedule_origin: string;
  schedule_code: string;
  protocol_schedule_number: string;
  /** "YYYYMMDD" */
  schedule_date: string;
  protocol_value: string | number;
  protocol_volume: string | number;
  /** Why the appointment was returned. */
  protocol_refound_code_description?: string;
}

/** How an appointment stands. */
export const SCHEDULE_CODES = {
  RETURNED: '000',
  OPEN: '001',
  IN_YARD: '002',
  AT_DOCK: '003',
  AT_DOCUMENT_RECEPTION: '004',
  AT_TREASURY: '005',
  RELEASED: '006',
  RECEIVED: '007',
  ELIMINATED: '099',
  NO_SHOW: '100',
  CREATION_WITHDRAWAL: '101', // its creation was taken back
  NO_SHOW_DUE_TO_CANCELLATION: '102',
  NO_SHOW_DUE_TO_NO_CHANGE: '103', // nobody came, since the date hadn't been changed
};

/** "" if it has none. The service may send "1" for "001". */
export const statusOf = ({ schedule_code }: IVehicleSchedule): string =>
  schedule_code ? schedule_code.padStart(3, '0') : '';

/** The filters' options, with their codes in the rows. */
export const DISCHARGES: Record<string, string> = { Paletizada: 'P', Estivada: 'E' };
export const ORIGINS: Record<string, string> = {
  'Via SAP - Manual': 'M',
  'Via Portal - Fornecedor': 'F',
};

const matchesFilter = (selected: string, value: string, codes: Record<string, string> = {}) =>
  !selected || (codes[selected] ?? selected) === value;

export const { Provider: VehicleScheduleProvider, useIndicator: useVehicleSchedule } =
  createIndicator({
    endpoint: 'vehicle-scheduling',
    sendsStoreId: true,
    sendsPeriod: true,
    showsCreatedAt: false,
    defaultFilters: { deposit: '', supplier: '', type_discharge: '', origin_schedule: '' },
    isVisible: (row: IVehicleSchedule, { filters }) =>
      matchesFilter(filters.deposit, row.deposit_code) &&
      matchesFilter(filters.supplier, row.provider_description) &&
      matchesFilter(filters.type_discharge, row.type_discharge, DISCHARGES) &&
      matchesFilter(filters.origin_schedule, row.schedule_origin, ORIGINS),
    filterOptions: {
      deposits: ({ deposit_code }: IVehicleSchedule) => deposit_code,
      suppliers: ({ provider_description }: IVehicleSchedule) => provider_description,
    },
  });
