import type { ITask } from '@mobile/ondra-br-common-components';

export type MeterType = 'digital' | 'mechanical';

/** The store's water meter is to be read, or was read. */
export interface IMeterTask extends ITask {
  /** Seven digits. */
  meter_reading?: string;
  meter_type?: MeterType;
  /** Whether the meter is of another kind than at the last reading, or there was none. */
  meter_type_changed?: boolean;
  /** What is used a day, on average. This app sends 0, and works it out from the readings. */
  meter_avg?: number;
  commentary?: string;
}

/** What the user enters. */
export interface IMeterReading {
  meter_reading: string;
  meter_type: MeterType;
  meter_type_changed: boolean;
  commentary: string;
}

export const METER_NAMES: Record<MeterType, string> = {
  digital: 'Digital',
  mechanical: 'Mecânico',
};
