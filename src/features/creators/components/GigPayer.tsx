/*
 * Adds up the selling prices of the picked products and names the balance that pays for them. The
 * picks and the creator's payment mode both come from the Redux store, so the line follows changes
 * in either.
 */
import { useAppSelector } from '#/core/store';
import { formatRupees } from '#/core/utils/prices';
import { useCreatorsMetaData } from '#/features/creatorOnboarding/useCreatorsMetaData';
import { Text } from '#/ui';

/** Says whose money the picks cost. No payment page follows that could. */
export function GigPayer() {
  // Called for its effect, as the result is not used; the metadata itself is read from the store
  // below.
  useCreatorsMetaData();
  const { isMetaDataLoaded, creatorMetaData } = useAppSelector((state) => state.creatorRegistration);
  // Prices of 499 and 701 give 1200. With no picks the sum is 0, which selects the sentence
  // without an amount.
  const total = useAppSelector(({ creators }) =>
    creators.creatorProducts.reduce((sum, { selling_price }) => sum + selling_price, 0),
  );
  // Any mode other than 'coins' counts as the wallet.
  const balance = creatorMetaData.payment_mode === 'coins' ? 'coins' : 'wallet';
  // Until the metadata has loaded the mode is not known, so the text names both balances instead
  // of guessing one.
  const source = isMetaDataLoaded ? balance : 'wallet or coins';
  return (
    <Text variant="textLight12">
      {total ? `${formatRupees(total)} will be paid from your ${source}` : `Paid from your ${source}`}
    </Text>
  );
}
