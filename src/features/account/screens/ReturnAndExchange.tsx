/*
 * Shows the return policy from the store as two numbered lists, the general lines first and then
 * those for members. When both lists are empty a placeholder replaces the whole page.
 */
import { ScrollView, View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { Text } from '#/ui';
import { LandingPlaceholder } from '../components/LandingPlaceholder';
import { NumberedLine } from '../components/NumberedLine';
import { selectReturnPolicyList } from '../profileSlice';
import { AccountPageStyles } from './AccountPageStyles';

/** Only a leading "- " is a bullet marker; one inside a line, as in "5 - 7 days", is part of its text. */
const numbered = (lines: string[]) =>
  lines.map((line, index) => <NumberedLine key={line} item={line.replace(/^\s*- /, '')} index={index} />);

export function ReturnAndExchange() {
  const styles = AccountPageStyles(usePalette());
  const { general, queltox_members: forMembers } = useAppSelector(selectReturnPolicyList);

  if (!general.length && !forMembers.length) {
    return (
      <View style={styles.container}>
        <LandingPlaceholder />
      </View>
    );
  }
  // The two lists are numbered separately: `numbered` starts at index 0 on each call, so the
  // members' first line gets index 0 again. The raw lines are the React keys, so a text should
  // occur once within its list.
  return (
    <ScrollView style={styles.container} contentContainerStyle={styles.content}>
      {numbered(general)}
      <View style={styles.divider} />
      {forMembers.length > 0 && (
        <Text variant="textBold16" accessibilityRole="header" style={styles.membersHeading}>
          FOR QUELTOX MEMBERS
        </Text>
      )}
      {numbered(forMembers)}
    </ScrollView>
  );
}
