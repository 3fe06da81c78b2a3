/*
 * Shows a tooltip at either edge of the page, above and below its anchor, and without its arrow.
 * `At` puts an icon at the chosen side as the anchor and passes all other props on to the tooltip,
 * so an example differs only in the props it names.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { Text } from '#/ui/atoms/Text/Text';
import { Tooltip, type TooltipProps } from '#/ui/molecules/Tooltip/Tooltip';
import type { Example } from '../types';

/**
 * The props are spread after `autoShow` and `duration`, so an example could override both. The
 * icon sits in the middle of a fixed height, which leaves room on either side of it.
 */
function At({ side, ...props }: TooltipProps & { side: 'flex-start' | 'flex-end' | 'center' }) {
  const palette = usePalette();
  return (
    <View style={{ height: vs(140), justifyContent: 'center', alignItems: side, paddingHorizontal: s(24) }}>
      <Tooltip autoShow duration={60_000} {...props}>
        <SvgIcon name={svgIconsName.infoSvg} primaryColor={palette.primaryText} />
      </Tooltip>
    </View>
  );
}

export const title = 'Tooltip';
export const examples: Example[] = [
  { name: 'Above, from the left', Show: () => <At side="flex-start" content="Coins pay half of this" /> },
  {
    name: 'Above, from the right',
    Show: () => <At side="flex-end" position="right" content="X membership is waiting for you" />,
  },
  { name: 'Below', Show: () => <At side="center" placement="bottom" content="Nearly there" /> },
  {
    name: 'Below, from the right, no arrow',
    Show: () => (
      <At
        side="flex-end"
        position="right"
        placement="bottom"
        showArrow={false}
        content="Remove out of stock products to checkout"
      />
    ),
  },
  {
    name: 'On its own',
    // Passes no children, so there is no anchor; `flex-end` keeps the label at the bottom of the
    // box.
    Show: () => (
      <View style={{ height: vs(90), justifyContent: 'flex-end' }}>
        <Tooltip autoShow duration={60_000} position="right" content="Enter the house number" />
        <Text>House number</Text>
      </View>
    ),
  },
];
