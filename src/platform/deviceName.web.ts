export const device = { brand: 'browser', name: 'unknown' };
