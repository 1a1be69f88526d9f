import type { ITask } from '@mobile/ondra-br-common-components';

export type MeterType = 'digital' | 'mechanical';

/** A reading of the store's water meter, asked for or given. */
export interface IMeterTask extends ITask {
  /** Seven digits. */
  meter_reading?: string;
  meter_type?: MeterType;
  /** The meter is another one than at the last reading, or there was none. */
  meter_type_changed?: boolean;
  meter_avg?: number;
  commentary?: string;
}

/** What the user enters. */
export interface IMeasured {
  meter_reading: string;
  meter_type: MeterType;
  meter_type_changed: boolean;
  commentary: string;
}

export const METER_NAMES: Record<MeterType, string> = {
  digital: 'Digital',
  mechanical: 'Mecânico',
};
