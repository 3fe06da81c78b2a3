/*
 * Shows the upload block for the next piece of content and, below it, a card of past uploads that
 * grows in steps. All of `contentLinks` is already in memory, so "View More" fetches nothing: it
 * raises `count`, which widens the slice that is drawn. `isLoading` only swaps the button for a
 * loading line until the timeout clears it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useTimeout } from '#/core/hooks/useTimeout';
import { usePalette } from '#/core/store';
import { formatDateShort } from '#/core/utils/dates';
import { Text, TextButton } from '#/ui';
import type { ContentLink } from '../types';
import { GigDescriptionStyles } from './GigDescriptionStyles';
import { GigMedia } from './GigMedia';
import { GigUploadContent, type MediaProps } from './GigUploadContent';
import { GigUploadContentStyles } from './GigUploadContentStyles';

const pageSize = 2;
const loadingTime = 500;

/** For a gig that takes any number of uploads: the next upload, then the past ones. */
export function GigContentList({ contentLinks, ...media }: MediaProps & { contentLinks: ContentLink[] }) {
  const palette = usePalette();
  const styles = GigUploadContentStyles(palette);
  const { card, mediaRow } = GigDescriptionStyles(palette);
  // How many past uploads are drawn. With 5 of them it goes 2, 4, 6: the slice stops at the end of
  // the array, and the button goes once `count` reaches the length.
  const [count, setCount] = useState(pageSize);
  const [isLoading, setLoading] = useState(false);

  useTimeout(() => setLoading(false), loadingTime, isLoading);

  function showMore() {
    setCount(count + pageSize);
    setLoading(true);
  }

  // The props after the spread win. The caller spreads its whole upload object, caption included,
  // so `caption={undefined}` is what keeps the caption box out of this block.
  return (
    <>
      <GigUploadContent {...media} title="Upload New Content" caption={undefined} needPoints={false} />
      <View style={card}>
        <Text variant="textBold12" accessibilityRole="header">
          Past Uploaded Contents
        </Text>
        {contentLinks.slice(0, count).map(({ uploadDate, content }) => (
          <View key={`${uploadDate} ${content[0]?.url}`} style={styles.pastUpload}>
            <View style={styles.spread}>
              <Text variant="textRegular12">
                {uploadDate ? `Uploaded on ${formatDateShort(uploadDate)}` : ''}
              </Text>
              <Text variant="textBold11" uppercase>
                {content[0]?.status}
              </Text>
            </View>
            <View style={mediaRow}>
              {content.map((item) => (
                <GigMedia key={item.url} {...item} />
              ))}
            </View>
          </View>
        ))}
        {isLoading && (
          <Text variant="textLight12" style={styles.more}>
            Loading more...
          </Text>
        )}
        {!isLoading && count < contentLinks.length && (
          <TextButton
            title="View More"
            variant="underline"
            titleVariant="textMedium12"
            textColor={palette.primaryText}
            onPress={showMore}
            style={styles.more}
          />
        )}
      </View>
    </>
  );
}
