import { ActivityIndicator, FlatList, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { Chips, SvgIcon, Text, Touchable } from '#/ui';
import type { CreatorsCopy } from '../creatorsProgramMetaData';
import type { AppliedGig, GigFilter } from '../types';
import { useCreatorsActiveGigs } from '../useCreatorsActiveGigs';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { GigCard } from './GigCard';
import { GigListStyles } from './GigListStyles';
import { GigsFailed, GigsTitle, NoGigsCard } from './GigSection';

type GigChip = { name: string; value: GigFilter; displayText: string; description: string };

const GIG_LIST_CHIP_DATA = (copy: CreatorsCopy): GigChip[] => [
  {
    name: 'All',
    value: 'all',
    displayText: copy.creators_gig_home_gig_list_no_gigs_text,
    description: copy.creators_gig_home_gig_list_no_gigs_text_description,
  },
  {
    name: 'To DO',
    value: 'pending',
    displayText: copy.creators_gig_home_gig_list_to_do_text,
    description: copy.creators_gig_home_gig_list_to_do_description,
  },
  {
    name: 'In Review',
    value: 'in_progress',
    displayText: copy.creators_gig_home_gig_list_in_review_text,
    description: copy.creators_gig_home_gig_list_in_review_description,
  },
  {
    name: 'Done',
    value: 'completed',
    displayText: copy.creators_gig_home_gig_list_completed_text,
    description: copy.creators_gig_home_gig_list_completed_description,
  },
];

const cardsOnHome = 2;

const renderCard = ({ item }: { item: AppliedGig }) => (
  <GigCard key={item.id} gigItem={item.gig} gigApplicationData={item} />
);

function viewAll() {
  navigate(navigationRoutes.CreatorsBottomTab, { screen: 'Gigs' });
  addFirebaseEvent(eventName.cp_home_view_more_gig);
}

function NoGigsContainer({ isLoading, chip }: { isLoading: boolean; chip: GigChip }) {
  const palette = usePalette();
  const styles = GigListStyles(palette);
  if (isLoading) return <ActivityIndicator color={palette.primaryText} style={styles.emptyPage} />;
  return (
    <View style={styles.emptyPage}>
      <SvgIcon name={svgIconsName.NoActiveGigsSvg} width={vs(217)} height={vs(217)} />
      <Text variant="textSuper24" uppercase style={styles.centred}>
        {chip.displayText}
      </Text>
      <Text variant="textLight12" style={styles.centred}>
        {chip.description}
      </Text>
    </View>
  );
}

/** The creator's applications under status chips. `fromHome` shows the first two, and nothing without applications. */
export function GigList({ fromHome = false }: { fromHome?: boolean }) {
  const styles = GigListStyles(usePalette());
  const copy = useCreatorsCopy();
  const hasApplications = useAppSelector((state) => state.creators.openGigList.length > 0);
  const { gigsList, filter, isLoading, hasFailed, getGigListData } = useCreatorsActiveGigs();
  const chips = GIG_LIST_CHIP_DATA(copy);
  const selected = chips.find(({ value }) => value === filter?.status) ?? chips[0];

  if (fromHome && !hasApplications && !hasFailed) return null;

  const chipRow = (
    <Chips
      chipsData={chips}
      selectedChip={selected.name}
      handleChipStateChange={({ value }) => getGigListData({ status: value })}
      capitalizeChips
      chipsStyle={styles.chip}
      style={styles.chips}
    />
  );
  const failure = hasFailed ? (
    <GigsFailed message="We could not load your gigs." onRetry={() => getGigListData(filter)} />
  ) : null;

  if (!fromHome)
    return (
      <>
        {chipRow}
        <FlatList
          key={selected.value}
          data={gigsList}
          renderItem={renderCard}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
          ListHeaderComponent={failure}
          ListEmptyComponent={hasFailed ? null : <NoGigsContainer isLoading={isLoading} chip={selected} />}
        />
      </>
    );

  return (
    <View>
      <GigsTitle title={copy.creators_gig_home_gig_list_title} />
      {chipRow}
      {failure}
      {gigsList.slice(0, cardsOnHome).map((item) => renderCard({ item }))}
      {!gigsList.length && !hasFailed && (
        <NoGigsCard isLoading={isLoading} text={selected.displayText} uppercase />
      )}
      {gigsList.length > cardsOnHome && (
        <Touchable onPress={viewAll} style={styles.viewAll}>
          <Text variant="textLight12" style={styles.link}>
            {copy.creators_gig_home_gig_list_view_all_text}
          </Text>
        </Touchable>
      )}
    </View>
  );
}
