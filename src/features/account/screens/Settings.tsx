/*
 * Lists the settings rows held in the store and turns a tap into either a modal on this screen or
 * a move to another one. The row's `label` makes that choice, while its `name` is just the shown
 * text. With no rows, a message takes their place under the header.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { navigate } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { navigationRoutes as routes, stringConstants } from '#/core/vocabulary';
import { NavHeader } from '#/ui';
import { LandingPlaceholder } from '../components/LandingPlaceholder';
import { LinkRow } from '../components/LinkRow';
import { DarkModeModal } from '../components/settings/DarkModeModal';
import { DeleteModal } from '../components/settings/DeleteModal';
import { LogoutModal } from '../components/settings/LogoutModal';
import { selectSettingsList } from '../profileSlice';
import { AccountPageStyles } from './AccountPageStyles';

export function Settings() {
  const styles = AccountPageStyles(usePalette());
  const rows = useAppSelector(selectSettingsList);
  // One value stands for three modals, so two of them cannot be open together; undefined means
  // that none is.
  const [sheet, setSheet] = useState<'delete-account' | 'logout' | 'screen-mode'>();
  const closeModal = () => setSheet(undefined);

  // The comparison also narrows `label` to the values that `sheet` accepts. A label that is not
  // known here, such as one newly added to the stored rows, opens the ComingSoon screen.
  function onPressItem(label: string) {
    if (label === 'delete-account' || label === 'logout' || label === 'screen-mode') setSheet(label);
    else if (label === 'privacy') navigate(routes.PrivacyPolicy);
    else if (label === 'return-policy') navigate(routes.ReturnAndExchange);
    else navigate(routes.ComingSoon);
  }

  return (
    <View style={styles.container}>
      <NavHeader headerTitle={stringConstants.settings} headerRight={false} />
      <ScrollView>
        {rows.map(({ label, name }) => (
          <LinkRow
            key={label + name}
            title={name}
            titleStyle={styles.settingsRow}
            onPress={() => onPressItem(label)}
          />
        ))}
        {!rows.length && <LandingPlaceholder message="We could not load the settings." />}
      </ScrollView>
      <DarkModeModal showModal={sheet === 'screen-mode'} closeModal={closeModal} height={vs(332)} />
      <LogoutModal showModal={sheet === 'logout'} closeModal={closeModal} />
      <DeleteModal showModal={sheet === 'delete-account'} closeModal={closeModal} />
    </View>
  );
}
