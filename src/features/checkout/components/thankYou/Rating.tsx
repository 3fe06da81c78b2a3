/*
 * Collects a star rating for the app and sends it with its details. A press on a star goes through
 * `rate`, which keeps the number, clears the chips if it changed and tells the parent; that number
 * then decides the reply text and whether chips or a text field appear. `submit` gathers stars,
 * chips, text, order and device into one request and reads the outcome to show or hide the failure
 * line. The `loading` flag comes from the store, not from local state, and disables the button.
 */
import { useEffect, useRef, useState } from 'react';
import { Platform, TextInput, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { dispatchAndWait } from '#/core/store/tasks';
import { s } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { logFailure } from '#/net';
import { appVersion } from '#/platform/deviceInfo';
import { device } from '#/platform/deviceName';
import { requestStoreReview } from '#/platform/storeReview';
import { Text, TextButton, Touchable } from '#/ui';
import { postUserFeedback } from '../../userFeedbackSlice';
import { RatingPageStyles } from './RatingStyles';

/**
 * `name` is the key in `chips` and what the request carries; `value` is just the button's label.
 * Changing a `name` changes the data sent, a new `value` does not.
 */
const goodRatingChips = [
  { name: 'easyNavigation', value: 'Easy Navigation' },
  { name: 'smoothInterface', value: 'Smooth Interface' },
  { name: 'quickCheckout', value: 'Quick Checkout' },
  { name: 'styleSuggestions', value: 'Style Suggestions' },
  { name: 'others', value: 'Others' },
];

/**
 * Splits 3 from 4: up to 3 stars lead to the text field, 4 and 5 to the chips and the store
 * review. The reply, the form and `submit` share this test, so they switch together.
 */
const isGood = (stars: number) => stars >= 4;

function replyTo(stars: number) {
  if (isGood(stars)) return stringConstants.goodRating;
  return stars === 3 ? stringConstants.averageRating : stringConstants.badRating;
}

/**
 * Handles its own failure, since `submit` starts it without awaiting it and would not catch a
 * rejection.
 */
async function askForStoreReview() {
  try {
    if (await requestStoreReview()) addFirebaseEvent(eventName.TYP_PlayStore_Rating_Success);
  } catch (error) {
    logFailure('Store review', error);
  }
}

type RatingProps = { orderId?: number | string; handleRatingChange: (stars: number) => void };

/** Stars for the app, then a text field or chips. Good ratings also bring up the store's review dialog, once. */
export function Rating({ orderId, handleRatingChange }: RatingProps) {
  const dispatch = useAppDispatch();
  const palette = usePalette();
  const styles = RatingPageStyles(palette);
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const loading = useAppSelector((state) => state.userFeedback.loading);
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  const [stars, setStars] = useState(0);
  /** Keys keep the order of their first selection. */
  const [chips, setChips] = useState<Record<string, boolean>>({});
  const [feedback, setFeedback] = useState('');
  const [hasFailed, setFailed] = useState(false);
  const field = useRef<TextInput>(null);
  // A ref, so that setting it takes effect at once and causes no render. It is not reset, so a
  // second good rating on the same mounted component skips the dialog.
  const askedForReview = useRef(false);

  useEffect(() => {
    // Zero is the state before the first press, so nothing takes the focus on mount. With 4 or 5
    // stars the field is not rendered, the ref is null and the call is skipped.
    if (stars) field.current?.focus();
  }, [stars]);

  const rate = (chosen: number) => {
    // A second press on the same star keeps the chips. A different star clears them, even going
    // from 4 to 5, where the same chips stay on screen.
    if (chosen !== stars) setChips({});
    setStars(chosen);
    handleRatingChange(chosen);
  };

  const submit = async () => {
    setFailed(false);
    // A chip that was switched off stays in `chips` as false, hence the filter: pressing
    // quickCheckout, others and quickCheckout again leaves just others in `user_inputs`.
    const request = {
      shopify_order_id: orderId,
      rating: stars,
      user_inputs: Object.keys(chips).filter((name) => chips[name]),
      feedback,
      isIos: Platform.OS === 'ios',
      version: appVersion,
      device: `${device.brand} ==> ${device.name}`,
    };
    // Started here but awaited at the end, so the store review does not wait for the server's
    // reply.
    const outcome = dispatchAndWait(dispatch, postUserFeedback({ jwtToken, request }));
    addFirebaseEvent(eventName.TYP_Rating_Success);
    if (isGood(stars) && !askedForReview.current) {
      askedForReview.current = true;
      askForStoreReview();
    }
    setFailed((await outcome).status === 'failure');
  };

  const colours = (isFilled: boolean) =>
    ({
      variant: isFilled ? 'contained' : 'outlined',
      color: palette.primaryText,
      textColor: isFilled ? palette.buttonTitle : palette.primaryText,
    }) as const;

  return (
    <View style={styles.block}>
      <View role="radiogroup" style={styles.stars}>
        {[1, 2, 3, 4, 5].map((star) => (
          <Touchable
            key={star}
            accessibilityRole="radio"
            accessibilityLabel={star === 1 ? '1 star' : `${star} stars`}
            aria-checked={star === stars}
            style={styles.star}
            onPress={() => rate(star)}
          >
            <SvgIcon
              name={star <= stars ? svgIconsName.RatedStar : svgIconsName.UnratedStar}
              width={s(24)}
              height={s(24)}
              strokeWidth={s(0.5)}
            />
          </Touchable>
        ))}
      </View>
      {stars > 0 && (
        <>
          <Text variant="textRegular14" style={styles.centred}>
            {replyTo(stars)}
          </Text>
          {isGood(stars) ? (
            <View style={styles.chips}>
              {goodRatingChips.map(({ name, value }) => (
                <TextButton
                  key={name}
                  {...colours(chips[name])}
                  title={value}
                  titleVariant="button3"
                  uppercase
                  accessibilityRole="checkbox"
                  aria-checked={!!chips[name]}
                  style={styles.chip}
                  onPress={() => setChips((before) => ({ ...before, [name]: !before[name] }))}
                />
              ))}
            </View>
          ) : (
            <TextInput
              ref={field}
              accessibilityLabel={stringConstants.freeTextFeedback}
              placeholder={stringConstants.freeTextFeedback}
              placeholderTextColor={palette.descriptionText}
              value={feedback}
              onChangeText={setFeedback}
              multiline
              maxLength={2000}
              autoCorrect={false}
              returnKeyType="done"
              submitBehavior="blurAndSubmit"
              style={styles.field}
            />
          )}
          {hasFailed && (
            <Text variant="textRegular12" role="alert" style={[styles.centred, styles.failure]}>
              We could not send your rating. Please try again.
            </Text>
          )}
          <TextButton
            {...colours(true)}
            title={loading ? '' : stringConstants.submit}
            accessibilityLabel={stringConstants.submit}
            titleVariant="button1"
            disabled={loading}
            showDotLoader={loading}
            showBlackDotLoader={loading && isDark}
            style={styles.submit}
            onPress={submit}
          />
        </>
      )}
    </View>
  );
}
