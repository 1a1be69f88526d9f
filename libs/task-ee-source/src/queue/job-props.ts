import { capitalize, type IPrintJob, number2Currency } from '@mobile/ondra-br-common-components';
import { jobTags } from './print-jobs';

/** What `ProductItem` shows of a print job. */
export const jobProps = (job: IPrintJob) => ({
  src: job.product_img,
  ean: job.ean,
  sku: job.sku,
  productDescription: capitalize(job.product_name),
  descriptionLineClamp: 2,
  price: number2Currency(job.current_price ?? undefined),
  states: jobTags(job),
});
