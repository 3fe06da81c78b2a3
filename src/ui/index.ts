/**
 * All components that more than one feature shows. Screens take them from here; each is loaded when it is first
 * used, so naming one more costs nothing at start. A feature's own component that others show is named here too.
 * The kit's components import each other directly.
 */
export * from './atoms';
export * from './molecules';
export * from './organisms';
