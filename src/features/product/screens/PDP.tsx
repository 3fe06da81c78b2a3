import { useDeferredValue } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { ErrorScreen, NavHeader } from '#/indexes/browsingComponents';
import { getRouteParams } from '#/indexes/utils';
import { PDPShimmers } from '../components/PDPShimmers';
import { ProductPage } from '../components/ProductPage';
import { useShownProduct } from '../useShownProduct';
import { PDPStyles } from './PDPStyles';

/** One product: opened by its id, or by the name that a link gives. */
export function PDP() {
  const styles = PDPStyles(usePalette());
  const { params } = getRouteParams<'PDP'>();
  const { details, isPartial, hasRestFailed, failure, retry, showColour } = useShownProduct(params ?? {});
  // The screen starts outside the window, so its first frame can be empty and the tap is answered sooner.
  const isMounted = useDeferredValue(true, false);

  if (!isMounted) return <View style={styles.page} />;
  if (details) {
    return (
      <ProductPage
        productDetails={details}
        isPartial={isPartial}
        onRetry={hasRestFailed ? retry : undefined}
        onPressColorVariants={showColour}
      />
    );
  }
  if (failure === 'gone') return <ErrorScreen type="EMPTY_PDP" />;
  if (failure) {
    return (
      <View style={styles.page}>
        <NavHeader headerRight={false} />
        <ErrorScreen type="COULD_NOT_LOAD" onRetry={retry} />
      </View>
    );
  }
  return <PDPShimmers />;
}
