/*
 * Builds the review sheet from stars, photos, a text field and a submit button, plus the toast
 * that thanks the shopper. Stars, text and sending state come from `useReviewForm`, and edits go
 * back through its `change`. Photos take another path: they are read from the store, and tapping a
 * tile leaves for the camera screen. The backdrop and the button call the form's `dismiss` and
 * `submit`, so closing is left to the hook and the parent's `showModal`.
 */
import { ScrollView, TextInput, View } from 'react-native';
import { eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { navigationRoutes, stringConstants, svgIconsName } from '#/core/vocabulary';
import { AnimatedBottomSheet, Image, MainButton, SvgIcon, Text, Toast, Touchable } from '#/ui';
import { ClubBand } from './ClubBand';
import { photoSize, ReviewModalStyle } from './ReviewModalStyles';
import { StarRating } from './StarRating';
import { type ReviewModalProps, useReviewForm } from './useReviewForm';

/**
 * With 3 photos the tile for adding is still there. With 4 it goes, and photos can just be
 * replaced.
 */
const maxPhotos = 4;

/**
 * `index` is the place of the photo to replace, counted from 0, and -1 stands for a new photo.
 * "Replace photo 2" therefore passes 1.
 */
const openCamera = (index: number) => navigate(navigationRoutes.CameraScreen, { isReviewFlow: true, index });

/**
 * `disabled` covers both the photos and the tile for adding, so the camera cannot be opened from
 * here while a review is being sent.
 */
function Photos({ disabled }: { disabled: boolean }) {
  const styles = ReviewModalStyle(usePalette());
  // The position in this list is what the camera screen receives, so the photos must be shown in
  // the stored order, without sorting or filtering.
  const photos = useAppSelector((state) => state.orderDetails.reviewImgUrls);
  return (
    <View style={styles.photos}>
      {photos.map((uri, index) => (
        <Touchable
          // biome-ignore lint/suspicious/noArrayIndexKey: photos keep their place, and one can be picked twice
          key={index}
          accessibilityLabel={`Replace photo ${index + 1}`}
          disabled={disabled}
          onPress={() => openCamera(index)}
        >
          <Image uri={uri} {...photoSize} resizeMode="cover" />
        </Touchable>
      ))}
      {photos.length < maxPhotos && (
        <Touchable
          accessibilityLabel="Add a photo"
          disabled={disabled}
          style={styles.cameraTile}
          onPress={() => openCamera(-1)}
        >
          <SvgIcon name={svgIconsName.CameraUploadSvg} width={s(30)} height={s(30)} />
        </Touchable>
      )}
    </View>
  );
}

/** Bottom sheet for rating a purchase, with up to four photos and a text. Render it at the root of a screen. */
export function ReviewModal(props: ReviewModalProps) {
  const palette = usePalette();
  const styles = ReviewModalStyle(palette);
  // Takes all the props, because the hook needs the product, the first rating and `closeModal` as
  // well as the open flag.
  const form = useReviewForm(props);
  // One flag locks the stars, photos and text together and shows the button as working, so the
  // review on screen stays the one being sent.
  const { isSending } = form;

  // The toast is a sibling of the sheet and follows `showThanks`, not `showModal`, so it can still
  // be seen after the sheet has closed. Inside the sheet, the failure text and the button sit
  // outside the ScrollView, which keeps them in view however far the content is scrolled.
  return (
    <>
      <AnimatedBottomSheet
        isOpen={props.showModal}
        backdropOnPress={form.dismiss}
        height={vs(500)}
        needKeyboardHeight={false}
        containerStyle={styles.sheet}
      >
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <Text variant="textMedium16" accessibilityRole="header" style={styles.centred}>
            {props.isEditing ? 'Edit Review' : stringConstants.ratePastPurchase}
          </Text>
          <View style={styles.stars}>
            <StarRating
              label="Your rating"
              value={form.stars}
              disabled={isSending}
              onChange={(stars) => form.change({ stars })}
            />
          </View>
          <ClubBand tapEvent={eventName.review_modal_tap_coins_info} />
          <Photos disabled={isSending} />
          <Text variant="textRegular12" style={styles.centred}>
            {stringConstants.uploadImage}
          </Text>
          <TextInput
            accessibilityLabel="Your review"
            placeholder={stringConstants.WriteInDetail}
            placeholderTextColor={palette.descriptionText}
            value={form.text}
            onChangeText={(text) => form.change({ text })}
            readOnly={isSending}
            multiline
            maxLength={2000}
            style={styles.field}
          />
        </ScrollView>
        {!!form.failure && (
          <Text variant="textRegular12" role="alert" style={styles.failure}>
            {form.failure}
          </Text>
        )}
        <MainButton
          title={stringConstants.submit}
          isWorking={isSending}
          titleVariant="button1"
          uppercase
          style={styles.submit}
          onPress={form.submit}
        />
      </AnimatedBottomSheet>
      <Toast
        message="Thank you for your review"
        isVisible={form.showThanks}
        onHide={form.hideThanks}
        showDarkBackground
        containerStyle={styles.toast}
      />
    </>
  );
}
