import { useMemo } from 'react';
import { toTitleCase } from '#/core/utils';
import { Chips } from '#/ui';
import type { ListingChip } from '../../types';

type PLPChipsProps = {
  chipsData: readonly ListingChip[];
  /** The label of the chip that is selected when the row first shows. */
  defaultChip?: string;
  handleChipStateChange: (chip: ListingChip) => void;
  isChipsLoading?: boolean;
  /** Title case instead of upper case, for the quick-delivery listing. */
  fromQuickCom?: boolean;
};

const asItIs = <Text,>(text: Text) => text;

export function PLPChips({
  chipsData,
  defaultChip,
  handleChipStateChange,
  isChipsLoading,
  fromQuickCom = false,
}: PLPChipsProps) {
  const nameOf = fromQuickCom ? toTitleCase : asItIs;
  const chips = useMemo(
    () => chipsData.map((chip) => ({ chip, name: nameOf(chip.attribute_label) })),
    [chipsData, nameOf],
  );
  return (
    <Chips
      showBottomBorder
      chipsData={chips}
      defaultChip={nameOf(defaultChip)}
      capitalizeChips={!fromQuickCom}
      isChipsLoading={isChipsLoading}
      handleChipStateChange={({ chip }) => handleChipStateChange(chip)}
    />
  );
}
