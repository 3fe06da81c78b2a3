import { useEffect, useState } from 'react';

const turnTime = 3000;

/**
 * Cycles through `turns` items; returns the current index and whether it is fading out. Does not cycle with
 * fewer than two items.
 */
export function useTurns(turns: number, fadeTime: number) {
  const [{ turn, isFading }, setState] = useState({ turn: 0, isFading: false });

  useEffect(() => {
    if (turns < 2) return;
    const timer = setTimeout(
      () => setState({ turn: isFading ? (turn + 1) % turns : turn, isFading: !isFading }),
      isFading ? fadeTime : turnTime,
    );
    return () => clearTimeout(timer);
  }, [turns, fadeTime, turn, isFading]);

  return { turn, isFading: isFading && turns > 1 };
}
