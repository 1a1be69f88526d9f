import type { ISkuCounter } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';

/** The checks in their groups. Each check tells how much was sent and how much has arrived. */
export interface IMonitoring {
  ecommerce: { sku_vtex: { check_created: ISkuCounter } };
}

export const monitoringOf = (check_created: ISkuCounter): IMonitoring => ({
  ecommerce: { sku_vtex: { check_created } },
});

/** Stands in for figures that could not be loaded. Its time is that at which the module was loaded. */
export const DEFAULT_MONITORING = monitoringOf({
  data: { sended: 0, received: 0 },
  // Nothing reads the status.
  status: true,
  updated_at: clock.now().toISOString(),
});
