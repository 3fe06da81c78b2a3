/*
 * Draws the fixed bottom area of the gig page from the page object, which arrives spread as props.
 * The status decides what appears: `buttonOf` turns it into button props or into nothing, and
 * `asksForTerms` decides on the checkbox. The checkbox and the button meet in
 * `terms.isTnCConfirmed`, which the one toggles and the other reads before a link can be created.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, TextButton, type TextButtonProps, Touchable } from '#/ui';
import { getButtonTitle, statusForButton } from '../gigButton';
import { CreatorsGigDetailsStyles } from './CreatorsGigDetailsStyles';
import { asksForTerms } from './GigStatusContent';
import type { GigPage } from './useGigPage';

/**
 * The cases are tried in order, and undefined means that no button is drawn.
 */
function buttonOf(page: GigPage): TextButtonProps | undefined {
  const { gigItem, gigStatus, copy, terms, ownLink, mainButton } = page;
  if (gigStatus === 'Share_and_Earn') {
    const title = copy.creators_gig_share_and_earn_create_url_button_text;
    return { title, disabled: !terms.isTnCConfirmed, onPress: () => ownLink.createLink() };
  }
  const isSharing = gigStatus === 'Share_and_Earn_In_Progress';
  // While sharing is in progress the button first copies the link. Once `isCopyUrlCalled` is set,
  // this case no longer matches and the main button below takes its place.
  if (isSharing && !ownLink.isCopyUrlCalled)
    return { title: copy.creators_gig_share_and_earn_copy_url_button_text, onPress: ownLink.copyLink };
  // The in-progress status skips the list check, so it gets the main button whether or not
  // `statusForButton` contains it.
  if (!isSharing && !statusForButton.includes(gigStatus)) return undefined;
  // One flag both blocks a second press and shows the loader while a submission runs.
  return {
    title: getButtonTitle(gigStatus, copy),
    disabled: mainButton.isSubmitting,
    showLoader: mainButton.isSubmitting,
    onPress: () => mainButton.onPressMain(gigItem),
  };
}

/** The error line, the terms box and the button, which stay in place under the scrolling content. */
export function GigFooter(page: GigPage) {
  const { gigStatus, terms } = page;
  const { errorMessage } = page.messages;
  const palette = usePalette();
  const styles = CreatorsGigDetailsStyles(palette);
  const button = buttonOf(page);
  // The button is dimmed only when it is disabled without a loader, as with unconfirmed terms.
  // During a submission it is disabled too but keeps its full look behind the loader.
  return (
    <View style={styles.footer}>
      {!!errorMessage && gigStatus !== 'Share_and_Earn_In_Progress' && (
        <Text variant="textBold10" role="alert" style={styles.error}>
          {errorMessage}
        </Text>
      )}
      {asksForTerms(gigStatus) && (
        <Touchable
          accessibilityRole="checkbox"
          aria-checked={terms.isTnCConfirmed}
          onPress={terms.toggleTnC}
          style={styles.terms}
        >
          <SvgIcon
            name={terms.isTnCConfirmed ? svgIconsName.CheckedBoxSvg : svgIconsName.UnCheckedBoxSvg}
            width={16}
            height={16}
          />
          <Text variant="textLight12" style={styles.fill}>
            {page.copy.creators_gig_tnc_confirmation_text}
          </Text>
        </Touchable>
      )}
      {button && (
        <TextButton
          {...button}
          variant="contained"
          uppercase
          titleVariant="textBold16"
          color={palette.primaryText}
          textColor={palette.primaryBackground}
          style={button.disabled && !button.showLoader && styles.disabled}
        />
      )}
    </View>
  );
}
