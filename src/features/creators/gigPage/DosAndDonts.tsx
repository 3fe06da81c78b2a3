/*
 * Shows a gig's rules in one collapsible list, the things to do first and the things to avoid
 * after them. Both lists are merged into rows of the same shape, so a single layout draws them and
 * only the icon and its spoken label differ.
 */
import { View } from 'react-native';
import { eventName } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text } from '#/ui';
import { CreatorsCollapsible } from '../components/CreatorsCollapsible';
import type { Gig } from '../types';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { GigDescriptionStyles } from './GigDescriptionStyles';
import { logOpening } from './logOpening';

export function DosAndDonts({ data, isOpen = true }: { data: Gig['dosAndDonts']; isOpen?: boolean }) {
  const styles = GigDescriptionStyles(usePalette());
  const copy = useCreatorsCopy();
  // The kind is read out in place of the icon and is also part of the row's key. The same text may
  // thus appear in both lists, but not twice in one.
  const rules = [
    ...data.dos.map((text) => ({ text, kind: 'Do', icon: svgIconsName.CheckMarkSvg })),
    ...data.donts.map((text) => ({ text, kind: 'Avoid', icon: svgIconsName.CircleSvg })),
  ];
  // Without rules there is no box at all, not even a title. The hooks stay above this return so
  // that they run on every render.
  if (!rules.length) return null;
  return (
    <CreatorsCollapsible
      title={copy.creators_gig_dos_and_donts_title}
      expanded={isOpen}
      callback={logOpening(eventName.gig_detail_tap_dos_donts)}
    >
      <View style={styles.stack}>
        {rules.map(({ text, kind, icon }) => (
          <View key={kind + text} style={styles.rule}>
            <View accessible role="img" aria-label={kind} style={styles.ruleIcon}>
              <SvgIcon name={icon} width={16} height={16} />
            </View>
            <Text variant="textRegular12" style={styles.fill}>
              {text}
            </Text>
          </View>
        ))}
      </View>
    </CreatorsCollapsible>
  );
}
