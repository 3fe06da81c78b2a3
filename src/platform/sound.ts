import { createAudioPlayer } from 'expo-audio';

/** A player whose sound never loads reports no end, so it is released by time. */
const longestSound = 15_000;

/** Plays a short sound from a URL. */
export async function playSound(uri: string) {
  const player = createAudioPlayer({ uri });
  setTimeout(() => player.release(), longestSound);
  player.play();
}
