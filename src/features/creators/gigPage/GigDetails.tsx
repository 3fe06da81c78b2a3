/*
 * Renders the brief of a gig: collapsible description and deliverables, the reference videos, and
 * the separate "how it works" card. Each block is left out when it has nothing to show. No video
 * is played full screen here: a tap on a thumbnail passes its URL up through `setShowVideo`, and
 * the page opens the player. `GigDetails` also hands its props on to the reference section, which
 * wraps that callback to log the tap.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { ServerText, SvgIcon, Text, Touchable, Video } from '#/ui';
import { useInFront } from '#/ui/hooks/useInFront';
import { CreatorsCollapsible } from '../components/CreatorsCollapsible';
import { isShareAndEarn } from '../gigStatus';
import type { Gig } from '../types';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { GigDescriptionStyles } from './GigDescriptionStyles';
import { thumbnailSize } from './GigMedia';
import { logOpening } from './logOpening';

type ShowsVideo = { setShowVideo: (url: string) => void };

type VideoRowProps = ShowsVideo & { referenceContent: string[]; size?: typeof thumbnailSize };

/** Thumbnails that open their video in the page's player. */
export function GigShareReferenceVideo({
  referenceContent,
  setShowVideo,
  size = { width: s(84), height: vs(95) },
}: VideoRowProps) {
  const palette = usePalette();
  const styles = GigDescriptionStyles(palette);
  // Read once for the whole row, because a hook may not be called inside the `map` callback below.
  const isInFront = useInFront();
  // The `Set` drops repeated URLs, which keeps the keys unique. For example, ['a', 'b', 'a'] gives
  // two thumbnails, labelled "Play video 1" and "Play video 2".
  return (
    <View style={styles.mediaRow}>
      {[...new Set(referenceContent)].map((url, index) => (
        <Touchable
          key={url}
          accessibilityLabel={`Play video ${index + 1}`}
          onPress={() => setShowVideo(url)}
          style={styles.thumbnail}
        >
          <Video uri={url} {...size} isInViewport={isInFront} muted showLoader={false} />
          <View style={styles.veil}>
            <SvgIcon name={svgIconsName.CirclePlaySvg} primaryColor={palette.white} />
          </View>
        </Touchable>
      ))}
    </View>
  );
}

type HowItWorksProps = ShowsVideo & {
  urls: string[];
  description: string;
  containerStyle?: StyleProp<ViewStyle>;
};

export function GigHowItWorks({ urls, description, setShowVideo, containerStyle }: HowItWorksProps) {
  const styles = GigDescriptionStyles(usePalette());
  const copy = useCreatorsCopy();
  // Without videos the whole card goes, even if there is a description. The check stands after the
  // hooks so that they run in the same order on every render.
  if (!urls.length) return null;
  return (
    <View style={[styles.card, containerStyle]}>
      <Text variant="textBold12" accessibilityRole="header">
        {copy.creators_gig_how_it_works_title}
      </Text>
      <ServerText html={description} variant="textLight12" />
      <GigShareReferenceVideo referenceContent={urls} setShowVideo={setShowVideo} />
    </View>
  );
}

type HtmlSectionProps = {
  title: string;
  html: string;
  isOpen: boolean;
  /**
   * Taken from the parameter of `logOpening`, so an event that it does not accept fails to
   * compile.
   */
  event: Parameters<typeof logOpening>[0];
};

/**
 * `!!` turns an empty string into false, which React draws as nothing. Returning the string itself
 * would put bare text outside a `Text`, which React Native does not allow.
 */
const HtmlSection = ({ title, html, isOpen, event }: HtmlSectionProps) =>
  !!html && (
    <CreatorsCollapsible title={title} expanded={isOpen} callback={logOpening(event)}>
      <ServerText html={html} variant="textRegular12" />
    </CreatorsCollapsible>
  );

type GigDetailsProps = ShowsVideo & { gigItem: Gig; isOpen: boolean };

function GigReferenceVideo({ gigItem, isOpen, setShowVideo }: GigDetailsProps) {
  const styles = GigDescriptionStyles(usePalette());
  const copy = useCreatorsCopy();
  // Takes the place of `setShowVideo` for this section only, so that the event is logged for
  // reference videos and not for those of the "how it works" card, which share the same
  // thumbnails.
  function play(url: string) {
    setShowVideo(url);
    addFirebaseEvent(eventName.gig_detail_play_reference_videos);
  }
  // An empty `referenceDescription` falls back to the general text, since `||` treats an empty
  // string as missing.
  return (
    <CreatorsCollapsible
      title={copy.creators_gig_reference_video_title}
      expanded={isOpen}
      callback={logOpening(eventName.gig_detail_tap_reference_videos)}
    >
      <View style={styles.stack}>
        <ServerText
          html={gigItem.referenceDescription || copy.creators_gig_reference_video_description}
          variant="textRegular12"
        />
        <GigShareReferenceVideo
          referenceContent={gigItem.referenceContent}
          setShowVideo={play}
          size={thumbnailSize}
        />
      </View>
    </CreatorsCollapsible>
  );
}

/** The brief. A share-and-earn gig shows its videos in its first step instead. */
export function GigDetails(props: GigDetailsProps) {
  // `props` is kept whole because the reference section takes the same set of props and gets them
  // by spread.
  const { gigItem, isOpen } = props;
  const copy = useCreatorsCopy();
  return (
    <>
      <HtmlSection
        title={copy.creators_gig_description_widget_title}
        html={gigItem.description}
        isOpen={isOpen}
        event={eventName.gig_detail_tap_description}
      />
      <HtmlSection
        title={copy.creators_gig_deliverables_widget_title}
        html={gigItem.dosAndDonts.deliverables}
        isOpen={isOpen}
        event={eventName.gig_detail_tap_deliverable}
      />
      {gigItem.referenceContent.length > 0 && !isShareAndEarn(gigItem) && <GigReferenceVideo {...props} />}
    </>
  );
}
