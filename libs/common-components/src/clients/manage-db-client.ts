import {
  clock,
  defineClient,
  type IHttpResult,
  listOfRecords,
  path,
  type ReadPermit,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';

export interface ICompetitor {
  _id: string;
  description: string;
  district: string;
}

export interface INewCompetitor {
  /** The service wants `description`, `city`, `district` and `uf` in capitals. */
  description: string;
  city: string;
  district: string;
  uf: string;
  latitude?: string | number;
  longitude?: string | number;
  street?: string;
  zipCode?: string;
}

const service = defineClient({
  baseUrl: secrets.REACT_APP_TASK_MANAGEDB_ENDPOINT,
  auth: 'bearer',
  via: 'shared',
});

/** The competitors whose prices the stores watch. */
export default {
  getCompetitorByLocation(
    this: ReadPermit,
    uf: string,
    cidade: string,
  ): Promise<IHttpResult<ICompetitor[]>> {
    return service.get(
      this,
      path`/v1/params/${uf.toUpperCase()}/${cidade.toUpperCase()}/competitors`,
      {
        parse: listOfRecords,
      },
    );
  },

  /** Gives the new competitor's id. */
  createCompetitor(this: WritePermit, competitor: INewCompetitor): Promise<IHttpResult<string>> {
    return service.post(this, '/v1/params/competitors', { body: competitor, isOnceOnly: true });
  },

  /** `today` and `todayDateString` are for modules that are built elsewhere. */
  today: clock.today,
  todayDateString: clock.todayDateString,
};
