import { useState } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { AnimatedBottomSheet, SectionFailed, SvgIcon, Text, Touchable } from '#/ui';
import { getAllReason } from '../../orderDetailsSlice';
import type { SubReason } from '../../orderTypes';
import { type ReturnChoice, type ReturnMode, reasonsFor } from '../../returnRequest';
import { ExchangeSizes } from './ExchangeSizes';
import { SheetFooter } from './SheetFooter';
import { reasonRowHeight, SheetStyles } from './SheetStyles';

const slideIn = {
  animationName: { from: { transform: [{ translateX: 400 }] }, to: { transform: [{ translateX: 0 }] } },
  animationDuration: 300,
};

const modes = {
  return: {
    heading: stringConstants.ReturnsHeading,
    noReason: 'Please select a reason for your return',
    baseHeight: { reason: 200, subReason: 190 },
  },
  exchange: {
    heading: stringConstants.ExchangeHeading,
    noReason: 'Please select a reason for exchange',
    baseHeight: { reason: 300, subReason: 180 },
  },
};

function Heading({ title }: { title: string }) {
  const styles = SheetStyles(usePalette());
  return (
    <Text variant="textSemiBold14" uppercase accessibilityRole="header" style={styles.heading}>
      {title}
    </Text>
  );
}

type OptionsProps<Option> = { options: Option[]; selected?: Option; onSelect: (option: Option) => void };

function Options<Option extends { name: string }>({ options, selected, onSelect }: OptionsProps<Option>) {
  const styles = SheetStyles(usePalette());
  return (
    <View role="radiogroup">
      {options.map((option) => {
        const isSelected = option.name === selected?.name;
        const icon = isSelected ? svgIconsName.CheckedRadioSvg : svgIconsName.UnCheckedRadioSvg;
        return (
          <Touchable
            key={option.name}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => onSelect(option)}
            style={styles.reason}
          >
            <SvgIcon name={icon} width={s(22)} height={s(22)} />
            <Text variant="textLight14" style={styles.reasonName}>
              {option.name}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

type Props = {
  mode: ReturnMode;
  productId: number | null;
  showModal: boolean;
  closeModal: () => void;
  onChosen: (choice: ReturnChoice) => void;
};

type Step = { step: 'reason' | 'subReason'; subReason?: SubReason; error: string };
const firstStep: Step = { step: 'reason', error: '' };

/** Asks why a line is returned or exchanged, and for which size. Both choices are kept when the sheet closes. */
function ReasonSheet({ mode, productId, showModal, closeModal, onChosen }: Props) {
  const dispatch = useAppDispatch();
  const palette = usePalette();
  const styles = SheetStyles(palette);
  const allReason = useAppSelector((state) => state.orderDetails.allReason);
  const reasonsStatus = useAppSelector((state) => state.orderDetails.reasonsStatus);
  const fee = useAppSelector((state) => state.orderDetails.returnFees[productId ?? '']?.data);
  const variants = useAppSelector((state) => state.pdp.sizeInfoData[productId ?? '']?.variants);
  const [reasonName, setReasonName] = useState<string>();
  const [variantId, setVariantId] = useState<number | string>();
  const [progress, setProgress] = useState(firstStep);
  if (!showModal && progress !== firstStep) setProgress(firstStep);

  const { step, subReason, error } = progress;
  const { heading, noReason, baseHeight } = modes[mode];
  const isExchange = mode === 'exchange';
  const reasons = reasonsFor(mode, allReason);
  const reason = reasons.find(({ name }) => name === reasonName);
  const size = variants?.find((each) => each.variant_id === variantId && each.total_omni_inventory > 0);
  const subReasons = reason?.sub_reasons ?? [];

  const handleNextStep = () => {
    const fail = (message: string) => setProgress({ ...progress, error: message });
    if (!reason) return fail(noReason);
    if (isExchange && !size) return fail('Please select a size for exchange');
    if (step === 'reason' && subReasons.length) return setProgress({ step: 'subReason', error: '' });
    if (step === 'subReason' && !subReason) return fail(`Please select a specific reason for ${mode}`);
    onChosen({ reason, subReason, variantId: size?.variant_id });
  };

  // Without reasons, three rows' height is reserved for the spinner or the retry button.
  const rowCount = step === 'reason' ? reasons.length || 3 : subReasons.length;
  return (
    <AnimatedBottomSheet
      isOpen={showModal}
      backdropOnPress={closeModal}
      height={rowCount * reasonRowHeight + vs(baseHeight[step] + 30)}
    >
      <ScrollView contentContainerStyle={styles.page}>
        {step === 'subReason' ? (
          <Animated.View style={slideIn}>
            <Heading title="Tell us more in detail" />
            <Options
              options={subReasons}
              selected={subReason}
              onSelect={(chosen) => setProgress({ step, subReason: chosen, error: '' })}
            />
          </Animated.View>
        ) : (
          <>
            <Heading title={heading} />
            <Options
              options={reasons}
              selected={reason}
              onSelect={({ name }) => {
                setReasonName(name);
                setProgress(firstStep);
              }}
            />
            {!reasons.length &&
              (reasonsStatus === 'loading' ? (
                <ActivityIndicator color={palette.primaryText} />
              ) : (
                <SectionFailed onRetry={() => dispatch(getAllReason())} />
              ))}
            {isExchange && !!productId && (
              <>
                <Heading title={stringConstants.selectSizeExchange} />
                <ExchangeSizes
                  productId={productId}
                  selected={size}
                  onSelect={(id) => {
                    setVariantId(id);
                    setProgress(firstStep);
                  }}
                />
              </>
            )}
          </>
        )}
      </ScrollView>
      <SheetFooter
        mode={mode}
        note={isExchange ? '' : fee?.return_string}
        error={error}
        onPress={handleNextStep}
      />
    </AnimatedBottomSheet>
  );
}

export const Return = (props: Omit<Props, 'mode'>) => <ReasonSheet {...props} mode="return" />;
export const Exchange = (props: Omit<Props, 'mode'>) => <ReasonSheet {...props} mode="exchange" />;
