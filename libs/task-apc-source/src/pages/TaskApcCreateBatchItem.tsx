import { useGoBackIfMissing, useRouteState } from '@mobile/feature-kit';
import { type IProductFound, useTillPrice } from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import { XPage } from '@team_tovi/kelpa';
import { newItem } from '../collection/new-item';
import { COLLECTION_ORIGIN, type IPreCollectionItem } from '../collection/pre-collection-item';
import { useTaskAPC } from '../contexts/TaskAPCProvider';
import { AlertForm } from './item/AlertForm';
import { CollectedItemForm } from './item/CollectedItemForm';

/** What the page before hands over: a scanned product, or an item of the list. */
interface RouteData extends Partial<IProductFound> {
  /** The code of the page before. `COLLECTION_ORIGIN` means that the item belongs to a collection. */
  originPage?: string;
  /** The item of the list that is being changed. */
  tmpTask?: IPreCollectionItem;
}

/** Opens the form for one product: `CollectedItemForm` within a collection, `AlertForm` for a single price. */
export function TaskApcCreateBatchItem() {
  const { userDetail } = useProfile();
  const { selectedCompetitor } = useTaskAPC();
  const data = useRouteState<{ data?: RouteData }>()?.data;
  const { originPage = '', product, tmpTask: itemToEdit } = data ?? {};
  // Until slow tills answer, `dizezuvu` has the ERP's prices; then a new item is made with theirs. If the form is
  // confirmed before, `pendingTillPrice` corrects an item of a collection later. A single price goes out as it is.
  const { dizezuvu, pendingTillPrice } = useTillPrice(data);
  const item =
    itemToEdit ??
    (product &&
      newItem({
        product,
        dizezuvu,
        origin: originPage,
        user: userDetail,
        competitor: selectedCompetitor,
      }));
  const isCollecting = originPage === COLLECTION_ORIGIN;
  const canOpen = item && (!isCollecting || selectedCompetitor);
  useGoBackIfMissing(canOpen);
  if (!canOpen) return <XPage />;
  return isCollecting && selectedCompetitor ? (
    <CollectedItemForm
      item={item}
      competitor={selectedCompetitor}
      isEdit={itemToEdit !== undefined}
      pendingTillPrice={pendingTillPrice}
    />
  ) : (
    <AlertForm item={item} />
  );
}
