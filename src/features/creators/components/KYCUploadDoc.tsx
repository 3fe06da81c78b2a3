/*
 * Renders a front and a back image slot for each of two identity cards. The parent owns the files:
 * a tap on an empty slot or on a preview's remove button only reports the slot's key, and the
 * change shows once new `mediaData` comes down.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import type { KycSlot } from '#/features/creatorOnboarding/types';
import { SvgIcon, Text, Touchable } from '#/ui';
import type { KycFiles } from '../kycApi';
import { creatorKYCStyles, dimension } from './CreatorKYCStyles';
import { RenderUploadPreview } from './RenderUploadPreview';

type Props = {
  /**
   * Looked up by slot. A slot with no entry shows the add box, one with a file shows its preview.
   */
  mediaData: KycFiles;
  /**
   * Receives only the slot; choosing a file and storing it is the parent's work.
   */
  handleMediaUpload: (slot: KycSlot) => void;
  removeMedia: (slot: KycSlot) => void;
};

/**
 * `card` is the name shown to people, while `slot` is the key that the files and both callbacks
 * use.
 */
type ItemProps = Props & { slot: KycSlot; card: string; typeText: 'Front' | 'Back' };

/**
 * Switches between preview and add box from `mediaData[slot]` alone, so it needs no state to reset
 * after a removal.
 */
function KYCUploadDocItem({ slot, card, typeText, mediaData, handleMediaUpload, removeMedia }: ItemProps) {
  const styles = creatorKYCStyles(usePalette());
  // Joins card and side, as in "Aadhaar Card front", so screen readers can tell the otherwise
  // identical boxes and remove buttons apart.
  const label = `${card} ${typeText.toLowerCase()}`;
  return (
    <View style={styles.side}>
      {mediaData[slot] ? (
        <RenderUploadPreview
          type="image"
          label={label}
          mediaData={mediaData[slot]}
          dimension={dimension}
          removeMedia={() => removeMedia(slot)}
        />
      ) : (
        <Touchable
          accessibilityLabel={`Add ${label}`}
          onPress={() => handleMediaUpload(slot)}
          style={styles.emptyBox}
        >
          <SvgIcon name="AddImageSvg" width={s(20)} height={vs(20)} />
        </Touchable>
      )}
      <Text variant="textLight12">{typeText}</Text>
    </View>
  );
}

/**
 * The second item is the stem of the slot keys: 'pan_card' becomes 'pan_card_front' and
 * 'pan_card_back'. `as const` keeps the stems as literal types, so the joined keys can be checked
 * against `KycSlot`; as plain strings they would not compile.
 */
const cards = [
  ['Aadhaar Card', 'aadhaar_card'],
  ['Pan Card', 'pan_card'],
] as const;

/**
 * Passes its own props on to each item and adds the card, slot and side. Another entry in `cards`
 * yields two more slots, provided `KycSlot` knows both keys.
 */
export function KYCUploadDoc(props: Props) {
  const styles = creatorKYCStyles(usePalette());
  return (
    <View style={styles.documents}>
      <Text variant="textBold14" accessibilityRole="header">
        Verify you Pan/Aadhar Card
      </Text>
      <Text variant="textLight12">Upload the front and back images to complete the verification.</Text>
      {cards.map(([card, key]) => (
        <View key={key} style={styles.card}>
          <Text isTight variant="textSemiBold12" style={styles.cardName}>
            {card}
          </Text>
          <KYCUploadDocItem {...props} card={card} slot={`${key}_front`} typeText="Front" />
          <KYCUploadDocItem {...props} card={card} slot={`${key}_back`} typeText="Back" />
        </View>
      ))}
    </View>
  );
}
