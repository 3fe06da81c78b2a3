import http from 'node:http';
import { act, screen } from '@testing-library/react-native';
import { ActivityIndicator, Alert, View as NativeView, ScrollView } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { second } from '#/core/utils/timeUnits';
import { Spinner } from '#/ui/atoms/Image/Spinner';
import { Shimmer } from '#/ui/atoms/Shimmer/Shimmer';

type Control = { name: string; role: string; node: ReactTestInstance };

/** What a shopper can see or hear. Covered screens are left out. */
export type View = {
  texts: string[];
  controls: Control[];
  /** The components around each loading indicator. */
  placeholders: string[];
  webPages: ReactTestInstance[];
  measured: ReactTestInstance[];
  scrollers: ReactTestInstance[];
};

const textOf = (node: ReactTestInstance | string): string =>
  typeof node === 'string' ? node : node.children.map(textOf).join('');

const isHidden = ({ props }: ReactTestInstance) =>
  props['aria-hidden'] || props.importantForAccessibility === 'no-hide-descendants';

function ownersOf(node: ReactTestInstance | null): string[] {
  if (!node) return [];
  const name = typeof node.type === 'function' ? node.type.name : '';
  return [...(/^(View|Text|ScrollView|)$/.test(name) ? [] : [name]), ...ownersOf(node.parent)];
}

/** One walk over the tree, because role queries take seconds on the large screens. */
export function look(): View {
  const view: View = { texts: [], controls: [], placeholders: [], webPages: [], measured: [], scrollers: [] };
  function visit(node: ReactTestInstance | string) {
    if (typeof node === 'string') return;
    const { type, props } = node;
    const isHost = typeof type === 'string';
    const label = props.accessibilityLabel ?? props['aria-label'];
    if (isHost && isHidden(node)) return;
    // Images and videos never load here, so their spinners do not count.
    if (type === Spinner) return;
    // This one stays at the end of a list for as long as there is another page.
    if (/^Loading more/.test(label)) return;
    const isBusy = isHost && (props.accessibilityState?.busy || props['aria-busy']);
    if (type === Shimmer || type === ActivityIndicator || isBusy || (isHost && /^Loading/.test(label)))
      view.placeholders.push(ownersOf(node).slice(0, 3).join(' in '));
    if (isHost) {
      const role = props.accessibilityRole ?? props.role;
      const isDisabled = props.accessibilityState?.disabled;
      if (props.onClick && !isDisabled) view.controls.push({ name: label ?? textOf(node), role, node });
      if (`${type}` === 'RCTScrollView' && !props.horizontal) view.scrollers.push(node);
      if (props.onLayout) view.measured.push(node);
      if (`${type}` === 'WebView') view.webPages.push(node);
      if (`${type}` === 'Text') view.texts.push(textOf(node));
      for (const text of [label, props.placeholder, props.value, [props.source].flat()[0]?.uri])
        if (typeof text === 'string') view.texts.push(text);
    }
    node.children.forEach(visit);
  }
  visit(screen.UNSAFE_root);
  for (const [title, message] of jest.mocked(Alert.alert).mock.calls) view.texts.push(title, message ?? '');
  return view;
}

const size = { width: 360, height: 760 };
const layoutEvent = (height: number) => ({
  persist() {},
  nativeEvent: { layout: { x: 0, y: 0, ...size, height } },
});
const scrollEvent = {
  timeStamp: 0,
  nativeEvent: {
    contentOffset: { x: 0, y: 1 },
    layoutMeasurement: size,
    contentSize: { ...size, height: 9000 },
  },
};

/** Stops the clock on a Wednesday at 12:30 in India, when stores are open and quick delivery runs. */
export function stopClock() {
  const now = new Date('2026-03-04T07:00:00Z');
  jest.useFakeTimers({ now, doNotFake: ['nextTick', 'setImmediate', 'clearImmediate', 'queueMicrotask'] });
}

const realRequest = http.request;
const nextTurn = () => new Promise((resolve) => setImmediate(resolve));

/**
 * Stands in for the phone's clock, layout and web views. Requests are real, but timers are fake and only advance while
 * no response is due, so a test passes retry delays and timeouts at once and does not depend on the machine's speed.
 */
export function startDevice() {
  stopClock();
  jest.spyOn(Alert, 'alert').mockImplementation();
  // Every part of a feed is at its top, so that sections which load on scrolling do load.
  Object.assign(ScrollView.prototype, { getInnerViewRef: () => ({}) });
  Object.assign(NativeView.prototype, {
    measureLayout: (_: unknown, onMeasured: (x: number, y: number) => void) =>
      queueMicrotask(() => onMeasured(0, 0)),
  });

  const open = new Set<http.ClientRequest>();
  /** Requests that get no response, and views that have had their native event. */
  const settled = new WeakSet<object>();
  const device = {
    /** Whether a request is known to get no response. */
    hangs: (_request: string) => false,
    arePagesDown: false,
    /** Called with every state of the screen that lasts. */
    onView: (_view: View) => {},
    /** A request has neither been answered nor timed out. */
    isWaiting: () => open.size > 0,
    wait,
    stop() {
      for (const request of open) request.destroy();
      spy.mockRestore();
      jest.useRealTimers();
    },
  };

  const spy = jest.spyOn(http, 'request').mockImplementation((...args) => {
    const request = realRequest(...args);
    if (device.hangs(`${request.method} ${request.path}`)) settled.add(request);
    open.add(request);
    return request.on('close', () => open.delete(request));
  });
  const isResponseDue = () => [...open].some((request) => !settled.has(request));

  async function receiveResponses() {
    // A response can start the next request a few turns later.
    for (let quietTurns = 0; quietTurns < 3; quietTurns = isResponseDue() ? 0 : quietTurns + 1)
      await act(nextTurn);
  }

  /** Returns whether there was anything new to send. */
  function sendNativeEvents(view: View) {
    const [measured, webPages] = [view.measured, view.webPages].map((nodes) =>
      nodes.filter((node) => !settled.has(node)),
    );
    if (!measured.length && !webPages.length) return false;
    for (const node of [...measured, ...webPages]) settled.add(node);
    act(() => {
      for (const node of measured)
        node.props.onLayout(layoutEvent(view.scrollers.includes(node) ? size.height : 300));
      for (const { props } of view.scrollers) props.onScroll?.(scrollEvent);
      for (const { props } of webPages) {
        if (device.arePagesDown) props.onHttpError({ nativeEvent: { statusCode: 500 } });
        else props.onLoad({ nativeEvent: { url: props.source.uri } });
      }
    });
    return true;
  }

  /** Advances the clock step by step until `isDone`, or for `seconds`. */
  async function wait(seconds: number, isDone: (view: View) => unknown = () => false) {
    for (let passed = 0, step = 0.25; ; passed += step, step = Math.min(2 * step, 4)) {
      await receiveResponses();
      let view = look();
      if (sendNativeEvents(view)) {
        await receiveResponses();
        view = look();
      }
      device.onView(view);
      if (passed >= seconds || (passed > 0 && isDone(view))) return view;
      act(() => jest.advanceTimersByTime(step * second));
    }
  }

  return device;
}
