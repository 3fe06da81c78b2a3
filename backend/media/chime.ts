/**
 * Synthesises a short bell sound and packs it into a WAV file in memory. ringChime writes a
 * 44-byte header, then asks soundAt for the level at each sample's time and stores it as a signed
 * 16-bit number. These constants give 39,690 samples, so 79,424 bytes.
 */
const rate = 22_050;
const seconds = 1.8;

/** Three consecutive bell notes. */
const notes = [
  { pitch: 523.25, from: 0 },
  { pitch: 659.25, from: 0.13 },
  { pitch: 1046.5, from: 0.26 },
];

/** A bell's overtones; the higher ones decay faster. */
const partials = [
  { times: 1, loud: 1, fades: 3 },
  { times: 2.76, loud: 0.32, fades: 7 },
  { times: 5.4, loud: 0.1, fades: 14 },
];

function soundAt(time: number) {
  let sound = 0;
  for (const { pitch, from } of notes) {
    const age = time - from;
    if (age < 0) continue;
    // Rising over 4 ms instead of jumping to full level avoids a click when a note starts.
    const strike = Math.min(1, age / 0.004);
    for (const { times, loud, fades } of partials) {
      sound += strike * loud * Math.exp(-fades * age) * Math.sin(2 * Math.PI * pitch * times * age);
    }
  }
  const end = Math.min(1, (seconds - time) / 0.1);
  // The factor keeps the sum within 16 bits: three notes whose partials add up to 1.42 reach at
  // most 4.26, and 4.26 × 0.22 is about 0.94. Larger sums could make writeInt16LE throw.
  return sound * end * 0.22;
}

/** The sound of the thank-you page, as a WAV file. */
export function ringChime(): Buffer {
  const samples = Math.floor(rate * seconds);
  const file = Buffer.alloc(44 + samples * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20); // PCM
  file.writeUInt16LE(1, 22); // one channel
  file.writeUInt32LE(rate, 24);
  file.writeUInt32LE(rate * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34); // bits per sample
  file.write('data', 36);
  file.writeUInt32LE(samples * 2, 40);
  for (let sample = 0; sample < samples; sample += 1) {
    file.writeInt16LE(Math.round(soundAt(sample / rate) * 32_767), 44 + sample * 2);
  }
  return file;
}
