/*
 * Checks that a tooltip shows twice and is then held back, even if the stored counts are
 * malformed. Each case first writes its own counts.
 */
import { setLocalStorage } from '#/core/storage';
import { keysOfAsyncStorage as keys } from '#/core/vocabulary';
import { incrementTooltipCount, shouldShowTooltip } from './tooltips';

test.each([{}, { hint: 'twice' }, { hint: {} }, 7])(
  'a hint shows twice after the stored counts %j',
  async (counts) => {
    await setLocalStorage(keys.tooltip, keys.tooltipCount, counts);
    for (const isShown of [true, true, false]) {
      expect(await shouldShowTooltip('hint')).toBe(isShown);
      await incrementTooltipCount('hint');
    }
  },
);
