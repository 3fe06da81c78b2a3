import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { openAddress } from '#/platform/openAddress';
import { Text, TextButton } from '#/ui';
import { GigAnalyticsHeaderStyles } from './GigAnalyticsStyles';
import { GigLinkButton } from './GigLinkButton';

type GigAnalyticsRedeemProps = {
  amount: number;
  handleRedeem: () => void;
  /** Takes the place of the button. */
  payoutLink: string;
};

export function GigAnalyticsRedeem({ amount, handleRedeem, payoutLink }: GigAnalyticsRedeemProps) {
  const palette = usePalette();
  const styles = GigAnalyticsHeaderStyles(palette);
  return (
    <View style={styles.raised}>
      <View style={styles.strip}>
        <View style={styles.amount}>
          <Text variant="textBold12">₹ {amount}</Text>
          <Text variant="textLight12">Redeemable Earnings</Text>
          {payoutLink ? (
            <GigLinkButton
              accessibilityRole="link"
              title={payoutLink}
              numberOfLines={1}
              onPress={() => openAddress(payoutLink)}
              style={styles.link}
            />
          ) : (
            <Text variant="textLight12">Less TDS if you earn over ₹30,000 a year</Text>
          )}
        </View>
        {!payoutLink && (
          <TextButton
            variant="contained"
            title="Redeem"
            titleVariant="textBold12"
            color={palette.brandPurple}
            textColor={palette.white}
            onPress={handleRedeem}
            style={styles.pill}
          />
        )}
      </View>
    </View>
  );
}
