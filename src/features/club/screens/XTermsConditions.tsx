/*
 * Shows the stored terms as one scrolling page, with a heading for each section and its points as
 * paragraphs below. TextPage gets the request action and treats an empty section list as missing.
 */
import { ScrollView, View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { fetchQueltoXTermsConditions } from '#/features/account/profileSlice';
import { Text } from '#/ui';
import { useTitle } from '#/ui/hooks/useTitle';
import { TextPage } from '../components/TextPage';
import { TextPageStyles } from '../components/TextPageStyles';

/**
 * Section titles and point texts serve as React keys, so titles must differ within the page and
 * points within their section.
 */
export function XTermsConditions() {
  const styles = TextPageStyles(usePalette());
  const terms = useAppSelector((state) => state.profileLanding.queltoXTermsConditionsData);
  // The title is part of the fetched data, so it can change once the terms arrive.
  useTitle(terms.title);
  return (
    <TextPage subject="the terms" isMissing={!terms.sections.length} request={fetchQueltoXTermsConditions}>
      <ScrollView contentContainerStyle={styles.sections}>
        {terms.sections.map(({ title, points }) => (
          <View key={title} style={styles.section}>
            <Text variant="textBold16" accessibilityRole="header">
              {title}
            </Text>
            {points.map((point) => (
              <Text key={point} variant="textLight14" style={styles.text}>
                {point}
              </Text>
            ))}
          </View>
        ))}
      </ScrollView>
    </TextPage>
  );
}
