import { render } from '@testing-library/react-native';
import { createVideoPlayer } from 'expo-video';
import { Film } from './Film';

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
