/*
 * Connects the reviews route to the shared reviews component: it reads the route's params, sets
 * the title by the kind of reviews and passes the selection on. Without params it shows the style
 * kind for product 0.
 */
import { getRouteParams, stringConstants } from '#/indexes/utils';
import { useTitle } from '#/ui/hooks/useTitle';
import { Reviews as AllReviews } from '../components/Reviews';
import { noRoute } from '../useReviews';

const { styleReviews, categoryReviews } = stringConstants;

export function Reviews() {
  const { params = noRoute } = getRouteParams<'Reviews'>();
  const { selectedReview, selectedProductId, selectedProductType, productDetails } = params;
  useTitle(selectedReview === 'style' ? styleReviews : categoryReviews);
  return (
    <AllReviews
      inPDPReview={selectedReview}
      productId={selectedProductId}
      productType={selectedProductType}
      productDetails={productDetails}
    />
  );
}
