import {
  defineClient,
  type HttpAnswer,
  type HttpError,
  type InsideAsk,
  type InsideWrite,
  listOfRecords,
  path,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { Daily, DailyStatistics, Resolution } from '../daily';
import { nestedQuery } from './nested-query';
import { readDailies, readDaily } from './read-daily';
import { UserGroups } from './user-groups';

interface DailyFilters {
  _id?: string;
  store?: string;
  /** The day is its date part. */
  date?: string;
  summary?: true;
  type?: 'CUSTOM';
  canNotFinish?: { $nin: readonly (string | null)[] };
}

export interface NewPhoto {
  /** The answer's. */
  id: string;
  /** `file` is Base64 text. */
  photo: { file: string; extension: 'png'; filepath: string };
}

const service = defineClient({
  base: secrets.REACT_APP_CHECKLIST_API,
  auth: 'bearer',
  via: 'bare',
  timeout: 60,
});

const queryOf = (filters: DailyFilters, roles: string[] = []): string =>
  nestedQuery({ filters: { ...filters }, roles });

function tell(error: unknown, ...about: string[]): void {
  const { message, response } = error as HttpError;
  console.error(...about, message, response?.data);
}

/** The body; after a refusal that of the refusal, and nothing when no answer came. */
async function bodyOf(call: Promise<HttpAnswer>) {
  try {
    return (await call).data;
  } catch (error) {
    return (error as HttpError).response?.data;
  }
}

/** The checklists of all stores. Reads and photos raise when they fail. */
export class DailyClient {
  readonly slug = '/v1/daily';
  private readonly groups = new UserGroups();

  async find(
    this: DailyClient & InsideAsk,
    { filters }: { filters: DailyFilters },
  ): Promise<Daily[]> {
    const groups = await this.groups.find();
    const address = `${this.slug}?${queryOf(filters, groups)}`;
    const { data } = await service.get(this, address, { read: readDailies });
    // Asked without them, the service may only have none for somebody without groups.
    if (!groups && data.length === 0)
      throw new Error("The directory hasn't told the user's groups");
    return data;
  }

  async findOne(
    this: DailyClient & InsideAsk,
    { filters }: { filters: DailyFilters & { _id: string } },
  ): Promise<Daily> {
    const address = this.slug + path`/${filters._id}`;
    const query = queryOf(filters, this.groups.known());
    return (await service.get(this, `${address}?${query}`, { read: readDaily })).data;
  }

  /** Whether the service has taken it. A part of the record changes that part alone. */
  async update(
    this: DailyClient & InsideWrite,
    id: string,
    body: Partial<Daily>,
  ): Promise<boolean> {
    try {
      await service.put(this, this.slug + path`/${id}`, { body });
      return true;
    } catch (error) {
      tell(error);
      return false;
    }
  }

  /** Nothing when they could not be had. */
  async getDailyStatisticsByStores(
    this: DailyClient & InsideAsk,
    query: { filters: { stores: string[]; date: string } },
  ): Promise<DailyStatistics[] | undefined> {
    try {
      const read = listOfRecords;
      return (await service.ask(this, `${this.slug}/statistics/stores`, { body: query, read }))
        .data;
    } catch (error) {
      tell(error, 'getStatisticsError: ');
    }
  }

  async uploadResolutionPhoto(
    this: DailyClient & InsideWrite,
    id: string,
    body: NewPhoto,
  ): Promise<{ name: string }> {
    return (await service.post(this, this.slug + path`/${id}/resolution/photo`, { body })).data;
  }

  // Answers travel inside their checklist. These three are there for whoever wants to write one alone.

  deleteResolutionPhoto(this: DailyClient & InsideWrite, id: string, body: object) {
    return bodyOf(service.post(this, this.slug + path`/${id}/resolution/photo/delete`, { body }));
  }

  createResolution(this: DailyClient & InsideWrite, id: string, body: Resolution) {
    return bodyOf(service.post(this, this.slug + path`/${id}/resolution`, { body }));
  }

  updateResolution(this: DailyClient & InsideWrite, id: string, body: Resolution) {
    return bodyOf(service.put(this, this.slug + path`/${id}/resolution`, { body }));
  }
}

export default new DailyClient();
