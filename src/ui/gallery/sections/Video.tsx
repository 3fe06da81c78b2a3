/*
 * Shows video playback in and out of view, with sound and overlays, with a missing file and with
 * removal at the end. Most examples spread the same film and size, so what differs between them is
 * the flags.
 */
import { View } from 'react-native';
import { s, vs } from '#/core/theme';
import { Film } from '#/ui/atoms/Film/Film';
import { Text } from '#/ui/atoms/Text/Text';
import { Video } from '#/ui/atoms/Video/Video';
import { media } from '../goods';
import type { Example } from '../types';

const film = { uri: media('scene/it-ferry.mp4'), thumbnailUrl: media('scene/it-ferry.webp') };
const size = { width: s(170), height: vs(280) };

export const title = 'Video';
export const examples: Example[] = [
  { name: 'Playing, silent', Show: () => <Video {...film} {...size} isInViewport /> },
  {
    name: 'With sound button and shades',
    Show: () => <Video {...film} {...size} isInViewport needAudio needOverlay needTopOverlay />,
  },
  {
    name: 'Sound on: muted until the first interaction',
    // Browsers refuse to start a film with sound before the user has interacted with the page;
    // `muted={false}` brings that case about.
    Show: () => <Film uri={film.uri} playing muted={false} loop style={size} />,
  },
  { name: 'Not in view', Show: () => <Video {...film} {...size} /> },
  {
    name: 'No thumbnail, video missing',
    // Does not spread `film`, which would bring its thumbnail along.
    Show: () => <Video uri="/media/scene/none.mp4" {...size} isInViewport />,
  },
  {
    name: 'Unmounts on end',
    // Repeating is off, since a looping film has no end at which to unmount.
    Show: () => (
      <View>
        <Text>The film below leaves after it was played once.</Text>
        <Video
          {...film}
          {...size}
          isInViewport
          autoRepeat={false}
          unMountOnEnd
          handleOnUnmountOnEnd={() => true}
        />
      </View>
    ),
  },
];
