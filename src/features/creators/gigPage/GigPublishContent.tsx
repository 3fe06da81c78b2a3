/*
 * Collects the links of the published posts, one for Instagram and one for YouTube. The parent
 * owns both values and gets a new object on each change, with the other link carried over. Only
 * the Instagram error is kept here, since it follows from what was typed last.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { Text, TextInput, type TextInputProps } from '#/ui';
import { validateLink } from '../gigRules';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { GigDescriptionStyles } from './GigDescriptionStyles';
import { GigUploadContentStyles } from './GigUploadContentStyles';
import type { PublishContentLink } from './publishedLinks';

/** An input for the URL of a post. */
export function GigLinkInput(props: TextInputProps) {
  const palette = usePalette();
  const styles = GigUploadContentStyles(palette);
  // The spread comes last, so a caller can override any default above it. An empty `errorMessage`
  // counts as no error.
  return (
    <TextInput
      accessibilityLabel={props.placeholder}
      inputMode="url"
      placeholderTextColor={palette.descriptionText}
      error={!!props.errorMessage}
      mainContainerStyle={styles.field}
      containerStyle={styles.frame}
      {...props}
    />
  );
}

type Props = {
  publishContentLink: PublishContentLink;
  setPublishContentLink: (links: PublishContentLink) => void;
};

export function GigPublishContent({ publishContentLink, setPublishContentLink }: Props) {
  const copy = useCreatorsCopy();
  // Starts empty, so a field that has not been edited shows no error, even when it opens with a
  // saved value.
  const [instagramError, setInstagramError] = useState('');
  // The text is stored as typed and trimmed only for the check. For "abc " the parent gets "abc "
  // while `validateLink` sees "abc", so a space typed at either end neither vanishes under the
  // cursor nor reaches the check.
  function changeInstagram(instagram: string) {
    setPublishContentLink({ ...publishContentLink, instagram });
    setInstagramError(validateLink('instagram', instagram.trim(), copy));
  }
  return (
    <View style={GigDescriptionStyles(usePalette()).card}>
      <Text variant="textBold12" accessibilityRole="header">
        {copy.creators_gig_publish_content_text}
      </Text>
      <Text variant="textRegular12">{copy.creators_gig_publish_content_description}</Text>
      <GigLinkInput
        placeholder={copy.creators_gig_publish_content_instagram_placeholder}
        value={publishContentLink.instagram}
        onChangeValue={changeInstagram}
        errorMessage={instagramError}
      />
      <Text variant="textRegular12">{copy.creators_gig_publish_content_youtube_link_text}</Text>
      <GigLinkInput
        placeholder={copy.creators_gig_publish_content_youtube_placeholder}
        value={publishContentLink.youtube}
        onChangeValue={(youtube) => setPublishContentLink({ ...publishContentLink, youtube })}
      />
    </View>
  );
}
