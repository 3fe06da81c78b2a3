import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import type { IconName } from '#/icons';
import { SvgIcon, Text, Touchable } from '#/ui';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { GigAnalyticsCardStyles } from './GigAnalyticsStyles';
import { GigLinkButton } from './GigLinkButton';

type Figures = { totalEarnings?: number; totalClicks?: number };

type GigAnalyticsCardProps = Figures & {
  title: string;
  description?: string;
  /** Shows a "Refresh" link in place of the tick. */
  onRefresh?: () => void;
  isRefreshing?: boolean;
  onPress?: () => void;
  /** Turns the tick green. */
  isCompleted?: boolean;
};

function Figure({ icon, text }: { icon: IconName; text: string }) {
  const palette = usePalette();
  return (
    <View style={GigAnalyticsCardStyles(palette).figure}>
      <SvgIcon name={icon} width={s(16)} height={s(16)} />
      <Text variant="textRegular12">{text}</Text>
    </View>
  );
}

/** What a gig brought in; a figure of 0 is left out. */
export function GigFigures({ totalEarnings = 0, totalClicks = 0 }: Figures) {
  const styles = GigAnalyticsCardStyles(usePalette());
  if (!totalEarnings && totalClicks <= 0) return null;
  return (
    <View style={styles.figures}>
      {!!totalEarnings && <Figure icon={svgIconsName.RupeeSvg} text={`Earned ₹ ${totalEarnings}`} />}
      {totalClicks > 0 && <Figure icon={svgIconsName.ClicksSvg} text={`Total Clicks ${totalClicks}`} />}
    </View>
  );
}

export function GigAnalyticsCard({
  title,
  description,
  onRefresh,
  isRefreshing,
  onPress,
  isCompleted,
  ...figures
}: GigAnalyticsCardProps) {
  const palette = usePalette();
  const styles = GigAnalyticsCardStyles(palette);
  const copy = useCreatorsCopy();
  const Card = onPress ? Touchable : View;
  return (
    <Card {...(onPress && { onPress, activeOpacity: 0.8 })} style={styles.card}>
      {!onRefresh && (
        <View accessible role="img" aria-label={isCompleted ? 'Redeemed' : 'Not redeemed yet'}>
          <SvgIcon
            name={svgIconsName.CheckMarkSvg}
            primaryColor={isCompleted ? palette.green : palette.descriptionText}
            width={vs(20)}
            height={vs(20)}
          />
        </View>
      )}
      <View style={styles.content}>
        <View style={styles.heading}>
          <Text variant="textBold14" style={styles.title}>
            {title}
          </Text>
          {onRefresh && (
            <GigLinkButton
              title={copy.creators_gig_share_and_earn_analytics_refresh}
              onPress={onRefresh}
              disabled={isRefreshing}
              style={isRefreshing && styles.dimmed}
            />
          )}
        </View>
        {!!description && <Text variant="textLight12">{description}</Text>}
        <GigFigures {...figures} />
      </View>
    </Card>
  );
}
