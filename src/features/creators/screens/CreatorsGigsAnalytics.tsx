import { ActivityIndicator, ScrollView, View } from 'react-native';
import { eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { ErrorScreen, errorScreenTypes, LoadFailed, SvgIcon, Text } from '#/ui';
import { CreatorsHeader } from '../components/CreatorsHeader';
import { GigAnalyticsCard } from '../components/GigAnalyticsCard';
import { GigAnalyticsHeader, GigAnalyticsTitle } from '../components/GigAnalyticsHeader';
import { GigAnalyticsRedeem } from '../components/GigAnalyticsRedeem';
import { useGigAnalytics } from '../useGigAnalytics';
import { useRedeem } from '../useRedeem';
import { useViewEvent } from '../useViewEvent';
import { CreatorsGigsAnalyticsStyles } from './CreatorsGigsAnalyticsStyles';

function NoAnalytics({ isLoading }: { isLoading: boolean }) {
  const palette = usePalette();
  const styles = CreatorsGigsAnalyticsStyles(palette);
  if (isLoading) return <ActivityIndicator color={palette.primaryText} style={styles.empty} />;
  return (
    <View style={styles.empty}>
      <SvgIcon name={svgIconsName.NoActiveGigsSvg} width={vs(217)} height={vs(217)} />
      <Text variant="textSuper24" uppercase style={styles.centred}>
        No Analytics Available
      </Text>
    </View>
  );
}

export function CreatorsGigsAnalytics() {
  const styles = CreatorsGigsAnalyticsStyles(usePalette());
  const { analyticsList, creatorAnalyticsMetrics: metrics, isLoading, hasFailed, reload } = useGigAnalytics();
  const redeem = useRedeem(metrics?.totalEarnings);
  useViewEvent(eventName.cp_view_analytics);

  if (!analyticsList.length)
    return (
      <CreatorsHeader title="Performance">
        {hasFailed ? (
          <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={reload} />
        ) : (
          <NoAnalytics isLoading={isLoading} />
        )}
      </CreatorsHeader>
    );

  return (
    <CreatorsHeader title="Performance">
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        {hasFailed && <LoadFailed message="We could not load your earnings." onRetry={reload} />}
        {metrics && <GigAnalyticsHeader data={metrics} />}
        <GigAnalyticsTitle title="Past Completed Gigs" />
        {analyticsList.map((item) => (
          <GigAnalyticsCard
            key={item.id}
            title={item.gigDetails.name}
            totalClicks={item.metrics.clicks}
            totalEarnings={item.earnings}
            isCompleted={!!item.payoutReference}
            onPress={
              item.payoutReference ? () => navigate(navigationRoutes.GigsAnalyticsDetails, item) : undefined
            }
          />
        ))}
      </ScrollView>
      {metrics && metrics.redeemableEarnings > 0 && (
        <GigAnalyticsRedeem amount={metrics.redeemableEarnings} {...redeem} />
      )}
    </CreatorsHeader>
  );
}
