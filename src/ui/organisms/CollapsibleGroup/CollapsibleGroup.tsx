import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { addFirebaseEvent } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { Text } from '#/ui/atoms/Text/Text';
import { Touchable } from '#/ui/atoms/Touchable/Touchable';
import { shieldSecondTap } from '#/ui/hooks/TapShield';
import { Collapsible, type CollapsibleProps } from '#/ui/molecules/Collapsible/Collapsible';
import { CollapsibleGroupStyles } from './CollapsibleGroupStyles';
import { useOpenedInView } from './useOpenedInView';

/** An object with a title field, or a `[name, values]` pair. */
type AnyEntry = object;

type ForwardedProps = Pick<
  CollapsibleProps,
  | 'childrenContainerStyle'
  | 'titleVariant'
  | 'expandedTitleVariant'
  | 'isUpperCase'
  | 'isAnimatedTitle'
  | 'usePlusMinus'
>;

export type CollapsibleGroupProps<Entry extends AnyEntry> = ForwardedProps & {
  data?: readonly Entry[] | null;
  /** Field used as the entry's title and key; 0 for pairs. */
  titleKey: keyof Entry | 0;
  /** Renders an entry's body; `isListExpanded` is its value in `expandedLists`. */
  children: (entry: Entry, isListExpanded: boolean) => ReactNode;
  /** At most one section is open. */
  accordion?: boolean;
  expandByDefault?: boolean;
  getExpandedByDefault?: (entry: Entry) => boolean;
  displayCount?: boolean;
  getCount?: (entry: Entry) => number;
  /** Called with the open sections on mount and on every change; not updated in accordion mode. */
  handleOnCollapseOpen?: (open: Record<string, boolean>) => void;
  /** Adds "View More" to long value lists. The parent controls it through `expandedLists`. */
  isViewAll?: boolean;
  expandedLists?: Record<string, boolean | undefined>;
  toggleExpandList?: (title: string) => void;
  /** Logs an entry's `GAEventName` when it opens; in accordion mode also when it closes. */
  logExpansions?: boolean;
  ListHeaderComponent?: ComponentType;
  containerStyle?: StyleProp<ViewStyle>;
  showVerticalScroll?: boolean;
  bounces?: boolean;
};

/** The longest list of values that shows no "View More". */
const maxValues = 10;

const fieldOf = (entry: AnyEntry, name: PropertyKey) => (entry as Record<PropertyKey, unknown>)[name];

const hasMore = (entry: AnyEntry) =>
  Array.isArray(entry) && entry[0] !== 'price' && Array.isArray(entry[1]) && entry[1].length > maxValues;

/** Corrects the API's misspelling of one filter name. */
const fixSpelling = (title: string) => (title === 'occassion' ? 'occasion' : title);

/** Initial state: every entry collapsed, keyed by name. */
export const getExpandedItemData = (data?: readonly AnyEntry[] | null): Record<string, boolean> =>
  Object.fromEntries(
    (data ?? []).flatMap((entry) => {
      const name = fieldOf(entry, 'name');
      return name === undefined ? [] : [[String(name), false]];
    }),
  );

/** Scrollable list of collapsible sections. */
export function CollapsibleGroup<Entry extends AnyEntry>({
  data,
  titleKey,
  children,
  accordion = false,
  expandByDefault = false,
  getExpandedByDefault,
  displayCount = false,
  getCount,
  handleOnCollapseOpen,
  isViewAll = false,
  expandedLists = {},
  toggleExpandList,
  logExpansions = false,
  ListHeaderComponent,
  containerStyle,
  showVerticalScroll = false,
  bounces = false,
  ...section
}: CollapsibleGroupProps<Entry>) {
  const styles = CollapsibleGroupStyles(usePalette());
  const [open, setOpen] = useState(() => getExpandedItemData(data));
  const [openOne, setOpenOne] = useState('');

  const onOpenChangeRef = useLatest(handleOnCollapseOpen);
  useEffect(() => {
    onOpenChangeRef.current?.(open);
  }, [open, onOpenChangeRef]);

  const { scrollerProps, setOpened, onSectionLayout } = useOpenedInView();
  const toggle = (entry: Entry, title: string, isExpanded: boolean) => {
    setOpened(isExpanded ? undefined : title);
    const event = fieldOf(entry, 'GAEventName');
    if (logExpansions && event && (accordion || !open[title])) addFirebaseEvent(String(event));
    if (accordion) {
      setOpenOne((current) => (current === title ? '' : title));
      // The section above closes, and the next header moves under the finger.
      shieldSecondTap();
    } else setOpen((current) => ({ ...current, [title]: !current[title] }));
  };

  return (
    <ScrollView
      bounces={bounces}
      showsVerticalScrollIndicator={showVerticalScroll}
      style={containerStyle}
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      {...scrollerProps}
    >
      {ListHeaderComponent && <ListHeaderComponent />}
      {data?.map((entry) => {
        const title = String(fieldOf(entry, titleKey));
        const isExpanded = accordion ? openOne === title : !!open[title];
        const isListExpanded = !!expandedLists[title];
        return (
          <View key={title} onLayout={onSectionLayout(title)}>
            <Collapsible
              {...section}
              title={fixSpelling(title)}
              count={displayCount ? getCount?.(entry) : 0}
              isExpanded={isExpanded}
              expandedByDefault={expandByDefault && !!getExpandedByDefault?.(entry)}
              callback={() => toggle(entry, title, isExpanded)}
            >
              {isExpanded && children(entry, isListExpanded)}
              {isViewAll && hasMore(entry) && (
                <Touchable
                  onPress={() => toggleExpandList?.(title)}
                  hitSlop={{ top: 13, bottom: 13, left: 16, right: 16 }}
                  style={styles.viewAll}
                >
                  <Text variant="textLight12" style={styles.viewAllText}>
                    {isListExpanded ? stringConstants.ViewLess : stringConstants.ViewMore}
                  </Text>
                </Touchable>
              )}
            </Collapsible>
          </View>
        );
      })}
    </ScrollView>
  );
}
