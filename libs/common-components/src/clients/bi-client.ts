import {
  defineClient,
  type IOlderHttpResult,
  listOfRecords,
  path,
  type ReadPermit,
} from '@mobile/platform';
import secrets from '@mobile/secrets';
import type { IRegionSales, IWeeklySales } from './records';

const service = defineClient({
  baseUrl: secrets.REACT_APP_BI_REPORT_ENDPOINT,
  auth: 'bearer',
  via: 'older',
});

/** A product's sales. The status is null when no answer came: a failure, and not a product without sales. */
export default {
  getVendasByStoreAndId(
    this: ReadPermit,
    userAD: string,
    sku: string,
    store: string,
  ): Promise<IOlderHttpResult<IWeeklySales[]>> {
    return service.get(this, path`/v1/weekSale/${userAD}/${sku}/${store}`, {
      parse: listOfRecords,
    });
  },

  /**
   * By the regions of a banner, despite the name. Dates are "YYYY-MM-DD".
   * @param flagId the banner's `salesCode`, such as "4000"
   */
  getVendasByUF(
    this: ReadPermit,
    userAD: string,
    sku: string,
    flagId: string,
    startDate: string,
    endDate: string,
  ): Promise<IOlderHttpResult<IRegionSales[]>> {
    return service.get(
      this,
      path`/v1/flagSale/${userAD}/${sku}/${flagId}/${startDate}/${endDate}`,
      {
        parse: listOfRecords,
      },
    );
  },
};
