import { type IApprovalStats, SettingsClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import dayjs from 'dayjs';
import { percentDone } from './percent-done';

export type CalcStats = ReturnType<typeof createCalcStats>;

/**
 * The day of approvals turns at three in the morning, when nobody works: `clock.today` is the store's time written as
 * UTC, from which the phone takes off three hours once more.
 */
const countingDay = () => dayjs(clock.today()).format('YYYYMMDD');

/**
 * Works out which part of the day's approvals is done, and keeps that on the device. The services only tell how many
 * are left, so each time the number falls, the difference counts as done. A fall to 0 isn't counted: then 100 % is done
 * in any case. If some approvals could not be loaded (`isComplete` is false), the day's record stays as it is. `key`
 * names the setting that holds the record: modules that are built elsewhere pass it, too.
 */
export const createCalcStats =
  (store?: string) =>
  (
    pendings: number | undefined,
    key: 'APPROVE_CENTER_STATS',
    isComplete = true,
  ): IApprovalStats | undefined => {
    if (!store || pendings === undefined) return undefined;

    const isOfStore = (record: IApprovalStats) => record.store === store;
    const stored = SettingsClient.get(key, []).find(isOfStore);
    const day = countingDay();
    const ofToday = stored?.day === day ? stored : undefined;
    if (!isComplete) return ofToday ?? { store, day, pending: pendings, finished: 0, percent: 0 };

    const before = ofToday ?? { pending: 0, finished: 0 };
    const fall = pendings === 0 ? 0 : Math.max(0, before.pending - pendings);
    const finished = before.finished + fall;
    const percent = percentDone(finished, pendings);
    const stats = { store, day, pending: pendings, finished, percent };

    SettingsClient.change(key, [], (all) =>
      all.some(isOfStore)
        ? all.map((record) => (isOfStore(record) ? stats : record))
        : [...all, stats],
    ).catch(console.error);
    return stats;
  };
