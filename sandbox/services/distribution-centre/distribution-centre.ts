import { isDistributionCentre, stores } from '../../group/stores';
import { plusDays, storeDay } from '../../server/dates';
import type { Service, ServiceRequest } from '../../server/service';
import { centreData, protocolsOf } from './seed';

/** Each row says when it was counted. */
const counted = <Row extends object>({ world }: ServiceRequest, rows: Row[]) =>
  rows.map((row) => ({ ...row, createdAt: world.startedAt.toISOString() }));

const centreOf = ({ world, query }: ServiceRequest) => stores(world).get(String(query.storeId));

type Data = ReturnType<ReturnType<typeof centreData>>;

/** Gives a centre's rows. Other stores may ask, too, and get none. */
const answer = (read: (data: Data) => object[]) => (call: ServiceRequest) => {
  const centre = centreOf(call);
  return centre && isDistributionCentre(centre)
    ? counted(call, read(centreData(call.world)(centre)))
    : [];
};

const sum = (values: unknown[]) =>
  values.reduce<number>((total, value) => total + Number(value), 0);

/** Appointments that were withdrawn or cancelled: they don't count at all. */
const VOID = ['099', '101', '102', '103'];
/** Trucks that haven't come: still expected, or no longer. */
const ABSENT = ['001', '100'];

/** The figures on the home's cards. Each sums up the rows of the page that its card leads to. */
function totals(call: ServiceRequest): object[] {
  const centre = centreOf(call);
  if (!centre || !isDistributionCentre(centre)) return [];
  const { world } = call;
  const { invoices, occupancy, tasks, volumes } = centreData(world)(centre);
  const today = protocolsOf(world, centre, world.startedAt).filter(
    ({ schedule_code }) => !VOID.includes(schedule_code),
  );
  const came = today.filter(({ schedule_code }) => !ABSENT.includes(schedule_code));
  return counted(call, [
    { name: 'ot-pending', total: tasks.length },
    {
      name: 'volume-pending',
      total: sum(
        volumes.flatMap((row) => [
          row.pen_vol_without_ot,
          row.pen_vol_toseparate,
          row.pen_vol_separated,
        ]),
      ),
    },
    {
      name: 'nf-trans',
      total: invoices.length,
      completed: sum(invoices.map(({ nf_value }) => nf_value)),
    },
    {
      name: 'ocupation-cd',
      total: sum(occupancy.map((row) => row.total_position_by_type)),
      completed: sum(occupancy.map((row) => row.total_position_empty_by_type)),
    },
    { name: 'vehicle-scheduling', total: today.length, completed: came.length },
    { name: 'productivity', total: 1 },
  ]);
}

/** The indicators of the distribution centres. */
export const distributionCentre: Service = {
  base: '/svc/cd',
  bearer: {
    'GET /totalizer': totals,
    'GET /nf-trans': answer(({ invoices }) => invoices),
    'GET /ocup-cd': answer(({ occupancy }) => occupancy),
    'GET /ots-pending': answer(({ tasks }) => tasks),
    // The app asks for the rows of all centres, and keeps its own store's. The main store has some as well.
    'GET /volume-pending': (call) =>
      [...stores(call.world).values()]
        .filter((store) => isDistributionCentre(store) || store.id === 'B031')
        .flatMap((centre) => counted(call, centreData(call.world)(centre).volumes)),
    'GET /vehicle-scheduling': (call) => {
      const centre = centreOf(call);
      const last = storeDay(new Date(call.query.finalDate));
      const rows = [];
      for (let day = new Date(call.query.initialDate); centre && storeDay(day) <= last; ) {
        rows.push(...protocolsOf(call.world, centre, day));
        day = plusDays(day, 1);
      }
      return rows;
    },
  },
};
