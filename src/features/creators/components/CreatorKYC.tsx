import { ScrollView, View } from 'react-native';
import { useOnShown } from '#/core/hooks/useOnReturn';
import { useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, TextButton, TextInput, type TextInputProps, Touchable } from '#/ui';
import { useKycForm } from '../useKycForm';
import { creatorKYCStyles } from './CreatorKYCStyles';
import { KYCUploadDoc } from './KYCUploadDoc';

function KycStatus({ status }: { status: string }) {
  const styles = creatorKYCStyles(usePalette());
  if (status === 'pending') {
    return (
      <View style={styles.intro}>
        <Text variant="textBold16" accessibilityRole="header">
          Complete your KYC
        </Text>
        <Text variant="textLight12">
          Your KYC is pending. Please enter your details exactly as they appear on your government-issued PAN
          card.
        </Text>
      </View>
    );
  }
  if (status !== 'review' && status !== 'approved') return null;
  return (
    <View style={styles.verdict}>
      {status === 'review' ? (
        <View style={styles.illustration}>
          <SvgIcon name="KycUnderReviewSvg" />
        </View>
      ) : (
        <SvgIcon name="CheckMarkSvg" width={s(48)} height={s(48)} />
      )}
      <Text variant="textBold16" accessibilityRole="header">
        {status === 'review' ? 'Your KYC is under review' : 'Your KYC has been approved'}
      </Text>
    </View>
  );
}

/** Sent details are shown as text, because a read-only input would clip a long address. */
function KycField(props: TextInputProps) {
  const styles = creatorKYCStyles(usePalette());
  if (props.editable) return <TextInput {...props} />;
  return (
    <View accessible style={styles.sentField}>
      <Text variant="textRegular12" style={styles.sentLabel}>
        {props.label}
      </Text>
      <Text variant="textRegular14">{props.value}</Text>
    </View>
  );
}

/** The identity check: a form while it is pending, and the details that were sent afterwards. */
export function CreatorKYC() {
  const palette = usePalette();
  const styles = creatorKYCStyles(palette);
  const kycStatus = useAppSelector((state) => state.creatorRegistration.kycStatus);
  const sentHasPanCard = useAppSelector((state) => state.creatorRegistration.kycDetails.hasPanCard);
  const form = useKycForm();
  const { details, edit } = form;
  const isOpen = kycStatus === 'pending';

  useOnShown(() => {
    if (kycStatus === 'review') form.checkCreatorRegistrationStatus();
  });

  return (
    <View style={styles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <KycStatus status={kycStatus} />
        <KycField
          label="Name"
          value={details.name}
          editable={isOpen}
          autoCapitalize="words"
          maxLength={100}
          onChangeValue={(name) => edit({ name })}
        />
        <KycField
          label="Address"
          value={details.address}
          editable={isOpen}
          autoCapitalize="words"
          maxLength={300}
          onChangeValue={(address) => edit({ address })}
        />
        {(isOpen || sentHasPanCard === true) && (
          <KycField
            label="PAN Number"
            value={details.panNumber}
            editable={isOpen}
            autoCapitalize="characters"
            onChangeValue={(text) => edit({ panNumber: text.replace(/[^a-z\d]/gi, '').slice(0, 10) })}
          />
        )}
        {(isOpen || sentHasPanCard === false) && (
          <Touchable
            role="checkbox"
            aria-checked={!details.hasPanCard}
            disabled={!isOpen}
            onPress={() => edit({ hasPanCard: !details.hasPanCard })}
            style={styles.noPan}
          >
            <SvgIcon
              name={details.hasPanCard ? svgIconsName.UnCheckedBoxSvg : svgIconsName.CheckedBoxSvg}
              width={s(16)}
              height={s(16)}
            />
            <Text variant="textLight12">I do not have the PAN card</Text>
          </Touchable>
        )}
        {isOpen && (
          <Text variant="textLight12" style={styles.intro}>
            Without it, TDS is 20% instead of 10% once you earn over ₹30,000 a year.
          </Text>
        )}
        {isOpen && (
          <KYCUploadDoc
            mediaData={form.mediaData}
            handleMediaUpload={form.handleMediaUpload}
            removeMedia={form.setSlot}
          />
        )}
      </ScrollView>
      {isOpen && (
        <View style={styles.footer}>
          {!!form.error && (
            <Text variant="textLight12" role="alert" style={styles.error}>
              {form.error}
            </Text>
          )}
          <TextButton
            title="Submit"
            uppercase
            variant="contained"
            color={palette.primaryText}
            textColor={palette.primaryBackground}
            onPress={() => form.submit()}
          />
        </View>
      )}
    </View>
  );
}
