/*
 * Shows the contact screen: questions by category, above cards that lead to past tickets, the
 * policy and the chat bot. The FAQ is loaded on mount into a single state, which is either the
 * data or the word 'loading' or 'failed' and so picks the questions, the placeholder or the error.
 * The cards stand outside this choice and stay usable when the FAQ cannot be loaded. The data
 * lives in the component, so a new mount downloads it again.
 */
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { navigate } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { ownValue } from '#/core/utils/ownValue';
import { navigationRoutes as routes, svgIconsName } from '#/core/vocabulary';
import { WeatherNoticeStrip } from '#/features/orders/components/WeatherNoticeStrip';
import { logFailure } from '#/net';
import { webOrigin } from '#/net/settings';
import { Chips, CollapsibleGroup, LoadFailed, Shimmer, SvgIcon, Text, Touchable } from '#/ui';
import { ContactUsStyles } from '../components/ContactUsStyles';
import { EnhancedFAQItem } from '../components/EnhancedFAQItem';
import { faqApi } from '../faqApi';
import { capitalizeFirstWordOfSentences } from '../sentenceCase';
import type { SupportFaq } from '../types';

/**
 * Stands in for the chips and questions during the load. The widths double as React keys, so no
 * two of them may be equal.
 */
function ContactUsShimmer() {
  const styles = ContactUsStyles(usePalette());
  return (
    <>
      <View style={styles.shimmerChips}>
        {[60, 80, 70, 90].map((width) => (
          <Shimmer key={width} width={s(width)} height={vs(23)} />
        ))}
      </View>
      {[1, 2, 3, 4].map((row) => (
        <View key={row} style={styles.shimmerQuestion}>
          <Shimmer width={s(300)} height={vs(16)} />
          <Shimmer width={s(250)} height={vs(12)} />
        </View>
      ))}
    </>
  );
}

/**
 * Mounted only once the data is there, which lets the first category be the initial choice.
 * Without categories the choice is 'General'.
 */
function Questions({ categories, faqData }: SupportFaq) {
  const [category, setCategory] = useState(categories[0]?.name ?? 'General');
  // A category without entries gives an empty list. The group below has the category as its key,
  // so a change of chip mounts a new group and no state of the old one carries over to other
  // questions.
  const entries = ownValue(faqData, category) ?? [];
  return (
    <>
      <Chips
        chipsData={categories}
        showBottomBorder
        selectedChip={category}
        handleChipStateChange={({ name }) => setCategory(name)}
      />
      <CollapsibleGroup
        key={category}
        data={entries.map((entry) => ({ ...entry, title: capitalizeFirstWordOfSentences(entry.q) }))}
        titleKey="title"
        titleVariant="textRegular12"
        expandedTitleVariant="textBold12"
        isUpperCase={false}
        isAnimatedTitle={false}
      >
        {(entry) => <EnhancedFAQItem item={entry} />}
      </CollapsibleGroup>
    </>
  );
}

/**
 * `children` is drawn after the texts, like the picture on the ordering help card.
 */
type CardProps = { title: string; description: string; onPress: () => void; children?: ReactNode };

/**
 * A screen reader gets both texts as one label, for example 'Past Tickets, Update on your
 * queries'.
 */
function Card({ title, description, onPress, children }: CardProps) {
  const styles = ContactUsStyles(usePalette());
  return (
    <Touchable accessibilityLabel={`${title}, ${description}`} onPress={onPress} style={styles.card}>
      <View style={styles.cardText}>
        <Text variant="textBold14">{title}</Text>
        <Text variant="textRegular12" style={styles.description}>
          {description}
        </Text>
      </View>
      {children}
    </Touchable>
  );
}

export function ContactUs() {
  const styles = ContactUsStyles(usePalette());
  // The `typeof` test in the markup relies on success being the only object among these values.
  const [faq, setFaq] = useState<SupportFaq | 'loading' | 'failed'>('loading');

  // Serves the mount and the retry button alike. Setting 'loading' first replaces the error with
  // the placeholder during a retry.
  const load = useCallback(() => {
    setFaq('loading');
    faqApi.getFAQData().then(setFaq, (error) => {
      logFailure('Error loading FAQ data:', error);
      setFaq('failed');
    });
  }, []);
  // `load` keeps its identity between renders, so the effect does not run again after each one. It
  // must go on returning nothing, because React would take a returned value for a cleanup
  // function.
  useEffect(load, [load]);

  // Two cards open the chat route in different ways: Past Tickets passes a finished URL, while
  // Online Ordering Help passes only flags, from which `chatAddress` builds the address.
  return (
    <ScrollView
      style={styles.container}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
    >
      <WeatherNoticeStrip />
      {faq === 'loading' && <ContactUsShimmer />}
      {faq === 'failed' && <LoadFailed message="Error: Failed to load FAQ data" onRetry={load} />}
      {typeof faq === 'object' && <Questions {...faq} />}
      <View style={styles.cards}>
        <View style={styles.cardRow}>
          <Card
            title="Past Tickets"
            description="Update on your queries"
            onPress={() =>
              navigate(routes.WebViewScreenChatBot, { url: `${webOrigin}/help-center?isMobile=true` })
            }
          />
          <Card
            title="T&C"
            description="Read through our policy"
            onPress={() => navigate(routes.ReturnAndExchange)}
          />
        </View>
        <View style={styles.cardRow}>
          <Card
            title="Online Ordering Help"
            description="Chat with our bot for instant help with orders, payments, and more"
            onPress={() =>
              navigate(routes.WebViewScreenChatBot, { fromSupport: true, supportContext: 'GENERAL' })
            }
          >
            <SvgIcon name={svgIconsName.HelpCenterSvg} width={89} height={89} />
          </Card>
        </View>
      </View>
    </ScrollView>
  );
}
