import { type AudioPlayer, createAudioPlayer } from 'expo-audio';

let player: AudioPlayer | undefined;

/** Plays a short sound from a URL. Each sound releases the player of the one before. */
export async function playSound(uri: string) {
  player?.release();
  player = createAudioPlayer({ uri });
  player.play();
}
