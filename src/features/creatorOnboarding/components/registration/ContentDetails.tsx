/*
 * Collects what a creator makes: content types, a link to the best piece, its view count and the
 * weekly output. The content types and their free-text explanation share one contentType string in
 * the registration slice, which parseContentType splits and joinContentType rebuilds. The other
 * fields are left to TypedField and OptionField, which are told only their field name.
 */
import { useContext, useState } from 'react';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { Chips, Text, TextInput } from '#/ui';
import { selectCreatorMetaData } from '../../creatorMetaData';
import { updateFormData } from '../../creatorRegistrationSlice';
import { joinContentType, otherContent, parseContentType } from '../../registrationForm';
import { creatorRegistrationStyles } from './CreatorRegistrationStyles';
import { FieldHeading, OptionField, TypedField, WizardContext } from './RegistrationFields';

export function ContentDetails() {
  const styles = creatorRegistrationStyles(usePalette());
  const dispatch = useAppDispatch();
  const { errors, setError } = useContext(WizardContext);
  const { contentTypes, form_data: texts } = useAppSelector(selectCreatorMetaData);
  // The chips and the visibility of the explanation box both derive from the stored string, so
  // they return when the step is mounted again.
  const chosen = parseContentType(useAppSelector((state) => state.creatorRegistration.formData.contentType));
  // Seeded from the store once and then kept locally, so the input shows the text as typed and not
  // as parsed back from the joined string.
  const [explanation, setExplanation] = useState(chosen.explanation);

  // Chips and explanation both pass through here, since changing one means rebuilding the string
  // with the other. The chips report a map of flags: { A: true, B: false } becomes ["A"], and a
  // missing map counts as nothing chosen.
  function choose(names: string[], text: string) {
    setExplanation(text);
    setError('contentType');
    dispatch(updateFormData({ contentType: joinContentType(names, text) }));
  }

  return (
    <>
      <FieldHeading>{texts.select_content_type}</FieldHeading>
      <Chips
        wrap
        multipleSelect
        chipsData={contentTypes}
        defaultChips={chosen.names}
        handleChipStateChange={(_, selected = {}) =>
          choose(
            Object.keys(selected).filter((name) => selected[name]),
            explanation,
          )
        }
      />
      {!!errors.contentType && (
        <Text variant="textMedium10" accessibilityLiveRegion="polite" style={styles.fieldError}>
          {errors.contentType}
        </Text>
      )}
      {chosen.names.includes(otherContent) && (
        <TextInput
          label={texts.explain_content_other}
          value={explanation}
          maxLength={200}
          autoCapitalize="sentences"
          onChangeValue={(text) => choose(chosen.names, text)}
        />
      )}
      <FieldHeading>{texts.best_content_link}</FieldHeading>
      <TypedField
        field="bestContentLink"
        label={texts.best_content_link_label}
        keyboardType="url"
        maxLength={2000}
      />
      <FieldHeading>{texts.highest_content_view_count}</FieldHeading>
      <OptionField
        field="highestContentViewCount"
        label={texts.highest_content_view_count_label}
        needAnimation={false}
      />
      <FieldHeading>{texts.content_per_week}</FieldHeading>
      <OptionField field="contentPerWeek" label={texts.content_per_week_label} needAnimation={false} />
    </>
  );
}
