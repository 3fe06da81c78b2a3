/*
 * Shows variants and states of TextButton, among them outlined, contained, transparent, locked,
 * busy and shimmering. Two wrappers supply palette colours, since TextButton takes its colours as
 * props. Filled passes through Themed, which renders the button, and in both the caller's props
 * are spread last and win over the defaults. The example on a dark picture uses TextButton
 * directly, to show it with no colours given.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { TextButton, type TextButtonProps } from '#/ui/atoms/TextButton/TextButton';
import type { Example } from '../types';

/**
 * Both colours default to primaryText. An explicit undefined would also replace a default, because
 * the spread copies the key.
 */
function Themed(props: TextButtonProps) {
  const palette = usePalette();
  return (
    <View style={{ padding: s(16) }}>
      <TextButton color={palette.primaryText} textColor={palette.primaryText} {...props} />
    </View>
  );
}

/**
 * With a title alone, TextButton gets primaryText as color and primaryBackground as textColor.
 * With color #000 and textColor #FFF, the caller's textColor replaces primaryBackground here, and
 * then both values replace the defaults in Themed.
 */
function Filled(props: TextButtonProps) {
  const palette = usePalette();
  return <Themed variant="contained" textColor={palette.primaryBackground} {...props} />;
}

function WithIcon() {
  const { primaryText } = usePalette();
  return (
    <Themed
      title="Filter"
      leftIconProps={{
        svgIconProps: {
          name: svgIconsName.SearchSvg,
          width: s(16),
          height: vs(16),
          primaryColor: primaryText,
        },
        containerStyle: { marginRight: s(8) },
      }}
    />
  );
}

const Locked = () => <Themed title="Claim gift" showLockOnLeft color="#000" textColor="#000" />;

/**
 * Shared by both dot loaders so that they are given one size.
 */
const dots = { width: s(40), height: vs(16) };

export const title = 'TextButton';
export const examples: Example[] = [
  { name: 'Outlined', Show: () => <Themed title="View similar" /> },
  {
    name: 'Outlined without colours, on a dark picture',
    ground: 'black',
    Show: () => (
      <View style={{ padding: s(16) }}>
        <TextButton title="Shop now" />
      </View>
    ),
  },
  { name: 'Contained', Show: () => <Filled title="Add to bag" /> },
  {
    name: 'Transparent, on a picture',
    ground: 'blue',
    Show: () => <Themed variant="transparent" title="Shop the look" textColor="#FFF" />,
  },
  {
    name: 'Underline',
    Show: () => <Themed variant="underline" title="Clear all" style={{ alignSelf: 'center' }} />,
  },
  {
    name: 'Text',
    Show: () => (
      <Themed variant="text" title="Copy" titleVariant="textBold12" style={{ alignSelf: 'flex-start' }} />
    ),
  },
  {
    name: 'With icons',
    Show: WithIcon,
  },
  { name: 'Locked', ground: 'white', Show: Locked },
  {
    name: 'Busy: spinner, dots, dark dots',
    ground: 'secondaryBackground',
    Show: () => (
      <>
        <Filled title="Placing order" showLoader disabled />
        <Filled title="Adding" color="#000" textColor="#FFF" showDotLoader dotLoaderStyle={dots} />
        <Filled
          title="Adding"
          color="#FFF"
          textColor="#000"
          showDotLoader
          showBlackDotLoader
          dotLoaderStyle={dots}
        />
      </>
    ),
  },
  {
    name: 'Shimmer',
    ground: 'secondaryBackground',
    // The shimmer size is passed in explicitly, the same for the light and dark versions.
    Show: () => (
      <>
        <Filled title="Unlock now" showShimmer shimmerWidth={s(328)} shimmerHeight={vs(44)} />
        <Filled
          title="Unlock now"
          textColor="#FFF"
          showShimmer
          darkShimmer
          shimmerWidth={s(328)}
          shimmerHeight={vs(44)}
        />
      </>
    ),
  },
];
