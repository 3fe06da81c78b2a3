/*
 * Shows the stored FAQs as a collapsible list in which a row opens to its text. An empty list
 * counts as missing, whether nothing was fetched yet or the answer held no entries, and TextPage
 * then has the action with which to request them.
 */
import { useAppSelector, usePalette } from '#/core/store';
import { fetchQueltoXFAQs } from '#/features/account/profileSlice';
import { CollapsibleGroup, Text } from '#/ui';
import { TextPage } from '../components/TextPage';
import { TextPageStyles } from '../components/TextPageStyles';

export function XFAQs() {
  const styles = TextPageStyles(usePalette());
  const faqs = useAppSelector((state) => state.profileLanding.queltoXFAQsData);
  return (
    <TextPage subject="the FAQs" isMissing={!faqs.length} request={fetchQueltoXFAQs}>
      <CollapsibleGroup
        data={faqs}
        titleKey="title"
        titleVariant="textMedium14"
        expandedTitleVariant="textMedium14"
        isUpperCase={false}
        isAnimatedTitle={false}
        bounces
      >
        {({ content }) => (
          <Text variant="textLight14" style={styles.text}>
            {content}
          </Text>
        )}
      </CollapsibleGroup>
    </TextPage>
  );
}
