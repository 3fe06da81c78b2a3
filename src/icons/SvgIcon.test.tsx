/*
 * Renders icons by name under a Redux provider and inspects the resulting tree. Each call to draw
 * builds its own store, so a theme change in one test cannot reach another. The tests cover every
 * listed name, lookups that must find nothing, size and colour fallbacks, and a live theme switch.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { Provider } from 'react-redux';
import type { ReactTestInstance } from 'react-test-renderer';
import { s, setTheme, themeSlice, vs } from '#/core/theme';
import { type IconFamily, type IconName, iconNames } from '#/core/vocabulary/icons';
import { SvgIcon, type SvgIconProps } from './SvgIcon';

function draw(...icons: SvgIconProps[]) {
  const store = configureStore({ reducer: { theme: themeSlice.reducer } });
  const view = render(
    <Provider store={store}>
      {icons.map((icon, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
        <SvgIcon key={index} {...icon} />
      ))}
    </Provider>,
  );
  // The query variant returns an empty list when nothing matches, which the unknown names need;
  // the get variant would throw.
  const surfaces = view.UNSAFE_queryAllByType(Svg);
  return { ...view, store, surfaces };
}

/** Rendered native SVG nodes, with the ids of definitions (gradients, masks, clips, patterns). */
const hosts = (root: ReactTestInstance) =>
  root
    .findAll((node) => typeof node.type === 'string')
    .map((node) => ({ type: String(node.type), id: node.props.name }));
const isDefinition = (type: string) => /Gradient|Mask|ClipPath|Pattern|Marker/.test(type);
/**
 * Definitions must be excluded by hand: "LinearGradient" contains "Line" and "ClipPath" contains
 * "Path", so an icon with nothing but definitions would otherwise count as drawn.
 */
const isMark = (type: string) =>
  /Path|Circle|Ellipse|Rect|Line|Image|Use|Text|TSpan/.test(type) && !isDefinition(type);

test.each(Object.keys(iconNames) as IconFamily[])(
  'every icon of %s renders twice without id collisions',
  (family) => {
    for (const name of iconNames[family]) {
      // Two copies share one tree because a hard-coded id only collides when the same icon is
      // mounted twice.
      const { surfaces, unmount } = draw({ name }, { name });
      const drawn = surfaces.map((surface) => hosts(surface));
      const ids = drawn.flat().flatMap((host) => (isDefinition(host.type) ? [host.id] : []));
      // The name is part of the compared object so that a failure inside the loop tells which icon
      // broke.
      expect({
        name,
        surfaces: surfaces.length,
        empty: drawn.filter((all) => !all.some((host) => isMark(host.type))).length,
        sharedIds: ids.filter((id, index) => ids.indexOf(id) !== index),
      }).toEqual({ name, surfaces: 2, empty: 0, sharedIds: [] });
      // Automatic cleanup waits for the end of the test, so without this the trees of a whole
      // family would pile up.
      unmount();
    }
  },
);

test('icon names are unique across families', () => {
  const names = Object.values(iconNames).flat();
  expect(new Set(names).size).toBe(names.length);
});

// The last two names exist on every plain object through its prototype, so a bare property lookup
// would find something for them.
test.each([undefined, '', 'homeinactivesvg', 'HomeInactiveSvg ', 'constructor', '__proto__'])(
  'the name %p renders nothing',
  (name) => {
    expect(draw({ name: name as IconName }).toJSON()).toBeNull();
  },
);

test.each<[string, SvgIconProps, { width: number; height: number }]>([
  ['the default size', {}, { width: s(24), height: vs(24) }],
  ['the default for sizes of 0', { width: 0, height: 0 }, { width: s(24), height: vs(24) }],
  ['the default on the side not given', { height: 40 }, { width: s(24), height: 40 }],
  [
    'a size of its own',
    { name: 'WishListStatsSvg', width: 60, height: 60 },
    { width: s(28), height: vs(28) },
  ],
])('an icon takes %s', (_, props, size) => {
  // The spread comes after the name so that a row can replace SearchSvg with its own icon.
  expect(draw({ name: 'SearchSvg', ...props }).surfaces[0].props).toMatchObject(size);
});

test('uses the given colours and stroke width, falling back to the theme', () => {
  const { UNSAFE_getAllByType: all, store } = draw(
    { name: 'Grid11Svg' },
    { name: 'Grid11Svg', primaryColor: 'maroon', secondaryColor: 'rgba(0,0,0,0.8)' },
    { name: 'Grid11Svg', primaryColor: '', secondaryColor: '' },
    { name: 'CameraClickSvg', strokeWidth: 0 },
    { name: 'CameraClickSvg', strokeWidth: 2 },
  );
  // A function, because the tree has to be read again after the theme changes.
  const looks = () => {
    // Climbs from a shape to the nearest Rect or G with a truthy value for the key, as styles may
    // sit on a surrounding group.
    const inherited = (node: ReactTestInstance | null, key: string): unknown =>
      node && (((node.type === Rect || node.type === G) && node.props[key]) || inherited(node.parent, key));
    return {
      tiles: all(Rect)
        .filter((_, index) => index % 2 === 0)
        .map((tile) => [inherited(tile, 'stroke'), inherited(tile, 'fill')]),
      rings: all(Circle)
        .filter((_, index) => index % 2 === 1)
        .map((ring) => ring.props.strokeWidth),
    };
  };
  // Empty colours and a stroke width of 0 count as not given: the 0 yields the fallback 5, while 2
  // is kept.
  expect(looks()).toEqual({
    tiles: [
      ['#000', 'none'],
      ['maroon', 'rgba(0,0,0,0.8)'],
      ['#000', 'none'],
    ],
    rings: [5, 2],
  });

  // `void` drops the action that dispatch returns, so act sees a callback without a result.
  act(() => void store.dispatch(setTheme('dark')));
  expect(looks().tiles.map(([stroke]) => stroke)).toEqual(['#FFF', 'maroon', '#FFF']);
});

test('icon names are case-sensitive', () => {
  const paths = (name: IconName) =>
    draw({ name })
      .UNSAFE_getAllByType(Path)
      .map((path) => path.props.d);
  expect(paths('infoSvg')).not.toEqual(paths('InfoSvg'));
});
