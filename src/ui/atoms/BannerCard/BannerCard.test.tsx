import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { InApp, setAppState } from '#/ui/testing';
import { Film } from '../Film/Film';
import { BannerCard, type BannerCardProps } from './BannerCard';

const inView = {
  isInViewport: true,
  isVideoInViewport: true,
  url: 'https://x.example/a',
  accessibilityLabel: 'It',
};
const show = (props: BannerCardProps) => render(<BannerCard {...inView} {...props} />, { wrapper: InApp });
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const videoProps = () => screen.UNSAFE_getByType(Film).props;

it.each([
  { name: 'a picture', props: {}, zoom: false },
  { name: 'a product’s picture', props: { fromPDP: true }, zoom: true },
  { name: 'a film', props: { mediaType: 'video', fromPDP: true }, zoom: false },
])('a tap on $name', ({ props, zoom }) => {
  const onPress = jest.fn();
  show({ ...props, onPress });
  press('It');
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(!!screen.queryByRole('button', { name: 'Close' })).toBe(zoom);
});

it('pauses the video on tap and unmutes it when those controls are enabled', () => {
  const onPress = jest.fn();
  show({ mediaType: 'video', allowVideoControls: true, allowAudioControls: true, onPress });
  expect(videoProps()).toMatchObject({ playing: true, muted: true });
  press('Turn sound on');
  expect(videoProps()).toMatchObject({ playing: true, muted: false });
  press('Pause the film');
  expect(videoProps().playing).toBe(false);
  press('Play the film');
  expect(videoProps().playing).toBe(true);
  expect(onPress).not.toHaveBeenCalled();
});

it('offers a restart after the video ends, fails or the app goes to the background', () => {
  show({ mediaType: 'video', retry: true });
  const events = {
    ended: () => videoProps().onEnd(),
    failed: () => videoProps().onError(),
    left: () => setAppState('background'),
  };
  for (const happens of Object.values(events)) {
    expect(screen.queryByRole('button', { name: 'Restart' })).toBeNull();
    act(() => happens());
    press('Restart');
    expect(videoProps().playing).toBe(true);
  }
});
