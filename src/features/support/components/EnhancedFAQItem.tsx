/*
 * Shows a FAQ answer as one text in which the link segments can be pressed. A pressed link leads
 * to a screen of the app, to the chat web view or to an outside address, depending on the
 * segment's `screen` and `external` fields.
 */
import { Fragment } from 'react';
import { navigate } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { navigationRoutes as routes } from '#/core/vocabulary';
import { webOrigin } from '#/net/settings';
import { openAddress } from '#/platform/openAddress';
import { Text } from '#/ui';
import type { AnswerSegment, FaqEntry } from '../types';
import { ContactUsStyles } from './ContactUsStyles';

/**
 * The first match decides, so `external` counts only when `screen` is none of the five names. A
 * link with neither does nothing when pressed.
 */
function openLink({ screen, href = '', external }: AnswerSegment) {
  if (screen === 'orders') navigate(routes.Orders);
  else if (screen === 'refunds') navigate(routes.Refunds);
  else if (screen === 'policy') navigate(routes.ReturnAndExchange);
  else if (screen === 'storelocator') navigate(routes.storeLocator);
  else if (screen === 'chatbot') {
    // Anything but a path would change the URL's host.
    const path = href.startsWith('/') ? href : '/chatbot';
    // The separator depends on the path: '/chatbot' becomes '/chatbot?isMobile=true', but
    // '/help?id=4' becomes '/help?id=4&isMobile=true'.
    navigate(routes.WebViewScreenChatBot, {
      url: `${webOrigin}${path}${path.includes('?') ? '&' : '?'}isMobile=true`,
    });
  } else if (external) openAddress(href);
}

/** An answer, with its links into the app. */
export function EnhancedFAQItem({ item }: { item: FaqEntry }) {
  const styles = ContactUsStyles(usePalette());
  // An empty list makes the plain answer `a` appear instead, so an entry without segments is still
  // readable.
  const segments = item.processedAnswer?.segments ?? [];
  return (
    <Text variant="textLight12" style={styles.answer}>
      {!segments.length && item.a}
      {segments.map((segment, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: segments have no id and never move
        <Fragment key={index}>
          {segment.type === 'text' && segment.content}
          {segment.type === 'linebreak' && '\n'}
          {segment.type === 'link' && (
            <Text
              variant="textLight12"
              accessibilityRole="link"
              onPress={() => openLink(segment)}
              style={styles.link}
            >
              {segment.content}
            </Text>
          )}
        </Fragment>
      ))}
    </Text>
  );
}
