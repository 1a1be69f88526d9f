import {
  answerOf,
  type From,
  holdPhoto,
  keptDoubts,
  releasePhoto,
  Unanswered,
  write,
} from '@mobile/feature-kit';
import {
  GoogleAnalytics,
  type ICompetitor,
  type IStore,
  TasksClient,
} from '@mobile/ondra-br-common-components';
import { isSameName, readNumber } from '@mobile/platform';
import { raiseTask } from '@mobile/task-kind';
import type { ICompetitorPrice } from '../competitor-price';
import { OTHER } from '../competitors/competitor';
import { type IPreCollectionItem, keyOf, typedPrice } from './pre-collection-item';

interface Report {
  item: IPreCollectionItem;
  competitor: ICompetitor;
  store: IStore;
  /** An open request for the product is as good as a new one. */
  isCollected?: boolean;
}

/**
 * The service has an open request that stands in the way. It may be this very one: Android's web view sends a call again by
 * itself when the line breaks before the answer, and then hears only what is said to the second.
 */
export class PriceTaken extends Unanswered {
  /** @param byOther it tells the price of another competitor: all that aren't listed have one id in common */
  constructor(readonly byOther: boolean) {
    super('There is an open request for the product already');
  }
}

const OPEN = ['PENDING'];
const ANY = [...OPEN, 'COMPLETED', 'CANCELED'];

/** Those for the product at this competitor. Raises when nobody can tell. */
async function findRequests(
  from: From,
  { item, competitor, store }: Report,
  states: string[],
): Promise<ICompetitorPrice[]> {
  const { _id, description } = competitor;
  const answer = await from(TasksClient).findTasksByQuery<ICompetitorPrice>({
    store: store.id,
    type: 'apc',
    state: { $in: states },
    sku: String(item.sku),
    competitor_id: _id,
  });
  return (answerOf(answer)?.result ?? []).filter(
    (request) => _id !== OTHER || isSameName(request.competitor_description, description),
  );
}

/** Raises unless the open request that the service speaks of will do. */
async function judgeDouble(from: From, report: Report, isCorrected: boolean): Promise<void> {
  const { item, competitor, isCollected } = report;
  const isListed = competitor._id !== OTHER;
  if (isListed && !isCorrected && isCollected) return;
  const open = isListed && !isCollected ? [] : await findRequests(from, report, OPEN);
  if (!isListed && open.length === 0) throw new PriceTaken(true);
  const price = typedPrice(item);
  const hasPrice = open.some((request) => readNumber(request.price_competitor) === price);
  if (!isCollected || (isCorrected && !hasPrice)) throw new PriceTaken(false);
}

const doubtKey = ({ item, competitor }: Report) =>
  JSON.stringify([keyOf(item), competitor._id, competitor.description]);

const keptFor = ({ store }: Report) =>
  keptDoubts({ storeId: store.id, subject: 'competitor price' });

/** Once the device no longer has the item: until then it may be sent again, also with another price or photo. */
export async function forgetReport(report: Report): Promise<void> {
  await keptFor(report).delete(doubtKey(report));
  await releasePhoto(report.item.picture ?? '');
}

/**
 * Hands what was seen at a competitor to the central team. Gives the new request; nothing where there was one. Who has
 * done with the item calls `forgetReport`.
 */
export async function reportPrice(report: Report): Promise<ICompetitorPrice | undefined> {
  const { item, competitor, store } = report;
  const { picture = '' } = item;
  const price = typedPrice(item);
  const wasHeld = await holdPhoto(picture);
  let sentBefore: number | undefined;
  let isSilent = false;

  const request = await write<{ made?: ICompetitorPrice }, { price?: number }>({
    key: doubtKey(report),
    doubts: { ...keptFor(report), delete: () => undefined },
    note: () => ({ price }),
    isOvertaken: { because: 'The service refuses a second open request, which is told' },
    async send(to) {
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
        await judgeDouble(to, report, sentBefore !== undefined && sentBefore !== price);
        return {};
      }
      isSilent = raised === 'unknown';
      if (raised !== 'refused') throw new Unanswered(message);
      if (!wasHeld) await releasePhoto(picture);
      throw new Error(message);
    },
    async find(sent, from) {
      sentBefore = sent.price;
      // It may be reviewed by now. No two photos have one name.
      const made = (await findRequests(from, report, ANY)).find(
        (it) => it.picture === picture && readNumber(it.price_competitor) === price,
      );
      return made && { made };
    },
  }).catch((error: Error) => {
    if (error instanceof PriceTaken) throw error;
    // After a failure of the service alone others may fare better.
    throw error instanceof Unanswered && !isSilent ? new Error(error.message) : error;
  });
  return request.made;
}

export const logCreated = (storeId: string, { ean }: IPreCollectionItem, at?: ICompetitor): void =>
  void GoogleAnalytics.setLogEvent('TASK_APC_CREATE', 'CLICK', storeId, {
    ean: String(ean),
    competitor: at?.description,
  });
