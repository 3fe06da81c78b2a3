import type { ProductDetailRecord, ProductId } from '#/features/product/types';

/** What a shopper has reviewed. */
export type ReviewedProduct = {
  id?: ProductId;
  shopify_product_id?: ProductId;
  title?: string;
  selling_price?: number;
  preview_image?: string;
};

type AboutProduct = {
  /** Some services wrap the product twice. */
  product_details?: ReviewedProduct & { data?: { products?: ReviewedProduct } };
};

export type ReviewItem = AboutProduct & {
  id: number;
  /** Empty when the shopper would rather not say. */
  name?: string | null;
  rating?: number | null;
  review?: string | null;
  review_images?: string[] | null;
  /** Only "approved" ones are shown. */
  status: string;
  /** So many shoppers found it helpful. */
  is_review_helpful?: number;
};

/** A photo, with the review that it came with. */
export type ReviewImageItem = AboutProduct & {
  image: string;
  review_id: number;
  rating?: number | null;
  name?: string | null;
  review?: string | null;
  is_review_helpful?: number;
  shopify_product_id?: ProductId;
};

export type RatingBreakdown = Record<`${1 | 2 | 3 | 4 | 5}_star`, number>;

/** What all reviews of a product type come to: a text with markup, and marks out of five. */
export type CategorySummary = { summary: string; ratings: Record<string, number> };

/** Which reviews are meant; every answer repeats it. */
export type ReviewSubject = { shopify_product_id?: ProductId; shopify_product_type?: string };

export type ReviewsPage = {
  query: ReviewSubject;
  products: ReviewItem[];
  /** Of ratings; not everybody who rates writes. */
  total_count: number;
  total_reviews_count: number;
  total_5_star_ratings_count: number;
  average_rating: number;
  rating_breakdown: RatingBreakdown;
  category_summary?: CategorySummary;
};

export type ReviewImagesPage = {
  query: ReviewSubject;
  images: ReviewImageItem[];
  total_images_count: number;
};

/** The product's own reviews, or those of all products of its type. */
export type ReviewKind = 'style' | 'category';

/** The parameters of the review screens. */
export type ReviewsRoute = {
  selectedReview: ReviewKind;
  selectedProductId: ProductId;
  selectedProductType: string;
  productDetails?: ProductDetailRecord;
};
