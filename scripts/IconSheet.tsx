import { configureStore } from '@reduxjs/toolkit';
import { useLayoutEffect, useRef, useState } from 'react';
import { AppRegistry } from 'react-native';
import { Provider } from 'react-redux';
import { type Palette, themes } from '#/core/theme';
import { iconNames } from '#/core/vocabulary/icons';
import { type IconName, SvgIcon } from '#/icons';

/** Icons with a larger canvas are displayed much smaller in the app. */
const largestCanvas = 300;

function Sample({ name }: { name: IconName }) {
  const box = useRef<HTMLDivElement>(null);
  const [own, setOwn] = useState<{ width: number; height: number }>();
  useLayoutEffect(() => {
    const canvas = box.current?.querySelector('svg')?.viewBox.baseVal;
    const sized = canvas && canvas.width > 0 && canvas.width < largestCanvas;
    setOwn(sized ? { width: canvas.width, height: canvas.height } : { width: 24, height: 24 });
  }, []);

  const large = own && Math.max(own.width, own.height) > 60;
  return (
    <div className="sample">
      <div className="sizes" ref={box}>
        {!large && <SvgIcon name={name} width={16} height={16} />}
        <SvgIcon name={name} {...own} />
        {own && !large && <SvgIcon name={name} width={own.width * 2} height={own.height * 2} />}
      </div>
      <small>{name}</small>
    </div>
  );
}

function Panel({ palette, ground, names }: { palette: Palette; ground: string; names: IconName[] }) {
  const store = configureStore({ reducer: { theme: () => ({ palette }) } });
  return (
    <Provider store={store}>
      <section style={{ background: ground, color: palette.primaryText }}>
        {names.map((name) => (
          <Sample key={name} name={name} />
        ))}
      </section>
    </Provider>
  );
}

function Sheet({ names }: { names: IconName[] }) {
  return (
    <>
      <Panel palette={themes.light} ground={themes.light.primaryBackground} names={names} />
      <Panel palette={themes.dark} ground={themes.dark.primaryBackground} names={names} />
      {/* On grey, white marks and holes show. */}
      <Panel palette={themes.light} ground="#9AA3AB" names={names} />
    </>
  );
}

AppRegistry.registerComponent('IconSheet', () => Sheet);

/** Called by `icon-sheet.ts` with the requested names; an empty array shows all icons. */
function showIcons(asked: string[]) {
  const names = Object.entries(iconNames)
    .flatMap(([family, icons]) => icons.map((name) => ({ family, name })))
    .filter(({ family, name }) => asked.length === 0 || asked.includes(family) || asked.includes(name))
    .map(({ name }) => name);
  AppRegistry.runApplication('IconSheet', {
    rootTag: document.getElementById('root'),
    initialProps: { names },
  });
}

Object.assign(window, { showIcons });
