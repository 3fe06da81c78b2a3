import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { isInFront, push } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { navigationRoutes, screenWidth, stringConstants } from '#/core/vocabulary';
import { Reviews } from '#/features/reviews/components/Reviews';
import type { ReviewsRecord } from '#/features/reviews/reviewsSlice';
import type { ReviewKind } from '#/features/reviews/types';
import { useReviews } from '#/features/reviews/useReviews';
import { LoadFailed, Shimmer, Stars, Text, TextButton, Touchable } from '#/ui';
import type { ProductDetailRecord, ProductId } from '../types';
import { ProductDetailsStyles } from './ProductDetailsStyles';

type ReviewsRowProps = { productDetails: ProductDetailRecord; productId: ProductId; productType: string };

/** Number of reviews shown in the accordion. */
const shownReviews = 2;

/** Review preview, with tabs for the product and its product type. */
export function ReviewsRow({ productDetails, productId, productType }: ReviewsRowProps) {
  const styles = ProductDetailsStyles(usePalette());
  const [kind, setKind] = useState<ReviewKind>('style');
  const subject = { selectedProductId: productId, selectedProductType: productType };
  const own = useReviews({ ...subject, selectedReview: 'style' });
  const category = useReviews({ ...subject, selectedReview: 'category' });
  const { record: selected, fetchMore, fetchMoreImages } = kind === 'style' ? own : category;

  // Only the first pages load by themselves: once when the row opens, once for each selected tab, and again after a new
  // review has dropped the records.
  const recordsQuery = useAppSelector((state) => state.reviews.recordsQuery);
  const hasLoaded = useLatest({
    category: category.record.dataPaging.page > 1,
    images: selected.imagesPaging.page > 1,
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    if (!hasLoaded.current.category) category.fetchMore();
  }, [category.fetchMore, hasLoaded, recordsQuery]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    if (!hasLoaded.current.images) fetchMoreImages();
  }, [fetchMoreImages, hasLoaded, recordsQuery]);

  const choose = (next: ReviewKind) => {
    if (next === kind) return;
    setKind(next);
    addFirebaseEvent(next === 'style' ? eventName.pdp_review_style_open : eventName.pdp_review_category_open);
  };

  return (
    <View style={styles.body}>
      <View style={styles.kinds} accessibilityRole="tablist">
        <KindTab
          title={stringConstants.styleReviews}
          isChosen={kind === 'style'}
          onPress={() => choose('style')}
        />
        <KindTab
          title={stringConstants.categoryReviews}
          isChosen={kind === 'category'}
          onPress={() => choose('category')}
        />
      </View>
      {selected.totalCount > 0 ? (
        <>
          <Summary record={selected} kind={kind} productType={productType} />
          {selected.reviewsCount > 0 && (
            <Reviews
              inPDP
              inPDPReview={kind}
              productId={productId}
              productType={productType}
              productDetails={productDetails}
            />
          )}
          {selected.reviewsCount > shownReviews && (
            <ViewAll
              onPress={() => {
                if (isInFront(navigationRoutes.reviews, {})) return;
                addFirebaseEvent(eventName.pdp_review_viewall);
                // Another product's reviews can be open below this page.
                push(navigationRoutes.reviews, {
                  selectedReview: kind,
                  selectedProductId: productId,
                  selectedProductType: productType,
                  productDetails,
                });
              }}
            />
          )}
        </>
      ) : (
        <NoReviews
          record={selected}
          category={category.record}
          productType={productType}
          onPressCategory={() => setKind('category')}
          onRetry={fetchMore}
        />
      )}
    </View>
  );
}

function KindTab({ title, isChosen, onPress }: { title: string; isChosen: boolean; onPress: () => void }) {
  const styles = ProductDetailsStyles(usePalette());
  return (
    <Touchable accessibilityRole="tab" aria-selected={isChosen} onPress={onPress} style={styles.kind}>
      <Text variant="title3" style={isChosen ? styles.link : styles.quiet}>
        {title}
      </Text>
    </Touchable>
  );
}

function Summary({
  record: { averageRating, ratingBreakdown, fiveStarCount, totalCount },
  kind,
  productType,
}: {
  record: ReviewsRecord;
  kind: ReviewKind;
  productType: string;
}) {
  const styles = ProductDetailsStyles(usePalette());
  const bold = (value: number) => <Text variant="textBold12">{value}</Text>;
  return (
    <View style={styles.summary}>
      <Text variant="textMedium22" style={styles.accent}>
        {averageRating}
      </Text>
      <Stars rating={averageRating} />
      <Text variant="textLight12" style={styles.summaryText}>
        {kind === 'category' && (
          <>
            Our {productType} are rated 5 stars by <Text variant="h5">{fiveStarCount}</Text> shoppers for the
            top notch quality and durability
          </>
        )}
        {kind === 'style' && !!fiveStarCount && (
          <>
            Loved by our users! {bold(fiveStarCount)} out of {bold(totalCount)} rated 5 stars
          </>
        )}
        {kind === 'style' && !fiveStarCount && ratingBreakdown['4_star'] > totalCount / 2 && (
          <>Rated {bold(4)} stars by most customers</>
        )}
      </Text>
    </View>
  );
}

function ViewAll({ onPress }: { onPress: () => void }) {
  const palette = usePalette();
  const styles = ProductDetailsStyles(palette);
  return (
    <TextButton
      title={stringConstants.viewAll}
      titleVariant="h4"
      color={palette.primaryText}
      textColor={palette.primaryText}
      style={styles.viewAll}
      onPress={onPress}
    />
  );
}

/** Shown when the product has no ratings or the reviews have not loaded. */
function NoReviews({
  record,
  category,
  productType,
  onPressCategory,
  onRetry,
}: {
  record: ReviewsRecord;
  category: ReviewsRecord;
  productType: string;
  onPressCategory: () => void;
  onRetry: () => void;
}) {
  const styles = ProductDetailsStyles(usePalette());
  if (record.dataPaging.status === 'loading') return <ReviewsLoadingShimmer />;
  if (record.dataPaging.status === 'failed') {
    return <LoadFailed message="The reviews could not be loaded." onRetry={onRetry} />;
  }
  return (
    <Touchable onPress={onPressCategory}>
      <Text variant="textLight12">
        {stringConstants.noReviews}
        {productType}
        {stringConstants.areRated5}
        <Text variant="h5">
          {stringConstants.fiveStarBy}
          {category.dataPaging.status === 'loading' ? <NoStylesItemShimmer /> : category.fiveStarCount || ''}
          {stringConstants.shoppers}
        </Text>
        {stringConstants.checkOur}
        <Text variant="textLight12" style={styles.link}>
          {stringConstants.categoryReviews}
        </Text>
      </Text>
    </Touchable>
  );
}

function ReviewsLoadingShimmer() {
  const styles = ProductDetailsStyles(usePalette());
  const width = screenWidth - s(32);
  return (
    <View style={styles.centred}>
      <Shimmer width={width / 2} height={vs(20)} />
      <Shimmer width={width} height={vs(20)} />
    </View>
  );
}

const NoStylesItemShimmer = () => <Shimmer width={s(25)} height={vs(12)} />;
