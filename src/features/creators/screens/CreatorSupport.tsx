import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { navigate } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { creatorsWhatsAppUrl } from '#/net/settings';
import { openAddress } from '#/platform/openAddress';
import { ActionCard, Text, Toast } from '#/ui';
import { CreatorsHeader } from '../components/CreatorsHeader';
import { HelpPageStyles } from '../components/HelpPageStyles';
import { useCreatorsCopy } from '../useCreatorsCopy';

export function CreatorSupport() {
  const styles = HelpPageStyles(usePalette());
  const copy = useCreatorsCopy();
  const [toast, setToast] = useState('');

  async function openCommunity() {
    if (!(await openAddress(creatorsWhatsAppUrl)))
      setToast('We could not open WhatsApp. Please write us a mail.');
  }

  return (
    <CreatorsHeader title={copy.creators_support_page_title}>
      <ScrollView contentContainerStyle={styles.page}>
        <Text variant="textBold14" accessibilityRole="header" style={styles.heading}>
          {copy.creators_support_browse_all_topics_title}
        </Text>
        <View style={styles.pair}>
          <ActionCard
            title={copy.creators_gig_home_faqs_title}
            description={copy.creators_gig_home_faqs_description}
            onPress={() => navigate(navigationRoutes.CreatorsGigFaqs)}
            containerStyle={styles.fill}
          />
          <ActionCard
            title={copy.creators_support_agreement_title}
            description={copy.creators_support_agreement_description}
            onPress={() => navigate(navigationRoutes.CreatorAgreement)}
            containerStyle={styles.fill}
          />
        </View>
        <ActionCard
          title={copy.creators_support_terms_and_conditions_title}
          description={copy.creators_support_terms_and_conditions_description}
          onPress={() => navigate(navigationRoutes.CreatorsGigTermsAndConditions)}
          containerStyle={styles.card}
        />
        <Text variant="textBold14" accessibilityRole="header" style={styles.heading}>
          {copy.creators_support_need_more_help_title}
        </Text>
        <ActionCard
          iconName={svgIconsName.EmailSvg}
          title={copy.creators_support_email_title}
          description={copy.creators_support_email_description}
          copyDescription
          copyCallback={() => setToast('Email copied successfully')}
          containerStyle={styles.card}
        />
        <ActionCard
          iconName={svgIconsName.WhatsAppSvg}
          title={copy.creators_support_whatsapp_title}
          description={copy.creators_support_whatsapp_description}
          onPress={openCommunity}
          containerStyle={styles.card}
        />
      </ScrollView>
      <Toast
        message={toast}
        isVisible={!!toast}
        duration={3000}
        onHide={() => setToast('')}
        containerStyle={styles.toast}
      />
    </CreatorsHeader>
  );
}
