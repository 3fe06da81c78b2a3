import { useRef } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { getOrdinalSuffix } from '#/core/utils/text';
import { navigationRoutes, screenWidth, svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text } from '#/ui';
import { type StreakStep, streakSteps } from '../streakSteps';
import { StreaksSliderInfoStyles } from './StreaksSliderInfoStyles';

export function openStreaks() {
  addFirebaseEvent(eventName.profile_view_streaks);
  navigate(navigationRoutes.StreaksInfo);
}

function Step({ order, isDone, gift }: StreakStep) {
  const palette = usePalette();
  const styles = StreaksSliderInfoStyles(palette);
  const plainIcon = isDone ? svgIconsName.TickedCircleSvg : svgIconsName.GreyOutlineCircleSvg;
  const size = s(gift ? 18 : isDone ? 21 : 12);
  return (
    <>
      <View style={styles.icon}>
        <SvgIcon
          name={gift ? svgIconsName.FreeGiftSvg : plainIcon}
          width={size}
          height={size}
          primaryColor={(gift ? gift.isCollected : isDone) ? palette.white : palette.shadeGrey}
        />
      </View>
      {gift && (
        <Text variant="textLight10" style={styles.label}>
          {`${order}${getOrdinalSuffix(order)} order`}
        </Text>
      )}
      {!!gift?.note && (
        <Text variant="textBold10" style={styles.note}>
          {gift.note}
        </Text>
      )}
    </>
  );
}

/** The member's order streak as a row of steps, scrolled to the next gift. For dark backgrounds. */
export function StreaksSliderInfo() {
  const styles = StreaksSliderInfoStyles(usePalette());
  const streak = useAppSelector((state) => state.cart.xEligibility);
  const scroller = useRef<ScrollView>(null);
  const nextGift = streak.streak_pattern.find((order) => order >= streak.streak_count);
  const reveal = (left: number) =>
    scroller.current?.scrollTo({ x: Math.max(0, left - screenWidth + s(140)) });

  return (
    <ScrollView ref={scroller} horizontal showsHorizontalScrollIndicator={false}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="View your order streak"
        onPress={openStreaks}
        style={styles.row}
      >
        <View style={styles.step}>
          <View style={styles.icon}>
            <SvgIcon name={svgIconsName.BigQueltoXSvg} />
          </View>
          <Text variant="textLight10" style={styles.label}>
            Member
          </Text>
        </View>
        {streakSteps(streak).map((step) => (
          <View
            // A new key for the next gift makes its layout be reported again.
            key={`${step.order} ${step.order === nextGift}`}
            style={styles.step}
            onLayout={step.order === nextGift ? ({ nativeEvent }) => reveal(nativeEvent.layout.x) : undefined}
          >
            <Step {...step} />
          </View>
        ))}
      </Pressable>
    </ScrollView>
  );
}
