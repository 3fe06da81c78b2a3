/*
 * Renders SegmentedControl with two and three options, keeping the selection in Tabs because the
 * control takes selectedIndex from its parent.
 */
import { useState } from 'react';
import { usePalette } from '#/core/store';
import { SegmentedControl } from '#/ui/atoms/SegmentedControl/SegmentedControl';
import type { Example } from '../types';

function Tabs({ options }: { options: string[] }) {
  // An index into options, so 0 preselects the first label, such as Online.
  const [selected, setSelected] = useState(0);
  const theme = usePalette();
  return (
    <SegmentedControl
      options={options}
      selectedIndex={selected}
      onSelectionChange={setSelected}
      theme={theme}
    />
  );
}

export const title = 'SegmentedControl';
export const examples: Example[] = [
  { name: 'Two', Show: () => <Tabs options={['IN THIS STYLE', 'PAIR IT WITH']} /> },
  { name: 'Three', Show: () => <Tabs options={['Online', 'In store', 'Gifts']} /> },
];
