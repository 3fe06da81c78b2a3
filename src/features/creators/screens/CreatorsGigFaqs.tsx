import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { ServerText, Text } from '#/ui';
import { CreatorsCollapsible } from '../components/CreatorsCollapsible';
import { HelpPage } from '../components/HelpPage';
import { HelpPageStyles } from '../components/HelpPageStyles';
import { fetchCreatorsGigFaqsData } from '../helpApi';
import { useCreatorsCopy } from '../useCreatorsCopy';

export function CreatorsGigFaqs() {
  const styles = HelpPageStyles(usePalette());
  const copy = useCreatorsCopy();
  return (
    <HelpPage title={copy.creators_gig_home_faqs_title} request={fetchCreatorsGigFaqsData}>
      {(groups) =>
        groups.map((group) => (
          <View key={group.title}>
            <Text variant="textBold14" accessibilityRole="header" style={styles.heading}>
              {group.title}
            </Text>
            {group.points.map(({ title, description }) => (
              <CreatorsCollapsible key={title} title={title} titleVariant="textRegular12" expanded={false}>
                <ServerText html={description} variant="textRegular12" style={styles.description} />
              </CreatorsCollapsible>
            ))}
          </View>
        ))
      }
    </HelpPage>
  );
}
