import { SectionButton } from '@mobile/ondra-br-common-components';
import { formatDateOrEmpty } from '@mobile/platform';
import { XBox, XCollapseCard } from '@team_tovi/kelpa';
import type { AdjustmentList } from './organize';

interface ListCardProps {
  list: AdjustmentList;
  onOpen(section: string): void;
}

/** An adjustment list of the back office, with its days and its sections. */
export const ListCard = ({ list, onOpen }: ListCardProps) => (
  <XCollapseCard
    title={list.description}
    count={list.count}
    description={[list.start_at, list.end_at]
      .map((day) => formatDateOrEmpty(day, 'DD/MM/YYYY'))
      .join(' - ')}
  >
    <XBox gap="m">
      {list.sections.map(({ description, count }) => (
        <SectionButton
          key={description}
          section={description}
          count={count}
          onClick={() => onOpen(description)}
        />
      ))}
    </XBox>
  </XCollapseCard>
);
