/*
 * Lets a creator pick one image and one video, preview or remove them, and add a caption. A tap on
 * a tile runs `handleMediaUpload`, which logs the tap, asks for permission and offers the gallery
 * or the files; the choice runs `pick`, which hands the file to the parent through `setMediaData`.
 * The parent holds the files, and the layout follows from them: large tiles while nothing is
 * picked, small ones with previews afterwards.
 */
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { ensureMediaPermission } from '#/core/permissions';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import type { MediaKind } from '#/platform/pickers';
import { showAlert } from '#/platform/showAlert';
import { SvgIcon, Text, Touchable } from '#/ui';
import { RenderUploadPreview } from '../components/RenderUploadPreview';
import { GigUploadContentPoints } from '../gigRules';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { GitPostComment } from './GigComments';
import { GigDescriptionStyles } from './GigDescriptionStyles';
import { GigUploadContentStyles } from './GigUploadContentStyles';
import { openFilePicker, openGallery } from './pickMedia';
import type { CommentDraft } from './useFetchGigComments';
import type { MediaData } from './useGigSubmit';

/**
 * Sets the order of both the tiles and the previews, image first.
 */
const kinds = ['image', 'video'] as const;

/**
 * `word` is part of the copy keys and of the spoken labels. For 'image' it is 'photo', so the
 * title is read from `creators_gig_upload_content_photo_title`. Changing a word here means
 * changing those keys as well.
 */
const tiles = {
  image: { word: 'photo', icon: svgIconsName.UploadPhotoSvg },
  video: { word: 'video', icon: svgIconsName.UploadVideoSvg },
} as const;

type TileProps = { type: MediaKind; onPress: () => void };

function LargeTile({ type, onPress }: TileProps) {
  const styles = GigUploadContentStyles(usePalette());
  const copy = useCreatorsCopy();
  const { word, icon } = tiles[type];
  return (
    <Touchable onPress={onPress} style={styles.largeTile}>
      <SvgIcon name={icon} width={s(32)} height={s(32)} />
      <Text variant="textSemiBold12" style={styles.tileTitle}>
        {copy[`creators_gig_upload_content_${word}_title`]}
      </Text>
      <Text variant="textLight10" style={styles.centred}>
        {copy[`creators_gig_upload_content_${word}_description`]}
      </Text>
    </Touchable>
  );
}

/**
 * The compact tile has no visible text, so its label is what tells a screen reader which kind it
 * adds.
 */
function RenderIcons({ type, onPress }: TileProps) {
  const palette = usePalette();
  const styles = GigUploadContentStyles(palette);
  const { word, icon } = tiles[type];
  return (
    <Touchable accessibilityLabel={`Add ${word}`} onPress={onPress} style={styles.smallTile}>
      <SvgIcon name={icon} width={s(24)} height={s(24)} />
      <View style={styles.plus}>
        <SvgIcon
          name={svgIconsName.PlusSvg}
          primaryColor={palette.white}
          width={14}
          height={14}
          strokeWidth={2}
        />
      </View>
    </Touchable>
  );
}

export type MediaProps = {
  /**
   * Holds at most one file of each kind; a missing kind is undefined.
   */
  mediaData: MediaData;
  setMediaData: (media: MediaData) => void;
  /** Called with true while a picker is open. */
  setIsContentUploading: (isPicking: boolean) => void;
};

type Props = MediaProps & {
  /** Shows a caption box once something is picked. */
  caption?: CommentDraft;
  /**
   * Replaces the standard heading. Only a missing title falls back to it; an empty string would be
   * shown as it is.
   */
  title?: string;
  needPoints?: boolean;
};

/** Picks one image and one video; the page's main button uploads them. */
export function GigUploadContent({
  mediaData,
  setMediaData,
  setIsContentUploading,
  caption,
  title,
  needPoints = true,
}: Props) {
  const palette = usePalette();
  const styles = GigUploadContentStyles(palette);
  const copy = useCreatorsCopy();
  const hasMedia = !!(mediaData.image || mediaData.video);
  // One pick shrinks both tiles: after an image is chosen, the video tile turns small too, which
  // leaves room in the row for the preview.
  const Tile = hasMedia ? RenderIcons : LargeTile;

  // The flag is raised before the picker opens and lowered after the file is stored, so the parent
  // never sees the picking as finished while the new file is still to come.
  async function pick(kind: MediaKind, openPicker: typeof openGallery) {
    setIsContentUploading(true);
    const file = await openPicker(kind);
    // Replaces the file of this kind and keeps the other. With { image: A }, picking a video V
    // gives { image: A, video: V }. If no file comes back, the earlier choice stays.
    if (file) setMediaData({ ...mediaData, [kind]: file });
    setIsContentUploading(false);
  }

  // This ends once the alert has been requested, without waiting for an answer. The picking itself
  // starts later, from the handler of the button that is pressed.
  const [handleMediaUpload] = useSingleFlight(async (kind: MediaKind) => {
    addFirebaseEvent(eventName[`gig_detail_tap_upload_${kind}`]);
    // Without permission no choice is offered, but the tap has already been logged.
    if (!(await ensureMediaPermission(kind))) return;
    showAlert(
      copy.creators_gig_upload_content_choose_upload_method,
      copy.creators_gig_upload_content_how_would_you_like_to_upload_content,
      [
        { text: copy.creators_gig_upload_content_from_gallery, onPress: () => pick(kind, openGallery) },
        { text: copy.creators_gig_upload_content_from_files, onPress: () => pick(kind, openFilePicker) },
        { text: copy.creators_gig_upload_content_cancel, style: 'cancel' },
      ],
    );
  });

  // Removing a file sets its kind to undefined, and once both are gone the large tiles return and
  // the caption box goes. The caption has no post button of its own, because the page's main
  // button submits it along with the files.
  return (
    <View style={GigDescriptionStyles(palette).card}>
      <Text variant="textBold12" accessibilityRole="header">
        {title ?? copy.creators_gig_upload_content_title}
      </Text>
      <View style={styles.row}>
        {kinds.map((kind) => (
          <Tile key={kind} type={kind} onPress={() => handleMediaUpload(kind)} />
        ))}
        {kinds.map((kind) => (
          <RenderUploadPreview
            key={kind}
            type={kind}
            label={tiles[kind].word}
            mediaData={mediaData[kind]}
            removeMedia={() => setMediaData({ ...mediaData, [kind]: undefined })}
          />
        ))}
      </View>
      {hasMedia && caption && (
        <>
          <Text variant="textRegular12">{copy.creators_gig_upload_content_comment}</Text>
          <GitPostComment draft={caption} displayPostButton={false} />
        </>
      )}
      {needPoints && (
        <View>
          {GigUploadContentPoints(copy).map(({ id, point }) => (
            <Text key={id} variant="textRegular10">{`•  ${point}`}</Text>
          ))}
        </View>
      )}
    </View>
  );
}
