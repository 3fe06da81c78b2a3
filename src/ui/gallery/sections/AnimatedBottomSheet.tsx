/*
 * Shows `AnimatedBottomSheet` over a page with a picture and a button. `Screen` owns the open
 * state: the sheet starts open, a press on the backdrop closes it and the button opens it again.
 * Each example passes its sheet props and content through `Screen`, and each is marked `screen`,
 * because the page stretches with `flex: 1` and needs a frame with a height.
 */
import { useState } from 'react';
import { ScrollView, TextInput, View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { Image } from '#/ui/atoms/Image/Image';
import { Text } from '#/ui/atoms/Text/Text';
import { TextButton } from '#/ui/atoms/TextButton/TextButton';
import {
  AnimatedBottomSheet,
  type AnimatedBottomSheetProps,
} from '#/ui/molecules/AnimatedBottomSheet/AnimatedBottomSheet';
import { media, products } from '../goods';
import type { Example } from '../types';

/**
 * `as const` keeps `hidden` a literal type, which the style type asks for. Hiding the overflow
 * makes the content follow the round corners.
 */
const round = { borderTopLeftRadius: s(16), borderTopRightRadius: s(16), overflow: 'hidden' } as const;

/**
 * Everything except `label` goes on to the sheet, `children` included. It is spread last, so an
 * example could also replace `isOpen` or `backdropOnPress`.
 */
function Screen({ label, ...sheet }: Partial<AnimatedBottomSheetProps> & { label: string }) {
  const palette = usePalette();
  const [isOpen, setOpen] = useState(true);
  return (
    <View style={{ flex: 1 }}>
      <View style={{ padding: s(16), gap: vs(16), flex: 1 }}>
        <TextButton
          title={`Open ${label}`}
          color={palette.primaryText}
          textColor={palette.primaryText}
          onPress={() => setOpen(true)}
        />
        <Image uri={products[8].preview_image} width={s(328)} height={vs(400)} resizeMode="cover" />
      </View>
      <AnimatedBottomSheet isOpen={isOpen} backdropOnPress={() => setOpen(false)} {...sheet} />
    </View>
  );
}

/**
 * One line per product, at most `count` of them, since `slice` stops at the end of the catalogue.
 * `title` is renamed because the module exports a `title` of its own.
 */
const lines = (count: number) =>
  products.slice(0, count).map(({ id, title: name }) => (
    <Text key={id} style={{ padding: s(16) }}>
      {name}
    </Text>
  ));

/**
 * The text field lets the sheet be tried together with a keyboard; the button has no handler.
 */
function Form() {
  const palette = usePalette();
  return (
    <View style={{ padding: s(16), gap: vs(12) }}>
      <Text variant="textBold16">Where to?</Text>
      <TextInput
        accessibilityLabel="Pincode"
        style={{
          borderWidth: 1,
          borderColor: palette.borderColor,
          height: vs(44),
          color: palette.primaryText,
        }}
      />
      <TextButton
        title="Apply"
        variant="contained"
        color={palette.primaryText}
        textColor={palette.primaryBackground}
      />
    </View>
  );
}

export const title = 'AnimatedBottomSheet';
export const examples: Example[] = [
  {
    name: 'A form, round corners',
    screen: true,
    Show: () => (
      <Screen label="the form" height={vs(260)} containerStyle={round}>
        <Form />
      </Screen>
    ),
  },
  {
    name: 'A long list, the grabber above it',
    screen: true,
    // Thirty lines in a `ScrollView`, so that scrolling the content can be tried against dragging
    // the sheet. Unlike the other two examples, this one passes no height.
    Show: () => (
      <Screen label="the list" grabberPosition="header">
        <ScrollView>{lines(30)}</ScrollView>
      </Screen>
    ),
  },
  {
    name: 'A picture in the place of the grabber, a header',
    screen: true,
    // The header text has a fixed white instead of a palette colour, so it does not change with
    // the theme.
    Show: () => (
      <Screen
        label="the offer"
        height={vs(380)}
        showTopIcon
        topIconProps={{ uri: media('scene/gift-bag.webp'), width: s(360), height: vs(160) }}
        headerComponent={<Text style={{ padding: s(16), color: '#FFF' }}>Just for you</Text>}
      >
        {lines(3)}
      </Screen>
    ),
  },
];
