import { act, render } from '@testing-library/react-native';
import { createVideoPlayer } from 'expo-video';
import { setAppState } from '#/ui/testing';
import { Film } from './Film';

type Player = ReturnType<typeof createVideoPlayer>;

/** Rendering a film afterwards gives a function that reports a change of `playing` to it. */
function watchListeners(player: Player) {
  const listen = jest.spyOn(player, 'addListener');
  return (isPlaying: boolean) => {
    const [, listener] = listen.mock.calls.findLast(([event]) => event === 'playingChange') ?? [];
    (listener as (change: { isPlaying: boolean }) => void)({ isPlaying });
  };
}

test.each([
  ['loading', [0, 0]],
  ['readyToPlay', [1, 0]],
  ['error', [0, 1]],
])('a player whose status is already "%s" on mount is reported as such', (status, calls) => {
  // The mock has one shared player.
  Object.assign(createVideoPlayer(null), { status });
  const [onLoad, onError] = [jest.fn(), jest.fn()];
  render(<Film uri="look.mp4" playing muted onLoad={onLoad} onError={onError} />);
  expect([onLoad, onError].map((callback) => callback.mock.calls.length)).toEqual(calls);
});

test.each<[string, string, () => void, number]>([
  ["another app's sound", 'readyToPlay', () => {}, 1],
  ['buffering', 'loading', () => {}, 0],
  ['the end of the video', 'idle', () => {}, 0],
  ['the app going to the background', 'readyToPlay', () => setAppState('background'), 0],
])('a pause by %s', (_, status, follows, calls) => {
  jest.useFakeTimers();
  const player = Object.assign(createVideoPlayer(null), { status, playing: false });
  const play = jest.spyOn(player, 'play');
  const report = watchListeners(player);
  const onInterrupted = jest.fn();
  const film = (muted: boolean) => (
    <Film uri="look.mp4" playing muted={muted} onInterrupted={onInterrupted} />
  );
  const { rerender } = render(film(false));
  report(false);
  follows();
  act(() => jest.advanceTimersByTime(1000));
  expect(onInterrupted).toHaveBeenCalledTimes(calls);
  play.mockClear();
  rerender(film(true));
  expect(play).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test('only a film that plays with sound keeps the screen on', () => {
  const player = Object.assign(createVideoPlayer(null), { playing: true, keepScreenOnWhilePlaying: true });
  const report = watchListeners(player);
  const { rerender } = render(<Film uri="look.mp4" playing muted />);
  expect(player.keepScreenOnWhilePlaying).toBe(false);
  rerender(<Film uri="look.mp4" playing muted={false} />);
  expect(player.keepScreenOnWhilePlaying).toBe(true);
  report(false);
  expect(player.keepScreenOnWhilePlaying).toBe(false);
});
