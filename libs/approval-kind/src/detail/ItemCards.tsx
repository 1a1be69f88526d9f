import { VirtualList } from '@mobile/feature-kit';
import { listOfRecords } from '@mobile/platform';
import { XBox, XCard, XTag, XText } from '@team_tovi/kelpa';
import type { ApprovalFacts } from '../kind/approval-kind-settings';
import { textOf } from '../rules/formats';
import { Rows } from './Rows';

interface ItemCardsProps<Item> {
  /** Whatever the service sent. */
  items: unknown;
  factsOf(item: Item): ApprovalFacts & { value: string };
}

const CARD_HEIGHT = 210;

/** The items of a document, such as the products of an order. */
export function ItemCards<Item extends object>({ items, factsOf }: ItemCardsProps<Item>) {
  // Nothing but their place in the list is sure to tell items apart.
  const list = (listOfRecords(items) ?? []).map((item: Item, at) => ({ at, item }));
  return (
    <VirtualList
      items={list}
      keyOf={({ at }) => at}
      estimatedHeight={CARD_HEIGHT}
      gap={12}
      renderRow={({ item }) => <ApprovalItemContentDetail {...factsOf(item)} />}
    />
  );
}

function ApprovalItemContentDetail({ header, value, rows }: ApprovalFacts & { value: string }) {
  const [first, ...others] = header.map(textOf);
  return (
    <XCard size="l" border="shadow">
      <XBox orientation="horizontal" horizontalAlign="between" gap="s">
        <XBox>
          <XText fontSize={11} weight="bold">
            {first}
          </XText>
          {others.map((line) => (
            <XText key={line} fontSize={12} weight="bold">
              {line}
            </XText>
          ))}
        </XBox>
        <XTag text={value} color="black" style={{ flex: 'none', whiteSpace: 'nowrap' }} />
      </XBox>
      <Rows rows={rows} />
    </XCard>
  );
}
