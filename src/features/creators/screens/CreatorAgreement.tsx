import { View } from 'react-native';
import { useAppStore, usePalette } from '#/core/store';
import { HelpPage } from '../components/HelpPage';
import { HelpPageStyles } from '../components/HelpPageStyles';
import { RenderContractAgreement } from '../components/RenderContractAgreement';
import { fetchCreatorAgreement } from '../helpApi';
import { resolveCreatorId } from '../resolveCreatorId';

export function CreatorAgreement() {
  const styles = HelpPageStyles(usePalette());
  const { getState } = useAppStore();
  const request = async (jwtToken: string) =>
    fetchCreatorAgreement(await resolveCreatorId(getState()), jwtToken);

  return (
    <HelpPage title="Agreement" request={request}>
      {(html) => (
        <View style={styles.paper}>
          <RenderContractAgreement html={html} />
        </View>
      )}
    </HelpPage>
  );
}
