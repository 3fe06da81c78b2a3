/*
 * Loads the feedback form of an order or store bill and shows one of four things: a loader, the
 * form, a retry screen or the server's refusal. The order number and form type choose what is
 * loaded; the source is only passed on to `NpsBody`. `load` serves both the first request and the
 * retry.
 */
import { useCallback, useLayoutEffect } from 'react';
import { View } from 'react-native';
import { getRouteParams, goBack } from '#/core/navigation';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { imgUrls, svgIconsName } from '#/core/vocabulary';
import { ErrorScreen, errorScreenTypes, Image, NavHeader, Text } from '#/ui';
import { NpsBody } from '../components/nps/NpsBody';
import { npsStyles } from '../components/nps/NpsStyles';
import { fetchNps } from '../npsSlice';

/** The feedback form of one order or store bill, opened by a link. */
export function Nps() {
  const styles = npsStyles(usePalette());
  const { dispatch, getState } = useAppStore();
  const { params } = getRouteParams<'Nps'>();
  const { npsParams, npsData, isFetchNpsDataLoading, npsRefusal } = useAppSelector((state) => state.Nps);
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  // Values in the store go before those of the route, and `||` lets an empty one fall through to
  // the next.
  const formType = npsParams?.form_type || params?.form_type || '';
  const order_number = npsParams?.order_number || params?.order_number || '';
  const source = npsParams?.source || params?.source || '';

  // The token is read at the time of the call rather than subscribed to, so a new token does not
  // change `load` and start another request. A new order number or form type does.
  const load = useCallback(() => {
    dispatch(fetchNps({ order_number, formType, jwtToken: getState().login.loginAccessToken }));
  }, [dispatch, getState, order_number, formType]);
  // A layout effect, so that an earlier order's form does not flash.
  useLayoutEffect(load, [load]);

  // The order of the checks matters. Loading comes first, so that a form kept from before is not
  // shown during a new request.
  function renderBody() {
    if (isFetchNpsDataLoading) {
      const uri = isDark ? imgUrls.logoDarkLoader : imgUrls.logoLoader;
      return (
        <View style={styles.loader}>
          <Image uri={uri} width={s(100)} height={s(100)} accessibilityLabel="Loading" />
        </View>
      );
    }
    if (npsData) return <NpsBody form={npsData} formType={formType} source={source} />;
    // Without a refusal the load itself failed, and trying again may help. A refusal gets its own
    // text and no retry button.
    if (!npsRefusal) return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={load} />;
    return (
      <Text variant="textRegular14" role="alert" style={styles.refusal}>
        {npsRefusal}
        {'\n'}Check the link, and that you are logged in with the number that made the purchase.
      </Text>
    );
  }

  return (
    <View style={styles.screen}>
      <NavHeader
        headerTitle="RATE YOUR EXPERIENCE"
        titleVariant="title3"
        headerLeft={false}
        rightIconProps={{
          accessibilityLabel: 'Close the form',
          svgIconProps: { name: svgIconsName.CrossSvg, width: s(24), height: s(24) },
          onPress: goBack,
        }}
      />
      {renderBody()}
    </View>
  );
}
