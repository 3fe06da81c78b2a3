import { type Destination, getRouteName, isInFront, navigate, push, type reset } from '.';

// `npm run types` checks this file: it fails when a line marked as an error compiles.
test('wrong names and parameters do not compile', () => {
  navigate('PDP', { productId: 1 });
  navigate('wtwStack', { screen: 'WTW', params: { isWTW: true } });
  // @ts-expect-error: unknown name
  navigate('Paymnet');
  // @ts-expect-error: missing parameters
  navigate('PDP');
  // @ts-expect-error: neither an id nor a name
  push('PDP', {});
  // @ts-expect-error: parameters of another route
  push('SaleHome', { productId: 1 });
  // @ts-expect-error: one of the possible routes needs parameters
  navigate(getRouteName() ? 'home' : 'PDP');
  // @ts-expect-error: wrong type in a nested screen's parameters
  navigate('wtwStack', { screen: 'WTW', params: { isWTW: 'yes' } });
  // @ts-expect-error: misspelt parameter
  isInFront('PDP', { productID: 1 });
  // @ts-expect-error: missing parameters
  ['PDP'] satisfies Parameters<typeof reset<'PDP'>>;
  // @ts-expect-error: parameters of another route
  ({ name: 'XCoins', params: { productId: 1 } }) satisfies Destination;
});
