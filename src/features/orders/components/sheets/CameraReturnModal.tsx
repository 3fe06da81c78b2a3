import { useState } from 'react';
import { ActivityIndicator, ScrollView } from 'react-native';
import { navigate } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { navigationRoutes, stringConstants, svgIconsName } from '#/core/vocabulary';
import { AnimatedBottomSheet, Image, SvgIcon, Text, Touchable } from '#/ui';
import type { ReturnMode } from '../../returnRequest';
import { SheetFooter } from './SheetFooter';
import { proofPhoto, SheetStyles } from './SheetStyles';

type Props = {
  showModal: boolean;
  modeType: ReturnMode;
  closeModal: () => void;
  onConfirm: (photoUrl: string) => void;
};

/** Asks for a photo of the product. The camera screen starts the upload. */
export function CameraReturnModal({ showModal, modeType, closeModal, onConfirm }: Props) {
  const palette = usePalette();
  const styles = SheetStyles(palette);
  const photoUrl = useAppSelector((state) => state.orderDetails.imgUrlPost);
  const status = useAppSelector((state) => state.orderDetails.imageStatus);
  const refusal = useAppSelector((state) => state.orderDetails.imageRefusal);
  const [isPhotoMissed, setPhotoMissed] = useState(false);
  if (isPhotoMissed && (photoUrl || !showModal)) setPhotoMissed(false);

  const uploadError =
    status === 'failed' ? refusal || 'Your photo could not be uploaded. Please try again.' : '';
  return (
    <AnimatedBottomSheet isOpen={showModal} backdropOnPress={closeModal} height={vs(410)}>
      <ScrollView contentContainerStyle={styles.page}>
        <Text variant="textSemiBold14" accessibilityRole="header" style={styles.heading}>
          {stringConstants.UploadImage}
        </Text>
        <Text variant="textLight12" style={styles.centred}>
          {stringConstants.subHeadingUploadImage}
        </Text>
        <Touchable
          accessibilityLabel={photoUrl ? 'Replace the photo' : 'Add a photo'}
          disabled={status === 'loading'}
          onPress={() => {
            setPhotoMissed(false);
            navigate(navigationRoutes.CameraScreen, { isReturnFlow: true });
          }}
          style={styles.photoBox}
        >
          {status === 'loading' && <ActivityIndicator color={palette.primaryText} />}
          {!!photoUrl && <Image uri={photoUrl} resizeMode="cover" {...proofPhoto} />}
          {status !== 'loading' && !photoUrl && (
            <SvgIcon name={svgIconsName.CameraUploadSvg} width={s(28)} height={s(28)} />
          )}
        </Touchable>
      </ScrollView>
      <SheetFooter
        mode={modeType}
        error={isPhotoMissed ? `Upload an image before submitting your ${modeType}` : uploadError}
        onPress={() => (photoUrl ? onConfirm(photoUrl) : setPhotoMissed(true))}
      />
    </AnimatedBottomSheet>
  );
}
