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
import { UNLISTED_ID } from '../competitors/competitor';
import { type IPreCollectionItem, keyOf, parseCompetitorPrice } from './pre-collection-item';

/**
 * Reports one price of a competitor to the central team, as a request that they review. The service refuses a second
 * open request for a product and competitor. After a refusal or a lost answer, the app has to find out which request is
 * there: this very one, an older one of the same competitor, or one of another competitor. `write` notes each try, and
 * looks for its request before another one.
 */

interface PriceReport {
  item: IPreCollectionItem;
  competitor: ICompetitor;
  store: IStore;
  /** For items of a collection: an open request counts as success, unless it may have an old price. */
  acceptsOpenRequest?: boolean;
}

/**
 * The service refuses the price because of an open request. That may be this very one: when the line breaks, Android's
 * web view sends a call again by itself, and the app gets only the second answer.
 */
export class OpenRequestError extends UnknownOutcomeError {
  /** @param isOfOtherCompetitor unlisted competitors share one id, so the request may be about another of them */
  constructor(readonly isOfOtherCompetitor = false) {
    super('There is an open request for the product already');
  }
}

const OPEN_STATES = ['PENDING'];
const ALL_STATES = [...OPEN_STATES, 'COMPLETED', 'CANCELED'];

/** The requests for the product at this competitor. Raises when the service can't be asked. */
async function findRequests(
  readFrom: ReadFrom,
  { item, competitor, store }: PriceReport,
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
    (request) => _id !== UNLISTED_ID || isSameName(request.competitor_description, description),
  );
}

/**
 * Called when the service has refused a report because of an open request. Returns if that one will do in place of the
 * report: only for an item of a collection, and only if its price isn't outdated. Otherwise raises `OpenRequestError`,
 * and `write` looks whether the open request is this very report, sent twice.
 *
 * @param isPriceChanged an earlier try had another price, so the open request may have the old one
 */
async function acceptOpenRequest(
  readFrom: ReadFrom,
  report: PriceReport,
  isPriceChanged: boolean,
): Promise<void> {
  const { item, competitor, acceptsOpenRequest } = report;
  // A listed competitor has an id of its own, so the open request is about this one.
  const isListed = competitor._id !== UNLISTED_ID;
  if (isListed && !acceptsOpenRequest) throw new OpenRequestError();
  if (isListed && !isPriceChanged) return;
  const open = await findRequests(readFrom, report, OPEN_STATES);
  // `open` has only this competitor's requests. The service may have refused because of another unlisted one.
  if (!isListed && open.length === 0) throw new OpenRequestError(true);
  if (!acceptsOpenRequest) throw new OpenRequestError();
  const price = parseCompetitorPrice(item);
  const hasPrice = open.some((request) => parseNumber(request.price_competitor) === price);
  if (isPriceChanged && !hasPrice) throw new OpenRequestError();
}

const reportKey = ({ item, competitor }: PriceReport) =>
  JSON.stringify([keyOf(item), competitor._id, competitor.description]);

const pendingReports = ({ store }: PriceReport) =>
  storedPendingWrites({ storeId: store.id, subject: 'competitor price' });

/**
 * Deletes the note about the tries, and lets the photo be deleted. Only to be called when the item has left the device:
 * until then it may be sent again with another price or photo, and needs the note.
 */
export async function forgetSendAttempts(report: PriceReport): Promise<void> {
  await pendingReports(report).delete(reportKey(report));
  await releasePhoto(report.item.picture ?? '');
}

/**
 * Gives the new request, or `undefined` when an open one is as good. The caller takes the item off the device, then
 * calls `forgetSendAttempts`.
 */
export async function reportPrice(report: PriceReport): Promise<ICompetitorPrice | undefined> {
  const { item, competitor, store } = report;
  const { picture = '' } = item; // there by now: `isComplete` asks for it
  const price = parseCompetitorPrice(item);
  // The photo must not be deleted while the service may have a request that names it.
  const wasHeldBefore = await holdPhoto(picture);
  /** The price of an earlier try. `write` calls `findSent`, which sets it, before `send`. */
  let earlierPrice: number | undefined;
  /** The service was silent. Any other failure concerns this item alone. */
  let hasNoAnswer = false;

  const result = await write<{ created?: ICompetitorPrice }, { price?: number }>({
    retryKey: reportKey(report),
    // Only `forgetSendAttempts` deletes the note about this try.
    pendingWrites: { ...pendingReports(report), delete: () => undefined },
    note: () => ({ price }),
    hasConflict: {
      skippedBecause: 'The service refuses a second open request, and the user is told',
    },
    async send(writeTo) {
      // Sends by `writeOnce`, which never searches for a lost request: the `write` around it does.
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
      if (raised === 'created' && data) return { created: data };
      if (raised === 'open') {
        await acceptOpenRequest(
          writeTo, // reads, too
          report,
          earlierPrice !== undefined && earlierPrice !== price,
        );
        return {};
      }
      hasNoAnswer = raised === 'unknown';
      // Only a refusal is certain. After 'unknown' or 'failed', `write` looks whether the service has the request.
      if (raised !== 'refused') throw new UnknownOutcomeError(message);
      // The photo stays held if the service may have a request with it from an earlier try.
      if (!wasHeldBefore) await releasePhoto(picture);
      throw new Error(message);
    },
    async findSent(sent, readFrom) {
      earlierPrice = sent.price;
      // Closed ones count, too, as the request may be reviewed already. The photo's name is unique.
      const created = (await findRequests(readFrom, report, ALL_STATES)).find(
        (request) => request.picture === picture && parseNumber(request.price_competitor) === price,
      );
      return created && { created };
    },
  }).catch((error: Error) => {
    if (error instanceof OpenRequestError) throw error;
    // `UnknownOutcomeError` stops a whole batch, so it is raised only when the service is silent, not after an error
    // for this item.
    throw error instanceof UnknownOutcomeError && !hasNoAnswer ? new Error(error.message) : error;
  });
  return result.created;
}

export const logCreated = (
  storeId: string,
  { ean }: IPreCollectionItem,
  competitor?: ICompetitor,
): void =>
  void GoogleAnalytics.setLogEvent('TASK_APC_CREATE', 'CLICK', storeId, {
    ean: String(ean),
    competitor: competitor?.description,
  });
