import {
  defineClient,
  type HttpAnswer,
  type HttpError,
  listOfRecords,
  path,
  type ReadPermit,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { Daily, DailyStatistics, Resolution } from '../daily';
import { nestedQuery } from './nested-query';
import { parseDailies, parseDaily } from './parse-daily';
import { UserGroups } from './user-groups';

interface DailyFilters {
  _id?: string;
  store?: string;
  /** In ISO format. Only the date counts. */
  date?: string;
  /** Lists then come without activities and answers. A single checklist needs it, too, and comes whole. */
  summary?: true;
  type?: 'CUSTOM';
  /** Leaves out checklists that are no longer offered to this login (`null` for none). */
  canNotFinish?: { $nin: readonly (string | null)[] };
}

export interface NewPhoto {
  /** The activity's id. */
  id: string;
  /** `file` is Base64 text, and `filepath` the folder in which the service stores it. */
  photo: { file: string; extension: 'png'; filepath: string };
}

const service = defineClient({
  baseUrl: secrets.REACT_APP_CHECKLIST_API,
  auth: 'bearer',
  via: 'bare', // without the app's headers, as the service wants it
  timeoutSeconds: 60,
});

/** The service calls groups `roles`. */
const formatQuery = (filters: DailyFilters, groups: string[] = []): string =>
  nestedQuery({ filters: { ...filters }, roles: groups });

function logFailure(error: unknown, ...context: string[]): void {
  const { message, response } = error as HttpError;
  console.error(...context, message, response?.data);
}

/** The body of the answer, also of a refusal; undefined when no answer came. */
async function getBody(call: Promise<HttpAnswer>) {
  try {
    return (await call).data;
  } catch (error) {
    return (error as HttpError).response?.data;
  }
}

/** The checklists of all stores. `find…` and `upload…` throw when they fail. */
export class DailyClient {
  readonly slug = '/v1/daily';
  private readonly groups = new UserGroups();

  async find(
    this: DailyClient & ReadPermit,
    { filters }: { filters: DailyFilters },
  ): Promise<Daily[]> {
    const groups = await this.groups.find();
    const url = `${this.slug}?${formatQuery(filters, groups)}`;
    const { data } = await service.get(this, url, { parse: parseDailies });
    // Without the user's groups, an empty list may lack their checklists.
    if (!groups && data.length === 0)
      throw new Error("The directory hasn't told the user's groups");
    return data;
  }

  /** Goes by the groups that the device has kept. Only `find` has the directory asked for new ones. */
  async findOne(
    this: DailyClient & ReadPermit,
    { filters }: { filters: DailyFilters & { _id: string } },
  ): Promise<Daily> {
    const url = this.slug + path`/${filters._id}`;
    const query = formatQuery(filters, this.groups.getStored());
    return (await service.get(this, `${url}?${query}`, { parse: parseDaily })).data;
  }

  /** Changes only the members that `body` has. Gives whether the service has taken them. */
  async update(
    this: DailyClient & WritePermit,
    id: string,
    body: Partial<Daily>,
  ): Promise<boolean> {
    try {
      await service.put(this, this.slug + path`/${id}`, { body });
      return true;
    } catch (error) {
      logFailure(error);
      return false;
    }
  }

  /** Undefined when the service can't be asked. */
  async getDailyStatisticsByStores(
    this: DailyClient & ReadPermit,
    query: { filters: { stores: string[]; date: string } },
  ): Promise<DailyStatistics[] | undefined> {
    try {
      const parse = listOfRecords;
      return (
        await service.postQuery(this, `${this.slug}/statistics/stores`, { body: query, parse })
      ).data;
    } catch (error) {
      logFailure(error, 'getStatisticsError: ');
    }
  }

  async uploadResolutionPhoto(
    this: DailyClient & WritePermit,
    id: string,
    body: NewPhoto,
  ): Promise<{ name: string }> {
    return (await service.post(this, this.slug + path`/${id}/resolution/photo`, { body })).data;
  }

  // For single answers. This app sends whole checklists, and calls none of these.

  deleteResolutionPhoto(this: DailyClient & WritePermit, id: string, body: object) {
    return getBody(service.post(this, this.slug + path`/${id}/resolution/photo/delete`, { body }));
  }

  createResolution(this: DailyClient & WritePermit, id: string, body: Resolution) {
    return getBody(service.post(this, this.slug + path`/${id}/resolution`, { body }));
  }

  updateResolution(this: DailyClient & WritePermit, id: string, body: Resolution) {
    return getBody(service.put(this, this.slug + path`/${id}/resolution`, { body }));
  }
}

export default new DailyClient();
