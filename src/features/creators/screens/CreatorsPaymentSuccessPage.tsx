import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { eventName } from '#/core/analytics';
import { useCloseUnless } from '#/core/hooks/useCloseUnless';
import { closeScreens, getRouteParams } from '#/core/navigation';
import { useAppDispatch, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { navigationRoutes } from '#/core/vocabulary';
import { Celebration } from '#/features/checkout/components/thankYou/Celebration';
import { Text } from '#/ui';
import { CreatorsFollowInstagram } from '../components/CreatorsFollowInstagram';
import { GigOrderButton } from '../components/GigOrderButton';
import { clearCreatorProducts } from '../creatorsSlice';
import { fillPlaceholders, useCreatorsCopy } from '../useCreatorsCopy';
import { useViewEvent } from '../useViewEvent';
import { GigPLPStyles } from './GigPLPStyles';

export function CreatorsPaymentSuccessPage() {
  const palette = usePalette();
  const styles = GigPLPStyles(palette);
  const copy = useCreatorsCopy();
  const dispatch = useAppDispatch();
  const orderNumber = getRouteParams<'CreatorsPaymentSuccessPage'>().params?.orderNumber;
  useCloseUnless(orderNumber !== undefined, navigationRoutes.CreatorsPaymentSuccessPage);

  useViewEvent(eventName.gig_place_order);
  useEffect(() => {
    dispatch(clearCreatorProducts());
  }, [dispatch]);

  return (
    <SafeAreaView edges={['top']} style={styles.page}>
      <ScrollView contentContainerStyle={styles.confirmation}>
        <Celebration size={s(240)} tickColor={palette.green} />
        <Text variant="textBold21" accessibilityRole="header" style={styles.centred}>
          {copy.creators_gig_order_confirmed_text}
        </Text>
        {!!orderNumber && (
          <Text variant="textMedium14" selectable style={styles.centred}>
            {fillPlaceholders(copy.creators_gig_order_id_text, { order_number: orderNumber })}
          </Text>
        )}
        <Text variant="textLight14" style={[styles.centred, styles.description]}>
          {copy.creators_gig_order_description_text}
        </Text>
        <CreatorsFollowInstagram />
      </ScrollView>
      <GigOrderButton
        title={copy.creators_gig_track_gig_progress_button_text}
        // By name, so that a double tap does not close the gig page as well.
        onPress={() => closeScreens([navigationRoutes.CreatorsPaymentSuccessPage])}
      />
    </SafeAreaView>
  );
}
