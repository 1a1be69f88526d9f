import { type ITask, ProductItem } from '@mobile/ondra-br-common-components';
import { type HeaderTag, XAlert, XBody, XBox, XHeader, XPage, XTabs } from '@team_tovi/kelpa';
import {
  type ComponentProps,
  type ReactNode,
  useCallback,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { useGoBack } from '../navigation';
import { VirtualList } from '../VirtualList';
import { arrangeRequests, type RequestRules } from './arrange-requests';
import { EmptyRequests } from './EmptyRequests';
import { SortModal } from './SortModal';
import type { Requests } from './use-requests';

interface RequestListPageProps<Request extends ITask> {
  title: string;
  tags: HeaderTag[];
  requests: Pick<Requests<Request>, 'list' | 'hasFailed' | 'load'>;
  rules: RequestRules<Request>;
  /** What a row shows beyond the product. */
  rowProps(request: Request): Partial<ComponentProps<typeof ProductItem>>;
  onOpen(request: Request): void;
  /** Said of a tab without requests, below the tab's own note. */
  emptyText: string;
  /** Leads to a new request. */
  children?: ReactNode;
}

const keyOf = ({ _id }: ITask) => _id;
const NONE: never[] = [];

/**
 * What a store's users have asked others to do, with a tab for each outcome. Loaded again whenever the user comes back
 * to it.
 */
export function RequestListPage<Request extends ITask>(props: RequestListPageProps<Request>) {
  const { requests, rules, rowProps, onOpen } = props;
  const { tabs, search, order } = rules;
  const { list, hasFailed, load } = requests;
  const [tab, setTab] = useState(tabs[0]?.key ?? '');
  const [term, setTerm] = useState('');
  const [chosenOrder, setChosenOrder] = useState(order?.initial);
  const [isOrdering, setOrdering] = useState(false);

  useEffect(() => void load(), [load]);
  const { shown, counts, hasRequestsInTab } = useMemo(
    () => arrangeRequests(list ?? NONE, rules, { tab, term, order: chosenOrder }),
    [list, rules, tab, term, chosenOrder],
  );
  const row = useCallback(
    (request: Request) => (
      <ProductItem
        src={request.product_img}
        ean={request.ean}
        sku={request.sku}
        productDescription={request.product_name}
        descriptionLineClamp={2}
        rightArrow
        withDivider
        onClick={() => onOpen(request)}
        {...rowProps(request)}
      />
    ),
    [rowProps, onOpen],
  );

  const note = tabs.find(({ key }) => key === tab)?.note;
  const emptyNote = note && <XAlert type={note.type} title={note.emptyText ?? note.text} />;
  // After a failure, a tab with requests shows them, and only an empty one tells of it.
  const isFailureShown = hasFailed && !hasRequestsInTab;
  const loading = list ? undefined : 'loading';
  return (
    <XPage>
      <XHeader
        title={props.title}
        tags={props.tags}
        onBack={useGoBack()}
        value={term}
        onChange={search && setTerm}
        filterTop
        onClickFilter={order && (() => setOrdering(true))}
      >
        <XTabs
          border="none"
          tabs={tabs.map(({ key, label }, index) => ({
            key,
            label,
            // While some requests may be missing, a tab never says 0.
            count: list && (counts[index] || !hasFailed) ? counts[index] : undefined,
            type: 'outline',
          }))}
          defaultKey={tab}
          onTabChange={setTab}
        />
      </XHeader>
      {shown.length > 0 ? (
        <XBody>
          <XBox gap="m">
            {note && <XAlert type={note.type} title={note.text} />}
            <VirtualList
              items={shown}
              keyOf={keyOf}
              renderRow={row}
              estimatedHeight={170}
              gap={16}
              scrollResetKey={[tab, chosenOrder, term].join()}
            />
          </XBox>
        </XBody>
      ) : (
        <EmptyRequests
          missing={isFailureShown ? 'failed' : loading}
          onRetry={load}
          notFoundTexts={term ? search?.notFoundTexts : undefined}
          emptyText={props.emptyText}
        >
          {emptyNote}
        </EmptyRequests>
      )}
      {props.children}
      {order && chosenOrder && isOrdering && (
        <SortModal
          options={order.options}
          order={chosenOrder}
          onChange={setChosenOrder}
          onClose={() => setOrdering(false)}
        />
      )}
    </XPage>
  );
}
