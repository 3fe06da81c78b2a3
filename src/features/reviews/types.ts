import type { ProductDetailRecord, ProductId } from '#/features/product/types';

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
  /** Empty for an anonymous review. */
  name?: string | null;
  rating?: number | null;
  review?: string | null;
  review_images?: string[] | null;
  /** Only "approved" ones are shown. */
  status: string;
  /** Number of helpful marks. */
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

/** Summary of a product type's reviews: text with markup, and scores out of five. */
export type CategorySummary = { summary: string; ratings: Record<string, number> };

/** The product or type whose reviews are requested; echoed in every response. */
export type ReviewSubject = { shopify_product_id?: ProductId; shopify_product_type?: string };

export type ReviewsPage = {
  query: ReviewSubject;
  products: ReviewItem[];
  /** Number of ratings, including those without text. */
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
