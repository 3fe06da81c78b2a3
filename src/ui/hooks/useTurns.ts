import { useEffect, useState } from 'react';

const turnTime = 3000;

/**
 * For things that take turns in one place: which turn it is, and whether its content is just fading out for the next.
 * With less than two turns nothing moves.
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
