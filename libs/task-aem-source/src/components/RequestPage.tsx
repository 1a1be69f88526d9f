import { useGoBack } from '@mobile/feature-kit';
import { HeaderProduct, type IStateTag } from '@mobile/ondra-br-common-components';
import { Facts, TASK_KINDS, textTags } from '@mobile/task-kind';
import { XBody, XBox, XPage } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { HistoryChart } from '../chart/HistoryChart';
import type { Figures } from '../figures/calculate-figures';
import { getIndicators } from '../figures/indicators';
import type { IMinimumStockRequest } from '../minimum-stock-request';
import { stripLeadingZeros } from '../strip-leading-zeros';

interface RequestPageProps {
  /** The chosen store, for the tag. The chart is about the store of the request. */
  storeId: string;
  request: Partial<IMinimumStockRequest>;
  figures: Figures;
  /** The outcome of the request. Absent for a new one. */
  status?: IStateTag;
  children: ReactNode;
  /** Below the page's body. */
  footer?: ReactNode;
}

/** The page that a new request and an existing one share. */
export function RequestPage(props: RequestPageProps) {
  const { storeId, request, figures, status, children, footer } = props;
  const { store, ean, sku } = request;
  return (
    <XPage>
      <HeaderProduct
        onBack={useGoBack()}
        tags={textTags(storeId, TASK_KINDS.aem.title)}
        src={request.product_img}
        productDescription={request.product_name}
        descriptionLineClamp={2}
        ean={ean}
        sku={sku}
        states={status && [status]}
      />
      <XBody>
        <XBox gap="m">
          {/* For open requests and new ones, which are "PENDING", too. Stored ones have codes without zeros. */}
          {request.internal_status === 'PENDING' && (
            <HistoryChart store={store} ean={stripLeadingZeros(ean)} sku={stripLeadingZeros(sku)} />
          )}
          <Facts facts={getIndicators(request, figures, { isNew: !status })} />
          {children}
        </XBox>
      </XBody>
      {footer}
    </XPage>
  );
}
