/*
 * Shows a gig's comments with a box for writing a new one. The draft holds the text, error and
 * sending state of the box, while the conversation holds the loaded entries and the state of their
 * loading. The two arrive as separate props, so typing and paging do not depend on each other
 * here. What follows the last entry depends on the loading status: a spinner, a retry, a button
 * for more, or a note that there is nothing yet.
 */
import { ActivityIndicator, TextInput, View } from 'react-native';
import { usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import { SectionFailed, Text, TextButton } from '#/ui';
import { CreatorsCollapsible } from '../components/CreatorsCollapsible';
import { fillPlaceholders, useCreatorsCopy } from '../useCreatorsCopy';
import { CommentItem } from './CommentItem';
import { GigCommentsStyles } from './GigCommentsStyles';
import { type CommentDraft, feedKeyOf, type GigConversation } from './useFetchGigComments';

type BoxProps = {
  draft: CommentDraft;
  /** False for the caption of an upload, which the page's main button posts. */
  displayPostButton?: boolean;
};

/**
 * Keeps no text of its own: each keystroke goes to the draft and comes back as the value. The
 * draft's error shows below the box even when the post button is hidden.
 */
export function GitPostComment({ draft, displayPostButton = true }: BoxProps) {
  const palette = usePalette();
  const styles = GigCommentsStyles(palette);
  const copy = useCreatorsCopy();
  // A caption box has no placeholder, so its accessibility label falls back to the upload
  // comment's copy.
  const placeholder = displayPostButton ? copy.creators_gig_add_new_comment_placeholder : undefined;
  // While a post is being sent the button's title is empty to make way for the loader; the
  // accessibility label keeps its name readable.
  return (
    <View>
      <View style={styles.box}>
        <TextInput
          multiline
          accessibilityLabel={placeholder ?? copy.creators_gig_upload_content_comment}
          placeholder={placeholder}
          placeholderTextColor={palette.descriptionText}
          value={draft.text}
          onChangeText={(text) => draft.change(text)}
          style={styles.input}
        />
        {displayPostButton && (
          <TextButton
            title={draft.isLoading ? '' : copy.creators_gig_post_button_text}
            accessibilityLabel={copy.creators_gig_post_button_text}
            variant="contained"
            uppercase
            titleVariant="textBold12"
            color={palette.primaryText}
            textColor={palette.primaryBackground}
            showLoader={draft.isLoading}
            onPress={() => draft.handleSubmit()}
            style={styles.post}
          />
        )}
      </View>
      {!!draft.error && (
        <Text variant="textMedium10" role="alert" style={styles.error}>
          {draft.error}
        </Text>
      )}
    </View>
  );
}

/**
 * Picks what stands below the entries. Entries already loaded stay visible in every status,
 * because GigComments draws them separately.
 */
function FeedEnd({ status, gigComments, fetchFeed }: GigConversation) {
  const palette = usePalette();
  const styles = GigCommentsStyles(palette);
  const copy = useCreatorsCopy();
  switch (status) {
    case 'loading':
      return (
        <ActivityIndicator accessibilityLabel="Loading" color={palette.primaryText} style={styles.centred} />
      );
    case 'failed':
      // Wrapped in a function so that fetchFeed gets no arguments from the caller. Retrying and
      // loading more make the same call.
      return <SectionFailed onRetry={() => fetchFeed()} />;
    case 'idle':
      return (
        <TextButton
          title={copy.creators_gig_load_more_button_text}
          variant="text"
          titleVariant="textMedium12"
          rightIconProps={{ svgIconProps: { name: svgIconsName.ChevronDownSvg, width: 16, height: 16 } }}
          onPress={() => fetchFeed()}
          style={styles.centred}
        />
      );
    // Any other status offers nothing further to load. The note appears only if the list is empty;
    // otherwise the result is false, which renders nothing.
    default:
      return (
        !gigComments.length && (
          <Text variant="textBold12" style={styles.centred}>
            {copy.creators_gig_no_comments_yet_text}
          </Text>
        )
      );
  }
}

export function GigComments({ conversation, draft }: { conversation: GigConversation; draft: CommentDraft }) {
  const styles = GigCommentsStyles(usePalette());
  const copy = useCreatorsCopy();
  const { gigComments, totalComments } = conversation;
  // Counts what is loaded so far, not the whole conversation: with 20 of 57 entries loaded, the
  // copy is filled with 20 and 57. At zero the line is left out.
  const currentComments = gigComments.length;
  return (
    <CreatorsCollapsible title={copy.creators_gig_comments_text}>
      <GitPostComment draft={draft} />
      {gigComments.map((comment) => (
        <CommentItem key={feedKeyOf(comment)} comment={comment} />
      ))}
      <FeedEnd {...conversation} />
      {currentComments > 0 && (
        <Text variant="textLight10" style={styles.count}>
          {fillPlaceholders(copy.creators_gig_total_comments_text, { currentComments, totalComments })}
        </Text>
      )}
    </CreatorsCollapsible>
  );
}
