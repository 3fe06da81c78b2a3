import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { goBack } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import { IconButton, Text } from '#/ui';
import { CreatorsHeaderStyles } from './CreatorsHeaderStyles';
import { ShopFloatingButton } from './ShopFloatingButton';

type CreatorsHeaderProps = {
  title?: string;
  children?: ReactNode;
  /** Called after going back. */
  backIconCallback?: () => void;
  showShopFloatingButton?: boolean;
  childrenContainerStyle?: StyleProp<ViewStyle>;
};

/** The frame of every creators screen. It always clears the status bar: these routes have no navigator header. */
export function CreatorsHeader({
  title = '',
  children,
  backIconCallback,
  showShopFloatingButton = false,
  childrenContainerStyle,
}: CreatorsHeaderProps) {
  const styles = CreatorsHeaderStyles(usePalette());
  function leave() {
    goBack();
    backIconCallback?.();
  }
  return (
    <SafeAreaView edges={['top']} style={styles.frame}>
      <View style={styles.header}>
        <IconButton
          accessibilityLabel="Back"
          svgIconProps={{ name: svgIconsName.ChevronLeftSvg }}
          onPress={leave}
          style={styles.back}
        />
        <Text
          isTight
          variant="textBold16"
          uppercase
          numberOfLines={2}
          accessibilityRole={title ? 'header' : undefined}
          style={[styles.title, showShopFloatingButton && styles.besideShop]}
        >
          {title}
        </Text>
        {showShopFloatingButton && <ShopFloatingButton />}
      </View>
      <View style={[styles.body, childrenContainerStyle]}>{children}</View>
    </SafeAreaView>
  );
}
