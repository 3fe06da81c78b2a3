import { z } from 'zod';
import type { PhotoAnswer } from '#/features/listing/listState';
import type { App } from '../app';
import type { World } from '../world';
import { Refusal } from '../world/refusal';
import { receiveForm } from './multipart';
import { paged, paging, text } from './schemas';

const querystring = z.object({ ...paging, app_key: text.min(1), placement_id: text.min(1) });

/** Stand-in for the image-search provider. The photo is not stored. */
export function imageSearch(app: App, { lookalikes }: World) {
  app.post(
    '/image-search/v1/product/search_by_image',
    { schema: { querystring } },
    async (request): Promise<PhotoAnswer> => {
      const { files } = await receiveForm(request, {
        kinds: ['image'],
        maxMegabytes: 15,
        maxFiles: 1,
        isStored: false,
      });
      if (!files.length) throw new Refusal('Please add a photo.');
      const found = await lookalikes(files[0].content);
      const result = paged(found, request.query).map((product) => ({
        product_id: product.shopify_product_id,
        main_image_url: product.preview_image,
        data: { title: product.title, price: { value: product.selling_price } },
      }));
      return { result, total: found.length };
    },
  );
}
