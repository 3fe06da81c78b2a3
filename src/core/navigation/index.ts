export {
  getRouteName,
  getRouteParams,
  goBack,
  isInFront,
  isScreenFocused,
  navigate,
  navigationRef,
  onScreenFocus,
  pop,
  push,
  type RouteParams,
  reset,
} from './service';
