import { useState } from 'react';
import { View } from 'react-native';
import { useLoadOnOpen } from '#/core/hooks/useLoadOnOpen';
import { getRouteParams, goBack } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { NavHeader } from '#/ui';
import { GiftCardBuyStyles } from '../components/GiftCardBuyStyles';
import { factsOf } from '../components/GiftCardFacts';
import { GiftCardPreview } from '../components/GiftCardPreview';
import { LoadPlaceholder } from '../components/LoadPlaceholder';
import { giftCardApi } from '../giftCardApi';
import type { GiftCardRecord } from '../types';

function CardDetails({ id }: { id?: GiftCardRecord['id'] }) {
  const styles = GiftCardBuyStyles(usePalette());
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const [card, setCard] = useState<GiftCardRecord>();
  const load = useLoadOnOpen(!card, async () => {
    if (jwtToken && id !== undefined) setCard(await giftCardApi.fetchGiftCardDetails(id, jwtToken));
  });

  if (!card) {
    return (
      <View style={styles.screen}>
        <NavHeader headerRight={false} />
        <LoadPlaceholder {...load} />
      </View>
    );
  }
  return (
    <GiftCardPreview
      image={card.image_url}
      recipientName={card.recipient_details.name}
      note={card.message}
      facts={factsOf(card)}
      handleOnClickBack={goBack}
    />
  );
}

export function GiftCardDetailPage() {
  const id = getRouteParams<'GiftCardDetailsPage'>().params?.id;
  return <CardDetails key={id} id={id} />;
}
