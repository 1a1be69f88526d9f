import { productWithSku } from '../../group/products';
import { Answer, Refusal } from '../../server/answer';
import type { Service } from '../../server/call';
import { draw } from './draw';

/** Draws a picture of each product. */
export const pictures: Service = {
  base: '/svc/pictures',
  pages: {
    'GET /:file': ({ params }) => {
      const product = productWithSku((params.file ?? '').replace('.svg', ''));
      if (!product || product.trait === 'withoutPicture') throw new Refusal(404);
      return new Answer(draw(product), 'image/svg+xml', 200, { 'Cache-Control': 'max-age=3600' });
    },
  },
};
