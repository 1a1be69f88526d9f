import { VirtualList } from '@mobile/feature-kit';
import { type IPrintJob, ProductItem } from '@mobile/ondra-br-common-components';
import { XBody } from '@team_tovi/kelpa';
import { jobProps } from './job-props';
import { changedAt } from './print-jobs';

interface PrintQueueProps {
  spool: IPrintJob[];
  open(job: IPrintJob): void;
}

export const PrintQueue = ({ spool, open }: PrintQueueProps) => (
  <XBody>
    <VirtualList
      items={spool}
      keyOf={({ hash }) => hash}
      estimatedHeight={160}
      gap={16}
      renderRow={(job) => (
        <ProductItem
          {...jobProps(job)}
          date={changedAt(job)}
          rightArrow
          withDivider
          onClick={() => open(job)}
        />
      )}
    />
  </XBody>
);
