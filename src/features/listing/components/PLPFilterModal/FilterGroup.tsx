import { View } from 'react-native';
import type { DeliverySla } from '#/core/globalSlice';
import { usePalette } from '#/core/store';
import { ms, s } from '#/core/theme';
import { screenWidth, svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, Touchable } from '#/ui';
import type { FacetValue, ListingFilters } from '../../types';
import { Choices } from '../Choices/Choices';
import { RangeSlider } from '../RangeSlider/RangeSlider';
import {
  chosenDelivery,
  chosenOrder,
  chosenValues,
  deliveryTimeData,
  max_price,
  min_price,
  priceRange,
  sortByData,
  toggleDelivery,
  toggleValue,
  withPrice,
} from './choices';
import { PLPFilterModalStyles } from './PLPFilterModalStyles';

/** Called with the new filters, and whether the product count must be refetched. */
type Choose = (filters: ListingFilters, needsCount: boolean) => void;

type GroupProps = { filters: ListingFilters; choose: Choose };

const ratings = [
  { value: '4.5', label: '4.5 stars and above', lastStar: svgIconsName.HalfRatedStar },
  { value: '4', label: '4 stars and above', lastStar: svgIconsName.UnratedStar },
];

function Ratings({ filters, choose }: GroupProps) {
  const palette = usePalette();
  const styles = PLPFilterModalStyles(palette);
  const group = 'Customer Review';
  const { RatedStar } = svgIconsName;
  return (
    <View style={styles.ratings}>
      {ratings.map(({ value, label, lastStar }) => {
        const isChosen = chosenValues(filters, group).includes(value);
        return (
          <Touchable
            key={value}
            accessibilityLabel={label}
            aria-pressed={isChosen}
            onPress={() => choose(toggleValue(filters, group, value), true)}
            style={[styles.rating, isChosen && styles.chosenRating]}
          >
            <Text variant="textLight12" style={isChosen ? styles.chosenRatingText : styles.ratingText}>
              {label}
            </Text>
            <View style={styles.stars}>
              {[RatedStar, RatedStar, RatedStar, RatedStar, lastStar].map((name, index) => (
                <SvgIcon
                  // biome-ignore lint/suspicious/noArrayIndexKey: five stars that never change
                  key={index}
                  name={name}
                  height={ms(16)}
                  width={ms(16)}
                  primaryColor={isChosen ? palette.secondaryTabIcon : palette.primaryTabIcon}
                  secondaryColor={isChosen ? palette.primaryTabIcon : palette.secondaryTabIcon}
                />
              ))}
            </View>
          </Touchable>
        );
      })}
    </View>
  );
}

function Price({ filters, choose }: GroupProps) {
  const styles = PLPFilterModalStyles(usePalette());
  const range = priceRange(filters);
  return (
    <View style={styles.price}>
      <RangeSlider
        range={range}
        limits={[min_price, max_price]}
        step={5}
        length={screenWidth - s(48)}
        labels={['Lowest price', 'Highest price']}
        onChange={(end, price, isAtRest) =>
          choose(withPrice(filters, end ? 'price_max' : 'price_min', price), isAtRest)
        }
      />
      <View style={styles.prices}>
        {range.map((price, end) => (
          <Text key={end ? 'high' : 'low'} variant="textLight12">
            ₹ {price}
          </Text>
        ))}
      </View>
    </View>
  );
}

type FilterGroupProps = GroupProps & {
  group: string;
  values: readonly FacetValue[];
  deliverySla: DeliverySla;
};

/** The choices of one group of the filter sheet. */
export function FilterGroup({ group, values, deliverySla, filters, choose }: FilterGroupProps) {
  switch (group) {
    case 'Customer Review':
      return <Ratings filters={filters} choose={choose} />;
    case 'price':
      return <Price filters={filters} choose={choose} />;
    case 'sort by':
      return (
        <Choices
          options={sortByData.map(({ label, params }) => ({
            label,
            isChosen: label === chosenOrder(filters),
            onPress: () => choose({ ...filters, ...params }, false),
          }))}
        />
      );
    case 'delivery time':
      return (
        <Choices
          options={deliveryTimeData(deliverySla).map((option) => ({
            label: option.label,
            isChosen: option.label === chosenDelivery(filters, deliverySla),
            onPress: () => {
              const wanted = toggleDelivery(filters, option);
              // The count is hidden while a delivery time is chosen.
              choose(wanted, wanted.quick_com === undefined);
            },
          }))}
        />
      );
    default:
      return (
        <Choices
          options={values.map(({ attribute_value: value }) => ({
            label: value,
            isChosen: chosenValues(filters, group).includes(value),
            onPress: () => choose(toggleValue(filters, group, value), true),
          }))}
        />
      );
  }
}
