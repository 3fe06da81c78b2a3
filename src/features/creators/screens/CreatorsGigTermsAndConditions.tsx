import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { Text } from '#/ui';
import { CreatorsCollapsible } from '../components/CreatorsCollapsible';
import { HelpPage } from '../components/HelpPage';
import { HelpPageStyles } from '../components/HelpPageStyles';
import { fetchCreatorsGigTnCData } from '../helpApi';
import { useCreatorsCopy } from '../useCreatorsCopy';

function Bullets({ lines }: { lines: string[] }) {
  const styles = HelpPageStyles(usePalette());
  return (
    <View style={styles.bullets}>
      {lines.map((line) => (
        <View key={line} style={styles.bullet}>
          <Text variant="textRegular12" style={styles.description}>
            •
          </Text>
          <Text variant="textRegular12" style={[styles.description, styles.fill]}>
            {line}
          </Text>
        </View>
      ))}
    </View>
  );
}

export function CreatorsGigTermsAndConditions() {
  const copy = useCreatorsCopy();
  return (
    <HelpPage title={copy.creators_gig_home_terms_and_conditions_title} request={fetchCreatorsGigTnCData}>
      {({ points }) =>
        points.map(({ title, description }) => (
          <CreatorsCollapsible key={title} title={title}>
            <Bullets lines={description} />
          </CreatorsCollapsible>
        ))
      }
    </HelpPage>
  );
}
