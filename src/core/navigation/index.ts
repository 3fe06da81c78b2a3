export type {
  Destination,
  ParamsArgument,
  PlainRouteName,
  RouteName,
  RouteParams,
  TabName,
} from './routeParams';
export {
  closeScreens,
  getRouteName,
  getRouteParams,
  getTabName,
  goBack,
  isInFront,
  isScreenFocused,
  navigate,
  navigateToDestination,
  navigationRef,
  onScreenFocus,
  pop,
  push,
  reset,
} from './service';
