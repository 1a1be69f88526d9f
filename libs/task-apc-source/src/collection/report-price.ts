import {
  holdPhoto,
  type ReadFrom,
  releasePhoto,
  storedPendingWrites,
  UnknownOutcomeError,
  unwrap,
  write,
} from '@mobile/feature-kit';
import {
  GoogleAnalytics,
  type ICompetitor,
  type IStore,
  TasksClient,
} from '@mobile/ondra-br-common-components';
import { isSameName, parseNumber } from '@mobile/platform';
import { raiseTask } from '@mobile/task-kind';
import type { ICompetitorPrice } from '../competitor-price';
import { OTHER } from '../competitors/competitor';
import { type IPreCollectionItem, keyOf, typedPrice } from './pre-collection-item';

/**
 * Reports one price of a competitor to the central team, as a request that they review. The service allows one open
 * request for a product and competitor, and refuses the next. When it refuses, or when an answer gets lost, the app has
 * to find out which request is there: this very one, an older one of the same competitor, or one of another competitor.
 * `write` notes each try as a "doubt", and looks for its request before another try.
 */

interface Report {
  item: IPreCollectionItem;
  competitor: ICompetitor;
  store: IStore;
  /** The item belongs to a collection. An open request then counts as success, unless it may have an old price. */
  isCollected?: boolean;
}

/**
 * The service refuses the price because there is an open request already. That may be this very one: when the line
 * breaks, Android's web view sends a call again by itself, and the app gets only the second answer.
 */
export class PriceTaken extends UnknownOutcomeError {
  /**
   * @param byOther the open request is about another competitor. That can happen to unlisted ones, which share one id.
   */
  constructor(readonly byOther: boolean) {
    super('There is an open request for the product already');
  }
}

const OPEN = ['PENDING'];
const ANY = [...OPEN, 'COMPLETED', 'CANCELED'];

/** The requests for the product at this competitor. Raises when the service can't be asked. */
async function findRequests(
  readFrom: ReadFrom,
  { item, competitor, store }: Report,
  states: string[],
): Promise<ICompetitorPrice[]> {
  const { _id, description } = competitor;
  const answer = await readFrom(TasksClient).findTasksByQuery<ICompetitorPrice>({
    store: store.id,
    type: 'apc',
    state: { $in: states },
    sku: String(item.sku),
    competitor_id: _id,
  });
  return (unwrap(answer)?.result ?? []).filter(
    (request) => _id !== OTHER || isSameName(request.competitor_description, description),
  );
}

/**
 * Decides what a refusal means. The service has refused a report because there is an open request.
 * - If the open request can take the place of this report, the function returns, and the report counts as a success.
 *   Only an item of a collection allows that, and only if the open request doesn't hold an outdated price.
 * - Otherwise it raises `PriceTaken`. Then `write` looks whether the open request is this very report, sent twice.
 *
 * @param isCorrected an earlier try had another price, so the open request may have the old one
 */
async function judgeDouble(
  readFrom: ReadFrom,
  report: Report,
  isCorrected: boolean,
): Promise<void> {
  const { item, competitor, isCollected } = report;
  // A listed competitor has an id of its own, so the open request is about the same competitor.
  const isListed = competitor._id !== OTHER;
  // The user who reports a single price is told of the open request.
  if (isListed && !isCollected) throw new PriceTaken(false);
  // For a collection the open request will do, unless it may have an earlier price.
  if (isListed && !isCorrected) return;
  const open = await findRequests(readFrom, report, OPEN);
  // `open` has only the requests about this competitor. Unlisted competitors share one id, so the service may have
  // refused because of another of them.
  if (!isListed && open.length === 0) throw new PriceTaken(true);
  if (!isCollected) throw new PriceTaken(false);
  // If an earlier try had another price, an open request will do only if it has the present one.
  const price = typedPrice(item);
  const hasPrice = open.some((request) => parseNumber(request.price_competitor) === price);
  if (isCorrected && !hasPrice) throw new PriceTaken(false);
}

/** Identifies a report among those without an answer. */
const doubtKey = ({ item, competitor }: Report) =>
  JSON.stringify([keyOf(item), competitor._id, competitor.description]);

const keptFor = ({ store }: Report) =>
  storedPendingWrites({ storeId: store.id, subject: 'competitor price' });

/**
 * To be called when the item has left the device. Until then it may be sent again with another price or photo, and the
 * note about the earlier try is needed.
 */
export async function forgetReport(report: Report): Promise<void> {
  await keptFor(report).delete(doubtKey(report));
  await releasePhoto(report.item.picture ?? '');
}

/**
 * Reports a price. Gives the new request, or `undefined` when an open one is as good. The caller takes the item off the
 * device, then calls `forgetReport`.
 */
export async function reportPrice(report: Report): Promise<ICompetitorPrice | undefined> {
  const { item, competitor, store } = report;
  const { picture = '' } = item;
  const price = typedPrice(item);
  // The photo must not be deleted while the service may have a request that names it.
  const wasHeld = await holdPhoto(picture);
  let sentBefore: number | undefined;
  let isSilent = false;

  const request = await write<{ made?: ICompetitorPrice }, { price?: number }>({
    key: doubtKey(report),
    // Only `forgetReport` deletes the note about this try.
    pendingWrites: { ...keptFor(report), delete: () => undefined },
    note: () => ({ price }),
    hasConflict: { because: 'The service refuses a second open request, and the user is told' },
    async send(writeTo) {
      const { raised, data, message } = await raiseTask({
        kind: 'apc',
        product: item,
        data: {
          origin: item.origin,
          pricePDV: item.pricePDV,
          competitorId: competitor._id,
          competitorDescription: competitor.description,
          priceCompetitor: price,
          picture: item.picture,
          isPromo: item.isPromo,
          comments: item.comments,
        },
        store,
      });
      if (raised === 'created' && data) return { made: data };
      if (raised === 'open') {
        await judgeDouble(writeTo, report, sentBefore !== undefined && sentBefore !== price);
        return {};
      }
      isSilent = raised === 'unknown';
      // Only a refusal is certain. After any other failure the service may have the request, and `write` looks for it.
      if (raised !== 'refused') throw new UnknownOutcomeError(message);
      // The photo stays held if the service may have a request with it from an earlier try.
      if (!wasHeld) await releasePhoto(picture);
      throw new Error(message);
    },
    async findSent(sent, readFrom) {
      sentBefore = sent.price;
      // The request may be reviewed already, so closed ones count, too. The photo's name is unique.
      const made = (await findRequests(readFrom, report, ANY)).find(
        (it) => it.picture === picture && parseNumber(it.price_competitor) === price,
      );
      return made && { made };
    },
  }).catch((error: Error) => {
    if (error instanceof PriceTaken) throw error;
    // `UnknownOutcomeError` stops a whole batch. It must do so only when the service is silent, not after an error for this
    // item.
    throw error instanceof UnknownOutcomeError && !isSilent ? new Error(error.message) : error;
  });
  return request.made;
}

/** Notes a sent price in the analytics. */
export const logCreated = (storeId: string, { ean }: IPreCollectionItem, at?: ICompetitor): void =>
  void GoogleAnalytics.setLogEvent('TASK_APC_CREATE', 'CLICK', storeId, {
    ean: String(ean),
    competitor: at?.description,
  });
