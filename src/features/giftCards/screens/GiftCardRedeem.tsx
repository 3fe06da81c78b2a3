import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { NavHeader } from '#/ui';
import { GiftCardRedeemForm } from '../components/GiftCardRedeemForm';
import { GiftCardRedeemStyles } from '../components/GiftCardRedeemStyles';
import { GiftCardRedeemSuccessToast } from '../components/GiftCardRedeemSuccessToast';

export function GiftCardRedeem() {
  return (
    <View style={GiftCardRedeemStyles(usePalette()).screen}>
      <NavHeader headerRight={false} />
      <GiftCardRedeemForm />
      <GiftCardRedeemSuccessToast />
    </View>
  );
}
