/*
 * Draws an empty or error state from one data record: picture, title, description, optional
 * trending searches and up to two buttons. The record is looked up by type and user id, then
 * overlaid with the caller's retry and close actions before the parts render from it. Because the
 * user id comes from the store, signing in while the screen is open updates the texts and buttons
 * of types that distinguish the two cases.
 */
import { ScrollView, View } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { SvgIcon } from '#/icons';
import { Image } from '#/ui/atoms/Image/Image';
import { Text } from '#/ui/atoms/Text/Text';
import { TextButton } from '#/ui/atoms/TextButton/TextButton';
import { Touchable } from '#/ui/atoms/Touchable/Touchable';
import { Chips } from '#/ui/molecules/Chips/Chips';
import { NavHeader } from '#/ui/molecules/NavHeader/NavHeader';
import { ErrorScreenStyles } from './ErrorScreenStyles';
import { type ErrorScreenData, getErrorScreenData } from './errorScreens';

export type ErrorScreenProps = {
  /** One of `errorScreenTypes`. */
  type: string;
  /** Adds a "Try again" button. */
  onRetry?: () => void;
  /** Adds a "Close" button, for screens with no other exit. */
  onClose?: () => void;
};

/**
 * With neither an image nor an icon, the empty view remains and its margins still space the title
 * from the top.
 */
function Picture({ imgUri, svgName }: ErrorScreenData) {
  const styles = ErrorScreenStyles(usePalette());
  return (
    <View style={styles.picture}>
      {imgUri ? (
        <Image uri={imgUri} height={vs(230)} width={s(230)} resizeMode="cover" />
      ) : (
        svgName && <SvgIcon name={svgName} />
      )}
    </View>
  );
}

/**
 * The link has no handler of its own. It runs the primary action, which works even for types that
 * set no primary button title and so show no button.
 */
function Description({ description, link, onPressPrimaryButton }: ErrorScreenData) {
  const styles = ErrorScreenStyles(usePalette());
  const text = (
    <Text variant="textRegular12" style={styles.description}>
      {description}
      {!!link && (
        <Text variant="textMedium12" style={styles.link}>
          {link}
        </Text>
      )}
    </Text>
  );
  // The link alone is too small a touch target, so the whole description is pressable.
  return link ? <Touchable onPress={onPressPrimaryButton}>{text}</Touchable> : text;
}

/**
 * A separate component, so that only screens showing the chips subscribe to the top searches.
 */
function TrendingSearches() {
  return <Chips chipsData={useAppSelector((state) => state.search.topSearches)} wrap capitalizeChips />;
}

/** Full-screen empty or error state with a message and actions. */
export function ErrorScreen({ type, onRetry, onClose }: ErrorScreenProps) {
  const palette = usePalette();
  const styles = ErrorScreenStyles(palette);
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.global.userId);
  // An unknown type yields a generic error record, so there is always a title to show.
  const known = getErrorScreenData(type, userId, dispatch);
  // Later spreads win, so a callback replaces both the title and the handler of its button; a
  // missing callback adds nothing. The load error type defines no buttons, so there they come from
  // these callbacks alone.
  const data: ErrorScreenData = {
    ...known,
    ...(onRetry && { primaryButtonTitle: 'Try again', onPressPrimaryButton: onRetry }),
    ...(onClose && { secondaryButtonTitle: 'Close', onPressSecondaryButton: onClose }),
  };

  // Long searches can need more lines than a small phone has room for.
  const Message = data.showTrendingChips ? ScrollView : View;

  // The buttons sit outside Message, so they stay in place while a long list of searches scrolls.
  return (
    <View style={styles.screen}>
      {data.showHeader && <NavHeader headerRight={false} />}
      <View style={styles.column}>
        <Message style={styles.message}>
          <Picture {...data} />
          <Text variant="title2" uppercase accessibilityRole="header" style={styles.title}>
            {data.title}
          </Text>
          <Description {...data} />
          {data.showTrendingChips && <TrendingSearches />}
        </Message>
        <View style={styles.buttons}>
          {!!data.secondaryButtonTitle && (
            <TextButton
              title={data.secondaryButtonTitle}
              color={palette.primaryText}
              textColor={palette.primaryText}
              onPress={data.onPressSecondaryButton}
              style={styles.button}
            />
          )}
          {!!data.primaryButtonTitle && (
            <TextButton
              variant="contained"
              title={data.primaryButtonTitle}
              color={palette.primaryText}
              textColor={palette.primaryBackground}
              onPress={data.onPressPrimaryButton}
              style={[styles.button, styles.lastButton]}
            />
          )}
        </View>
      </View>
    </View>
  );
}
