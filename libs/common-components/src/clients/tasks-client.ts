import {
  clock,
  defineClient,
  type IHttpResult,
  isRecord,
  listOfRecords,
  path,
  type ReadPermit,
  recordWithLists,
  type WritePermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { IPrintJob, ITask, TaskKind } from './records';

export type { ITask, ITaskHistory } from './records';

/** In the service's query language: `{ store, state: { $in: ['PENDING'] } }`. */
type Filter = Record<string, unknown>;

/** The stages of an aggregation, run in order. */
type Pipeline = Record<string, unknown>[];

interface ITaskPage<Task> {
  result: Task[];
  /** A count that this app doesn't read. */
  maxLength: number;
}

export interface IMobilePrinters {
  IT_IMPRESSORAS: { ZIMPRESSORA: string }[];
  /** The label models: code and description. */
  IT_ETIQUETA_MODELO: { ZLAY_COD: string; ZLAY_DESC: string }[];
}

/** Both a printed label and a refusal come with a status below 400. `getPrintError` tells them apart. */
export interface IMobilePrint {
  IT_RETORNO: { ZRETORNO: { FELD1?: string } }[];
}

const USUAL_LIMIT = 1000;

const service = defineClient({ baseUrl: secrets.TASK_CENTER_API, auth: 'bearer', via: 'shared' });

/**
 * Every task of the service passes here, also new ones and those of the live connection. Screens go through the whole
 * history, so it becomes a list without holes.
 */
const parseTask = <Task>(task: Task): Task =>
  isRecord(task) && 'history' in task
    ? { ...task, history: listOfRecords(task.history) ?? [] }
    : task;

/** Reads tasks, some of their fields, or counts. Empty rows are left out. */
const parseTasks = (rows: unknown) =>
  listOfRecords(rows)
    ?.filter((row) => Object.keys(row).length > 0)
    .map(parseTask);

function parsePage(body: unknown) {
  const page = isRecord(body) ? body : {};
  const result = parseTasks(page.result);
  return result && { ...page, result };
}

export default {
  /** The socket of live updates has the same host. */
  baseUrl: secrets.TASK_CENTER_API,
  webSocketPath: '/v1/socket',
  webSockerNamespace: '/tasks',
  readableTask: parseTask,

  /** The newest first. With a projection, `{ ean: 1 }`, each task has those fields only. */
  findTasksByQuery<Task extends Partial<ITask> = ITask>(
    this: ReadPermit,
    query: Filter,
    skip = 0,
    limit = USUAL_LIMIT,
    projection: Record<string, 1> = {},
  ): Promise<IHttpResult<ITaskPage<Task>>> {
    return service.postQuery(this, '/v1/fetch/tasks/query', {
      body: { query, skip, limit, sort: { created_at: -1 }, projection },
      // Thousands of tasks are read aside, so that the screen doesn't stand still meanwhile.
      isLarge: limit > USUAL_LIMIT,
      parse: parsePage,
    });
  },

  findTasksByAggregation<Row>(this: ReadPermit, pipeline: Pipeline): Promise<IHttpResult<Row[]>> {
    return service.postQuery(this, '/v1/fetch/tasks/aggregation', {
      body: pipeline,
      parse: parseTasks,
    });
  },

  /** Aggregates the service's counts for each kind, store and state, and not the tasks themselves. */
  findTasksByStats<Row>(this: ReadPermit, pipeline: Pipeline): Promise<IHttpResult<Row[]>> {
    return service.postQuery(this, '/v1/stats/aggregation', {
      body: pipeline,
      parse: listOfRecords,
    });
  },

  /** Open tasks of some kinds. For modules that are built elsewhere: this app uses `findTasksByQuery`. */
  findTasksByFilter(this: ReadPermit, store: string, types: TaskKind[]) {
    return service.postQuery(this, '/v1/fetch/tasks/pendings/store', {
      // Where the service looks, and not what a task was raised by.
      body: { origin: 'redis', store, type: types },
    });
  },

  /** @param timeoutSeconds for what does harm when it arrives late */
  update(this: WritePermit, task: ITask, timeoutSeconds?: number) {
    return service.post(this, '/v1/manage/update', { body: task, timeoutSeconds });
  },

  complete(this: WritePermit, task: ITask) {
    return service.post(this, '/v1/manage/complete', { body: task });
  },

  /** A job that has failed before goes out without its error. */
  print(this: WritePermit, jobs: IPrintJob[]) {
    const tasks = jobs.map((job) => ({ ...job, error_count: 0, error_message: null }));
    return service.post(this, '/v1/ee/print', { body: { tasks }, isOnceOnly: true });
  },

  getPrinters(this: ReadPermit, store: string): Promise<IHttpResult<IMobilePrinters>> {
    return service.get(this, path`/v1/ee/mobile-printers-list/${store}`, {
      parse: recordWithLists('IT_IMPRESSORAS', 'IT_ETIQUETA_MODELO'),
    });
  },

  /**
   * Has the ERP print labels of a product at once, on one of the store's mobile printers. Fixed values are as the ERP
   * wants them.
   */
  printMobileNow(
    this: WritePermit,
    printer: string,
    tag: string,
    user: string,
    store: string,
    sku: string,
    quant: string,
  ): Promise<IHttpResult<IMobilePrint>> {
    return service.post(this, '/v1/ee/mobile-print', {
      isOnceOnly: true,
      body: {
        params: {
          IT_RETORNO: [],
          I_CODAUD: '',
          I_FINALIZAR: '',
          I_FUNCAO: 'F9',
          I_IMPMOVEL: 'X',
          I_IMPRESSAO: 'X',
          I_IMPRESSORA: printer,
          I_LOJA: store,
          I_MERCADORIA: sku,
          I_MODELO_ETIQUETA: tag,
          I_QTDE_ETIQUETA: quant,
          I_REPOSICAO: '',
          I_USUARIO: user,
        },
      },
    });
  },

  /** `today` and `todayDateString` are for modules that are built elsewhere. */
  today: clock.today,
  todayDateString: clock.todayDateString,
};
