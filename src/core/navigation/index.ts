export {
  getRouteName,
  getRouteParams,
  goBack,
  isScreenFocused,
  navigate,
  navigationRef,
  onScreenFocus,
  pop,
  push,
  type RouteParams,
  reset,
} from './service';
