import { Fragment } from 'react';
import { ScrollView } from 'react-native';
import { usePalette } from '#/core/store';
import { cyberCrimeUrl, webOrigin } from '#/net/settings';
import { openAddress } from '#/platform/openAddress';
import { Text } from '#/ui';
import { privacyText } from '../privacyText';
import { AccountPageStyles } from './AccountPageStyles';

export function PrivacyPolicy() {
  const styles = AccountPageStyles(usePalette());
  const { scope, policy, fraud, consent, sections } = privacyText;

  const heading = (title: string) => (
    <Text variant="textBold14" accessibilityRole="header" style={styles.heading}>
      {title}
    </Text>
  );
  const link = (url: string) => (
    <Text variant="textLight12" accessibilityRole="link" onPress={() => openAddress(url)} style={styles.link}>
      {url}
    </Text>
  );

  return (
    <ScrollView style={styles.container} contentContainerStyle={styles.content}>
      <Text variant="textLight12">{scope}</Text>
      {heading('PRIVACY POLICY')}
      <Text variant="textLight12">{policy}</Text>
      {heading('Fraud & Scam Awareness')}
      <Text variant="textLight12">
        {fraud.before}
        {link(cyberCrimeUrl)}
        {fraud.between}
        {link(`${webOrigin}/chatbot`)}
        {fraud.after}
      </Text>
      {heading("USER'S CONSENT")}
      <Text variant="textLight12">{consent}</Text>
      {sections.map(([title, text]) => (
        <Fragment key={title}>
          <Text variant="textSemiBold12" accessibilityRole="header" style={styles.sectionTitle}>
            {title}
          </Text>
          <Text variant="textLight12">{text}</Text>
        </Fragment>
      ))}
    </ScrollView>
  );
}
