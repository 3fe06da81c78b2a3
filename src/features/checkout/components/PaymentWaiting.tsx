import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { twoDigits } from '#/core/hooks/useCountDown';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { paymentLoader, stringConstants, svgIconsName } from '#/core/vocabulary';
import { Image, NavHeader, Text, WebViewScreen } from '#/ui';
import { PaymentAttempt } from '../paymentAttempt';
import { PaymentPendingPageStyles } from './PaymentPendingPageStyles';

/** A full page that asks the shopper to wait for an order. */
export function HangTight({ message, children }: { message: string; children?: ReactNode }) {
  const styles = PaymentPendingPageStyles(usePalette());
  return (
    <View style={[styles.screen, styles.column]}>
      <Image uri={paymentLoader} width={s(94)} height={vs(94)} resizeMode="contain" style={styles.loader} />
      <Text variant="button1" accessibilityRole="header" style={styles.title}>
        {stringConstants.hangTight}
      </Text>
      <Text variant="textLight12" style={styles.message}>
        {message}
      </Text>
      {children}
    </View>
  );
}

function AttemptView({ attempt }: { attempt: PaymentAttempt }) {
  const styles = PaymentPendingPageStyles(usePalette());
  const { seconds, providerPage } = useSyncExternalStore(attempt.subscribe, () => attempt.view);

  if (providerPage) {
    return (
      <View style={styles.screen}>
        <NavHeader
          headerTitle={stringConstants.payment}
          headerLeft={false}
          rightIconProps={{
            accessibilityLabel: 'Close',
            svgIconProps: { name: svgIconsName.CrossSvg },
            onPress: attempt.closeProviderPage,
          }}
        />
        <WebViewScreen uri={providerPage} handleSetOpenSimpl={attempt.closeProviderPage} />
      </View>
    );
  }
  return (
    <HangTight message={stringConstants.verifyPaymentStatus}>
      <View role="timer" style={styles.countdown}>
        <Text variant="textLight12" uppercase>
          {stringConstants.retryIn}
        </Text>
        <Text variant="textMedium14" style={styles.time}>
          {`${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`}
        </Text>
      </View>
    </HangTight>
  );
}

/** The content of a pending page: shows the running attempt, and tells it when the page closes. */
export function PaymentWaiting() {
  const navigation = useNavigation();
  const [attempt] = useState(PaymentAttempt.running);

  useEffect(() => {
    if (!attempt) {
      // Opened by the browser's forward button or by a link.
      if (navigation.isFocused()) navigation.goBack();
      return;
    }
    // The back key and the browser's back button both remove the route; the unmount follows only after the animation.
    const unsubscribe = navigation.addListener('beforeRemove', attempt.leave);
    // A link may have covered this page, and another purchase replaced its attempt meanwhile.
    const unsubscribeFocus = navigation.addListener('focus', () => {
      if (PaymentAttempt.running !== attempt && navigation.isFocused()) navigation.goBack();
    });
    return () => {
      unsubscribe();
      unsubscribeFocus();
      attempt.leave();
    };
  }, [attempt, navigation]);

  return attempt ? <AttemptView attempt={attempt} /> : null;
}
