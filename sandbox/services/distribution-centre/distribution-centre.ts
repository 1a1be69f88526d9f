import { isDistributionCentre, stores } from '../../group/stores';
import { plusDays, storeDay } from '../../server/dates';
import type { Service, ServiceRequest } from '../../server/service';
import { centreData, getAppointments, SCHEDULE_CODES } from './seed';

const withCreatedAt = <Row extends object>({ world }: ServiceRequest, rows: Row[]) =>
  rows.map((row) => ({ ...row, createdAt: world.startedAt.toISOString() }));

const findStore = ({ world, query }: ServiceRequest) => stores(world).get(String(query.storeId));

type CentreData = ReturnType<ReturnType<typeof centreData>>;

/** The rows of a distribution centre. Other stores may ask, too, and get none. */
const listRows = (select: (data: CentreData) => object[]) => (request: ServiceRequest) => {
  const centre = findStore(request);
  return centre && isDistributionCentre(centre)
    ? withCreatedAt(request, select(centreData(request.world)(centre)))
    : [];
};

const sum = (values: unknown[]) =>
  values.reduce<number>((total, value) => total + Number(value), 0);

/** These appointments don't count at all, unlike a plain `noShow`. */
const VOID = [
  SCHEDULE_CODES.eliminated,
  SCHEDULE_CODES.creationWithdrawn,
  SCHEDULE_CODES.noShowCancelled,
  SCHEDULE_CODES.noShowUnchanged, // nobody came, since the date had not been changed
];
const NOT_ARRIVED = [SCHEDULE_CODES.open, SCHEDULE_CODES.noShow];

/**
 * The figures on the home's cards. Each sums up the rows of the page that its card leads to. In `completed` the service
 * puts the value of invoices, and the number of places that are free.
 */
function getTotals(request: ServiceRequest): object[] {
  const centre = findStore(request);
  if (!centre || !isDistributionCentre(centre)) return [];
  const { world } = request;
  const { invoices, occupancy, tasks, volumes } = centreData(world)(centre);
  const today = getAppointments(world, centre, world.startedAt).filter(
    ({ schedule_code }) => !VOID.includes(schedule_code),
  );
  const arrived = today.filter(({ schedule_code }) => !NOT_ARRIVED.includes(schedule_code));
  return withCreatedAt(request, [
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
    { name: 'vehicle-scheduling', total: today.length, completed: arrived.length },
    // The app has no card for this one, and leaves it out.
    { name: 'productivity', total: 1 },
  ]);
}

export const distributionCentre: Service = {
  base: '/svc/cd',
  withToken: {
    'GET /totalizer': getTotals,
    'GET /nf-trans': listRows(({ invoices }) => invoices),
    'GET /ocup-cd': listRows(({ occupancy }) => occupancy),
    'GET /ots-pending': listRows(({ tasks }) => tasks),
    // The app asks for the rows of all stores, and keeps its own store's. The main store's are there to be left out.
    'GET /volume-pending': (request) =>
      [...stores(request.world).values()]
        .filter((store) => isDistributionCentre(store) || store.id === 'B031')
        .flatMap((centre) => withCreatedAt(request, centreData(request.world)(centre).volumes)),
    // Here any store gets appointments, a distribution centre or not.
    'GET /vehicle-scheduling': (request) => {
      const centre = findStore(request);
      const last = storeDay(new Date(request.query.finalDate));
      const rows = [];
      for (let day = new Date(request.query.initialDate); centre && storeDay(day) <= last; ) {
        rows.push(...getAppointments(request.world, centre, day));
        day = plusDays(day, 1);
      }
      return rows;
    },
  },
};
