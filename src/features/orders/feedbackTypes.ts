/** The shopper's own review of a product. */
export type ReviewDetails = { id: string | number; rating: number; review: string; review_images: string[] };

/** A past purchase that can be reviewed. "edit" means that it has been. */
export type UGCProduct = {
  product_id: number;
  product_title: string;
  review_status: string;
  review_details?: ReviewDetails;
};

/** "rating" questions take a score from 1 to 10, except "product_rating", which lists the products. */
export type NpsQuestion = { id: string; type: string; text: string; mandatory: boolean };

export type NpsProduct = {
  shopifyProductId: number;
  shopifyProductType: string;
  previewImage: string;
  title: string;
};

export type NpsForm = {
  questions: NpsQuestion[];
  order?: {
    order_number: number | string;
    id: number | string;
    created_at: string;
    /** The number of a store bill. */
    retail_order_number?: string;
  };
  products: NpsProduct[];
  product_ids: number[];
};

/** The whole answer as known so far. A score of 0 has not been chosen. */
export type NpsAnswer = {
  formType: string;
  npsScore?: number;
  shopifyOrderNumber?: number | string;
  shopifyOrderId?: number | string;
  orderCreatedDate?: string;
  freeTextFeedback: string;
  productIds: number[];
  triggerEvent: string;
  deliveryRating?: number;
  returnExperienceRating?: number;
  storeExperienceRating?: number;
  billNo?: string;
};
