import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import type { IconName } from '#/icons';
import { SvgIcon, Text } from '#/ui';
import { budgetTextOf, spotsLeftOf } from '../gigCardData';
import type { Gig } from '../types';
import { fillPlaceholders, useCreatorsCopy } from '../useCreatorsCopy';
import { GigCardStyles } from './GigCardStyles';

type GigHeaderProps = {
  gigItem: Gig;
  /** The pill's label; see `getStatus`. */
  status?: string;
  /** The header lies on a darkened image. */
  hasBanner?: boolean;
  isComingSoon?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

function Fact({ icon, text, hasBanner }: { icon: IconName; text: string; hasBanner: boolean }) {
  const palette = usePalette();
  const styles = GigCardStyles(palette);
  return (
    <View style={styles.fact}>
      <SvgIcon
        name={icon}
        primaryColor={hasBanner ? palette.white : palette.brandPurpleText}
        width={16}
        height={16}
      />
      <Text variant="textRegular10" style={[styles.factText, hasBanner && styles.white]}>
        {text}
      </Text>
    </View>
  );
}

/** A gig's name, status, open spots and pay: the head of its card and of its page. */
export function GigHeader({
  gigItem,
  status,
  hasBanner = false,
  isComingSoon = false,
  containerStyle,
}: GigHeaderProps) {
  const styles = GigCardStyles(usePalette());
  const copy = useCreatorsCopy();
  const label = isComingSoon ? copy.creators_gig_coming_soon_title : status;
  const fill = !isComingSoon && ((status === 'Live' && styles.live) || (status === 'To Do' && styles.toDo));
  const spotsLeft = spotsLeftOf(gigItem);
  const spots = fillPlaceholders(copy.creators_gig_social_stats_text, { ...gigItem.statistics, spotsLeft });
  const budget = budgetTextOf(gigItem);
  const { minimumEarn } = gigItem.tags;
  return (
    <View style={[styles.header, containerStyle]}>
      <View style={styles.titleRow}>
        <Text variant="textBold14" style={[styles.name, hasBanner && styles.white]}>
          {gigItem.name}
        </Text>
        {!!status && (
          <View style={[styles.pill, fill]}>
            <Text variant="textBold10" style={fill ? styles.white : styles.inverted}>
              {label}
            </Text>
          </View>
        )}
      </View>
      {(spotsLeft > 0 || !!budget) && (
        <View style={styles.facts}>
          {spotsLeft > 0 && <Fact icon={svgIconsName.SpotsLeftSvg} text={spots} hasBanner={hasBanner} />}
          {!!budget && <Fact icon={svgIconsName.BudgetSvg} text={budget} hasBanner={hasBanner} />}
        </View>
      )}
      {!!minimumEarn && <Fact icon={svgIconsName.BudgetSvg} text={minimumEarn} hasBanner={hasBanner} />}
    </View>
  );
}
