import { VirtualList } from '@mobile/feature-kit';
import {
  capitalize,
  type IPrintJob,
  number2Currency,
  ProductItem,
} from '@mobile/ondra-br-common-components';
import { XAlert, XBody, XBox, XModal } from '@team_tovi/kelpa';
import { useState } from 'react';
import { changedAt, jobProblem, jobTags } from './print-jobs';

interface PrintQueueProps {
  spool: IPrintJob[];
  resend(job: IPrintJob): void;
}

const aboutJob = (job: IPrintJob) => ({
  src: job.product_img,
  ean: job.ean,
  sku: job.sku,
  productDescription: capitalize(job.product_name),
  price: number2Currency(job.current_price ?? undefined),
  states: jobTags(job),
});

/** Labels on their way to a printer, and what holds them up. */
export function PrintQueue({ spool, resend }: PrintQueueProps) {
  const [opened, setOpened] = useState<IPrintJob>();
  const problem = opened && jobProblem(opened);
  const act = (key: string) => {
    setOpened(undefined);
    if (key === 'resend' && opened) resend(opened);
  };
  return (
    <XBody>
      <VirtualList
        items={spool}
        keyOf={({ hash }) => hash}
        estimate={160}
        gap={16}
        row={(job) => (
          <ProductItem
            {...aboutJob(job)}
            date={changedAt(job)}
            rightArrow
            withDivider
            onClick={() => setOpened(job)}
          />
        )}
      />
      {opened && (
        <XModal
          visible
          title="Detalhes da Etiqueta"
          actions={[
            { key: 'resend', text: 'Reenviar', type: 'solid' },
            { key: 'back', text: 'Voltar', type: 'outline' },
          ]}
          onActionClick={act}
          onClose={() => setOpened(undefined)}
        >
          <XBox gap="m">
            <ProductItem {...aboutJob(opened)} />
            {problem && <XAlert type="info" title={problem} />}
          </XBox>
        </XModal>
      )}
    </XBody>
  );
}
