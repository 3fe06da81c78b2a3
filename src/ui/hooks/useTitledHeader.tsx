import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { NavHeader } from '../molecules/NavHeader/NavHeader';

/** Writes a title into the header that the stack draws above the calling screen, and leaves out its search button. */
export function useTitledHeader(headerTitle: string) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({ header: () => <NavHeader headerTitle={headerTitle} headerRight={false} /> });
  }, [navigation, headerTitle]);
}
