/*
 * Turns a form's questions into numbered blocks, in the order the form gives them, and picks the
 * control that suits each. It keeps no state: scores and text are read from `answer` and written
 * back through its handlers. Product stars take another path, through `onRateProduct` to the
 * parent.
 */
import { TextInput, View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { Image, Text } from '#/ui';
import type { NpsForm, NpsProduct } from '../../feedbackTypes';
import { StarRating } from '../review/StarRating';
import { npsStyles } from './NpsStyles';
import { RatingScale } from './RatingScale';
import type { useNpsAnswer } from './useNpsAnswer';

/**
 * `answer` is typed from the hook's return value, so a change to what `useNpsAnswer` returns shows
 * up here as a type error.
 */
type NpsQuestionsProps = {
  form: NpsForm;
  answer: ReturnType<typeof useNpsAnswer>;
  /** Stars by product id. */
  productRatings: Record<number, number>;
  /**
   * Gets the whole product, not just its id, because the parent also needs its type for the review
   * sheet.
   */
  onRateProduct: (product: NpsProduct, stars: number) => void;
};

export function NpsQuestions({ form, answer, productRatings, onRateProduct }: NpsQuestionsProps) {
  const palette = usePalette();
  const styles = npsStyles(palette);

  // A plain function passed to `map`, so the key sits on the outer View. A product without stars
  // yet shows 0.
  const renderProduct = (product: NpsProduct) => (
    <View key={product.shopifyProductId} style={styles.product}>
      <Image uri={product.previewImage} width={s(53)} height={vs(72)} resizeMode="cover" isProduct />
      <View style={styles.fill}>
        <Text variant="textRegular14">{product.title}</Text>
        <StarRating
          label={`Rate ${product.title}`}
          value={productRatings[product.shopifyProductId] ?? 0}
          onChange={(stars) => onRateProduct(product, stars)}
        />
      </View>
    </View>
  );

  // The control depends on both `type` and `id`: 'product_rating' gets the product rows, other
  // ratings get the scale, and 'text' gets the input. A question that matches none of these shows
  // just its heading.
  return form.questions.map(({ id, type, text }, index) => (
    <View key={id} style={styles.question}>
      <Text variant="textMedium14" accessibilityRole="header">
        {index + 1}. {text}
      </Text>
      {type === 'rating' && id !== 'product_rating' && (
        <RatingScale
          label={text}
          value={answer.scores[id] ?? 0}
          onChange={(score) => answer.handleRatingChange(id, score)}
        />
      )}
      {id === 'product_rating' && form.products.map(renderProduct)}
      {type === 'text' && (
        <TextInput
          accessibilityLabel={text}
          placeholder="Add Details..."
          placeholderTextColor={palette.descriptionText}
          value={answer.freeText}
          onChangeText={answer.setFreeText}
          onFocus={answer.markTextFocused}
          multiline
          maxLength={2000}
          style={styles.field}
        />
      )}
    </View>
  ));
}
