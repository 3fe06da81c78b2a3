import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { eventName } from '#/core/analytics';
import { isScreenFocused } from '#/core/navigation';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { CreatorsHeader } from '../components/CreatorsHeader';
import { GigCarousel } from '../components/GigCarousel';
import { GigList } from '../components/GigList';
import { FaqsAndHelpAndSupport, HowItWorks } from '../components/HomeCards';
import { openGig } from '../openGig';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { useCreatorsGigs } from '../useCreatorsGigs';
import { useViewEvent } from '../useViewEvent';

type HomeRoute = { Home: { id?: string } | undefined };

/** Opens the application or gig that a link named, then clears the parameter so that going back does not reopen it. */
function useLinkedGig(areNewGigsLoading: boolean) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<NavigationProp<HomeRoute, 'Home'>>();
  const linkedId = useRoute<RouteProp<HomeRoute>>().params?.id;
  const isFocused = isScreenFocused();
  const application = useAppSelector((state) => state.creators.openGigList.find(({ id }) => id === linkedId));
  const newGig = useAppSelector((state) => state.creators.newGigList.find(({ id }) => id === linkedId));
  // The list of an earlier visit may still hold a gig that has been applied for since.
  const gig = application?.gig ?? (areNewGigsLoading ? undefined : newGig);

  useEffect(() => {
    if (!gig || !isFocused) return;
    // Not at once: the browser's history has an entry for the tabs only if they were in front on their own.
    const timer = setTimeout(() => {
      navigation.setParams({ id: undefined });
      openGig(dispatch, gig, application?.id);
    });
    return () => clearTimeout(timer);
  }, [gig, application, isFocused, navigation, dispatch]);
}

export function CreatorsHomePage() {
  const copy = useCreatorsCopy();
  const newGigList = useAppSelector((state) => state.creators.newGigList);
  const { isGigCarouselLoading, hasFailed, reload } = useCreatorsGigs();
  useViewEvent(eventName.cp_view_home);
  useLinkedGig(isGigCarouselLoading);
  return (
    <CreatorsHeader title={copy.creators_gig_home_title} showShopFloatingButton>
      <ScrollView showsVerticalScrollIndicator={false}>
        <GigList fromHome />
        <GigCarousel
          data={newGigList}
          isLoading={isGigCarouselLoading}
          hasFailed={hasFailed}
          onRetry={reload}
        />
        <HowItWorks />
        <FaqsAndHelpAndSupport />
      </ScrollView>
    </CreatorsHeader>
  );
}
