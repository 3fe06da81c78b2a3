/*
 * Lays out a loaded form as a scrolling list of questions with the failure text and the Submit
 * button fixed below it. `useNpsAnswer` holds the scores, the text and the sending status, while
 * this component holds just the product stars and the product under review. A tap on a product's
 * stars opens the review sheet instead of going into the answer. Once the status is 'sent', the
 * thank-you overlay is drawn last, over everything else.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import { Celebration } from '#/features/checkout/components/thankYou/Celebration';
import { Text, TextButton } from '#/ui';
import type { NpsForm, NpsProduct } from '../../feedbackTypes';
import { ReviewModal } from '../review/ReviewModal';
import { NpsQuestions } from './NpsQuestions';
import { npsStyles } from './NpsStyles';
import { type NpsVisit, useNpsAnswer } from './useNpsAnswer';

/** A loaded form with its review sheet and thank-you overlay, which cover the parent. */
export function NpsBody({ form, ...visit }: NpsVisit & { form: NpsForm }) {
  const palette = usePalette();
  const styles = npsStyles(palette);
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  const customerName = useAppSelector((state) => state.login.customersData.first_name);
  const answer = useNpsAnswer(form, visit);
  // Stars by product id, kept apart from `answer.scores`, so they are not part of what Submit
  // sends.
  const [productRatings, setProductRatings] = useState<Record<number, number>>({});
  // Doubles as the open state of the review sheet. Clearing it closes the sheet but leaves the
  // product's stars in `productRatings`.
  const [reviewed, setReviewed] = useState<NpsProduct>();
  // The sheet stays mounted with no product chosen, so it needs an id even then, and 0 fills that
  // place.
  const productId = reviewed?.shopifyProductId ?? 0;
  const isSending = answer.status === 'sending';

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <NpsQuestions
          form={form}
          answer={answer}
          productRatings={productRatings}
          onRateProduct={(product, stars) => {
            // Copies the earlier stars first: with { 5: 3 } held, rating product 7 with 4 gives {
            // 5: 3, 7: 4 }.
            setProductRatings({ ...productRatings, [product.shopifyProductId]: stars });
            // React applies this together with the stars above, so the sheet opens with the new
            // rating as its `initialRating`.
            setReviewed(product);
          }}
        />
      </ScrollView>
      {!!answer.failure && (
        <Text variant="textRegular12" role="alert" style={styles.failure}>
          {answer.failure}
        </Text>
      )}
      {answer.isSubmitButtonVisible && (
        <TextButton
          title={isSending ? '' : stringConstants.submit}
          accessibilityLabel={stringConstants.submit}
          titleVariant="button1"
          uppercase
          variant="contained"
          color={palette.primaryText}
          textColor={palette.buttonTitle}
          disabled={answer.status !== 'open'}
          showDotLoader={isSending}
          showBlackDotLoader={isDark}
          style={styles.submit}
          onPress={() => answer.handleSubmit()}
        />
      )}
      <ReviewModal
        showModal={!!reviewed}
        closeModal={() => setReviewed(undefined)}
        initialRating={productRatings[productId]}
        productId={productId}
        productType={reviewed?.shopifyProductType}
        customerName={customerName ?? ''}
      />
      {answer.status === 'sent' && (
        <View style={styles.overlay}>
          <Celebration size={s(200)} tickColor={palette.green} />
          <Text variant="textMedium16" role="alert">
            {stringConstants.SuccessMessageNps}
          </Text>
        </View>
      )}
    </>
  );
}
