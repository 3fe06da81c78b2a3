import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { NavHeader } from '../molecules/NavHeader/NavHeader';

/** Sets the stack header's title for the calling screen and hides its search button. */
export function useTitledHeader(headerTitle: string) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({ header: () => <NavHeader headerTitle={headerTitle} headerRight={false} /> });
  }, [navigation, headerTitle]);
}
