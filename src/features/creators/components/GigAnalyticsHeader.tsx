import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import { ActionCard, Text } from '#/ui';
import type { CreatorAnalyticsMetrics } from '../types';
import { GigAnalyticsHeaderStyles } from './GigAnalyticsStyles';

export function GigAnalyticsTitle({ title }: { title: string }) {
  const styles = GigAnalyticsHeaderStyles(usePalette());
  return (
    <Text variant="textBold14" accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
  );
}

export function GigAnalyticsHeader({ data }: { data: CreatorAnalyticsMetrics }) {
  const styles = GigAnalyticsHeaderStyles(usePalette());
  const cards = [
    [`₹ ${data.totalEarnings}`, 'Total earnings', svgIconsName.TotalEarningsSvg],
    [`₹ ${data.redeemedEarnings}`, 'Redeemed so far', svgIconsName.RedeemableEarningsSvg],
    [`${data.inProgressGigs}`, 'Gigs In Progress', svgIconsName.InProgressSvg],
    [`${data.completedGigs}`, 'Gigs Completed', svgIconsName.CompletedSvg],
  ] as const;
  return (
    <>
      <GigAnalyticsTitle title="Top metrics" />
      <View style={styles.summary}>
        {cards.map(([title, description, iconName]) => (
          <ActionCard
            key={description}
            title={title}
            description={description}
            iconName={iconName}
            iconSize={20}
            containerStyle={styles.item}
          />
        ))}
      </View>
    </>
  );
}
