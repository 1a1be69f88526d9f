/*
 * Answers an address such as /svc/pictures/123.svg with an SVG drawn from the product of that SKU,
 * which a browser may keep for an hour.
 */
import { findProductBySku } from '../../group/products';
import { HttpError, RawResponse } from '../../server/responses';
import type { Service } from '../../server/service';
import { drawProduct } from './draw';

/** Draws a picture of each product. */
export const pictures: Service = {
  base: '/svc/pictures',
  pagesAndFiles: {
    'GET /:file': ({ params }) => {
      // The ending is optional: "123" finds the same product.
      const product = findProductBySku((params.file ?? '').replace('.svg', ''));
      if (!product || product.trait === 'withoutPicture') throw new HttpError(404);
      return new RawResponse(drawProduct(product), 'image/svg+xml', 200, {
        'Cache-Control': 'max-age=3600',
      });
    },
  },
};
