import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { getCreatorRegistrationStatus } from '#/features/creatorOnboarding/creatorRegistrationApi';
import { HelpPage } from '../components/HelpPage';
import { HelpPageStyles } from '../components/HelpPageStyles';
import { RenderContractAgreement } from '../components/RenderContractAgreement';
import { fetchCreatorAgreement } from '../helpApi';

export function CreatorAgreement() {
  const styles = HelpPageStyles(usePalette());
  const creatorId = useAppSelector((state) => state.creatorRegistration.creatorId);

  // The store has no id when the tabs' status check failed.
  async function request(jwtToken: string) {
    const id = creatorId || (await getCreatorRegistrationStatus(jwtToken))?.id;
    return fetchCreatorAgreement(id ?? '', jwtToken);
  }

  return (
    <HelpPage title="Agreement" request={request} failure="We could not load your agreement.">
      {(html) => (
        <View style={styles.paper}>
          <RenderContractAgreement html={html} />
        </View>
      )}
    </HelpPage>
  );
}
