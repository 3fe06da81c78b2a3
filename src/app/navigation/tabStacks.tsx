/*
 * Binds the shared `StackNavigator` to one route list per component, so that the tab list can hold
 * each stack as a plain component and mount it without props.
 */
import { cartStack, DiscoverStack, HomeStack, moreStack, ShopStack, wtwStack } from './routeTable';
import { StackNavigator } from './StackNavigator';

export const HomeStackNavigator = () => <StackNavigator routes={HomeStack} />;
export const DiscoverStackNavigator = () => <StackNavigator routes={DiscoverStack} />;
export const ShopStackNavigator = () => <StackNavigator routes={ShopStack} />;
export const WTWStackNavigator = () => <StackNavigator routes={wtwStack} />;
export const CartStackNavigator = () => <StackNavigator routes={cartStack} />;
export const MoreStackNavigator = () => <StackNavigator routes={moreStack} />;
