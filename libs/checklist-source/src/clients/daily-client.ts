import { ActiveDirectoryClient, AuthClient } from '@mobile/ondra-br-common-components';
import {
  defineClient,
  type HttpAnswer,
  type HttpError,
  listOfRecords,
  path,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { Daily, DailyStatistics, Resolution } from '../daily';
import { nestedQuery } from './nested-query';
import { readDailies, readDaily } from './read-daily';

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

/** The group's names among all that the directory knows of the user. */
const OWN_GROUPS = /ondra|zaduvorivu/i;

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
  /** Unknown until the directory has told them. */
  private userGroups?: string[];

  async find(query: { filters: DailyFilters }): Promise<Daily[]> {
    if (!this.userGroups) await this.findUserGroups();
    const address = `${this.slug}?${this.queryOf(query)}`;
    return (await service.get(address, { read: readDailies })).data;
  }

  async findOne(query: { filters: DailyFilters & { _id: string } }): Promise<Daily> {
    const address = this.slug + path`/${query.filters._id}`;
    return (await service.get(`${address}?${this.queryOf(query)}`, { read: readDaily })).data;
  }

  /** Whether the service has taken it. A part of the record changes that part alone. */
  async update(id: string, body: Partial<Daily>): Promise<boolean> {
    try {
      await service.put(this.slug + path`/${id}`, { body });
      return true;
    } catch (error) {
      tell(error);
      return false;
    }
  }

  /** Nothing when they could not be had. */
  async getDailyStatisticsByStores(query: {
    filters: { stores: string[]; date: string };
  }): Promise<DailyStatistics[] | undefined> {
    try {
      const read = listOfRecords;
      return (await service.post(`${this.slug}/statistics/stores`, { body: query, read })).data;
    } catch (error) {
      tell(error, 'getStatisticsError: ');
    }
  }

  async uploadResolutionPhoto(id: string, body: NewPhoto): Promise<{ name: string }> {
    return (await service.post(this.slug + path`/${id}/resolution/photo`, { body })).data;
  }

  deleteResolutionPhoto(id: string, body: object) {
    return bodyOf(service.post(this.slug + path`/${id}/resolution/photo/delete`, { body }));
  }

  createResolution(id: string, body: Resolution) {
    return bodyOf(service.post(this.slug + path`/${id}/resolution`, { body }));
  }

  updateResolution(id: string, body: Resolution) {
    return bodyOf(service.put(this.slug + path`/${id}/resolution`, { body }));
  }

  private queryOf({ filters }: { filters: DailyFilters }): string {
    return nestedQuery({ filters: { ...filters }, roles: this.userGroups ?? [] });
  }

  private async findUserGroups(): Promise<void> {
    const token = AuthClient.decodeWithoutValidate(AuthClient.get('ACCESS_TOKEN', ''));
    if (!token?.payload) return;
    const answer = await ActiveDirectoryClient.getAllDataByUserAdOrEmail(token.payload.email);
    const user = answer.status ? answer.users?.[0] : undefined;
    if (!user) return;
    this.userGroups = [user.memberOf ?? []]
      .flat()
      .filter(Boolean)
      // "CN=APP_ONDRA_LOJA,OU=…"
      .map((name) => name.split(',', 1)[0]?.slice(3) ?? '')
      .filter((name) => OWN_GROUPS.test(name));
  }
}

export default new DailyClient();
