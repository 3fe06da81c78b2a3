/*
 * Renders the four content sections of the landing page from the bundled creatorMetaDataDefaults.
 * Each section starts with a Headline and then maps its own list; colours and icons are not part
 * of that data but are matched to it by position. HowItWorks hands its cards to TabCarousel, which
 * keeps tabs and scroll position in step. Faqs is the only section with state.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { Collapsible, Image, SvgIcon, Text } from '#/ui';
import { creatorMetaDataDefaults } from '../../creatorMetaDataDefaults';
import { cardImage, creatorLandingPageStyles } from './CreatorLandingPageStyles';
import { TabCarousel } from './TabCarousel';
import { TextBackground } from './TextBackground';

/**
 * Read once when the module loads, so the lists keep their length and order while the app runs,
 * and positions can serve as identifiers below.
 */
const { benefits, heroSections, howItWokrDescription, howItWorks, faqs } = creatorMetaDataDefaults;

const TABS = ['apply', 'create', 'earn'] as const;
/**
 * Flattening in TABS order keeps the cards of a section side by side, which TabCarousel needs to
 * jump to the first one. With two "apply" cards and one "create" card, indexes 0 and 1 are "apply"
 * and 2 is "create"; the added section is what ties a card to its tab.
 */
const mergedData = TABS.flatMap((section) => howItWorks[section].map((item) => ({ ...item, section })));

/**
 * Matched to benefits by index, as an icon name and a palette key. There must be an entry for each
 * benefit, since reading the name from a missing pair throws.
 */
const benefitIcons = [
  ['RupeeIconSvg', 'brandPurple'],
  ['RoundedStarSvg', 'darkBlue'],
  ['RoundedTicketSvg', 'lightGreen'],
  ['RoundedGiftSvg', 'yellow'],
] as const;
/**
 * Matched to heroSections by index; a rule beyond the last entry would get no bullet colour.
 */
const bulletColors = ['darkBlue', 'lightGreen', 'yellow', 'brandPurple'] as const;

/** A section title with one word on a pill. */
function Headline({ before, pill, after }: { before?: string; pill: string; after?: string }) {
  const palette = usePalette();
  const styles = creatorLandingPageStyles(palette);
  // Gives false for a missing or empty text, so an absent side leaves no empty Text and no extra
  // column gap beside the pill.
  const words = (text?: string) =>
    !!text && (
      <Text variant="textSuper24" style={styles.text}>
        {text}
      </Text>
    );
  // Grouped as one accessible heading, so the pieces are read as one phrase. A missing part joins
  // as an empty string: without `before`, the label starts as " HOW IT WORKS?" and trim removes
  // the leading space.
  return (
    <View
      accessible
      role="heading"
      aria-label={[before, pill, after].join(' ').trim()}
      style={styles.headline}
    >
      {words(before)}
      <TextBackground
        text={pill}
        variant="textSuper24"
        backgroundColor={palette.brandPurple}
        containerStyle={styles.pill}
      />
      {words(after)}
    </View>
  );
}

/**
 * The tiles fall two to a row: each starts at 40% of the width, a third would need 120%, and
 * flexGrow then stretches the pair over the remaining space.
 */
export function Benefits() {
  const palette = usePalette();
  const styles = creatorLandingPageStyles(palette);
  return (
    <>
      <Headline before="SQUAD" pill="Benefits" />
      <Text variant="textLight14" style={styles.lead}>
        COOL OR NOT? You decide!
      </Text>
      <View style={styles.tiles}>
        {benefits.map(({ title, description }, index) => (
          <View key={title} style={styles.tile}>
            <SvgIcon
              name={benefitIcons[index][0]}
              primaryColor={palette[benefitIcons[index][1]]}
              width={s(44)}
              height={s(45)}
            />
            <Text variant="textBold14" uppercase style={[styles.text, styles.tileTitle]}>
              {title}
            </Text>
            <Text variant="textLight12" style={styles.text}>
              {description}
            </Text>
          </View>
        ))}
      </View>
    </>
  );
}

/**
 * Each title is a pair: a bold first line and an optional lighter second one. The first line is
 * also the React key, so it must be unique.
 */
export function Rules() {
  const palette = usePalette();
  const styles = creatorLandingPageStyles(palette);
  return (
    <>
      <Headline before="WHAT ARE" pill="YOU" after="WAITING FOR?" />
      <Text variant="textLight14" style={styles.lead}>
        If you've got:
      </Text>
      {heroSections.map(({ title: [first, second] }, index) => (
        <View key={first} style={styles.rule}>
          <View style={[styles.bullet, { backgroundColor: palette[bulletColors[index]] }]} />
          <View style={styles.ruleLines}>
            <Text variant="textBold16" style={styles.text}>
              {first}
            </Text>
            {!!second && (
              <Text variant="textLight14" style={styles.text}>
                {second}
              </Text>
            )}
          </View>
        </View>
      ))}
    </>
  );
}

/**
 * tabColors follows the order of TABS, and TabCarousel passes a card the colour of its section, so
 * captions match their tab. The key is set on the card here because TabCarousel puts the result of
 * renderItem straight into its row; the urls must therefore be unique.
 */
export function HowItWorks() {
  const palette = usePalette();
  const styles = creatorLandingPageStyles(palette);
  return (
    <>
      <Headline pill="HOW" after="IT WORKS?" />
      <Text variant="textLight14" style={styles.lead}>
        {howItWokrDescription}
      </Text>
      <TabCarousel
        tabs={TABS}
        tabColors={[
          { fill: palette.darkBlue, onFill: palette.white },
          { fill: palette.yellow, onFill: palette.black },
          { fill: palette.lightGreen, onFill: palette.black },
        ]}
        data={mergedData}
        renderItem={({ url, description }, { fill, onFill }) => (
          <View key={url} style={styles.card}>
            <Image uri={url} {...cardImage} resizeMode="cover" style={styles.image} />
            <TextBackground
              text={description}
              variant="textSemiBold12"
              backgroundColor={fill}
              color={onFill}
              containerStyle={styles.caption}
            />
          </View>
        )}
      />
    </>
  );
}

export function Faqs() {
  const palette = usePalette();
  const styles = creatorLandingPageStyles(palette);
  // Positions of the expanded questions; several can be open at once, and none is at first.
  const [open, setOpen] = useState<number[]>([]);
  // Builds a new array from the latest state instead of changing it in place. From [0, 2],
  // toggling 2 gives [0] and toggling 1 gives [0, 2, 1].
  const toggle = (index: number) =>
    setOpen((last) => (last.includes(index) ? last.filter((each) => each !== index) : [...last, index]));
  return (
    <>
      <Headline pill="LET'S" after="GET STARTED!" />
      <Text variant="textBold16" accessibilityRole="header" style={styles.lead}>
        FAQs
      </Text>
      {faqs.map(({ title, description }, index) => (
        <Collapsible
          key={title}
          title={title}
          isExpanded={open.includes(index)}
          callback={() => toggle(index)}
          isUpperCase={false}
          isAnimatedTitle={false}
          usePlusMinus
          titleVariant="textMedium14"
          expandedTitleVariant="textMedium14"
          titleColor={palette.white}
          backgrdColor={palette.black}
          containerStyle={styles.faq}
        >
          <Text variant="textLight12" style={styles.text}>
            {description}
          </Text>
        </Collapsible>
      ))}
    </>
  );
}
