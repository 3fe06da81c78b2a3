import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  TextInput as NativeInput,
  type TextInputProps as NativeInputProps,
  PixelRatio,
  Pressable,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useLatest } from '#/core/hooks/useLatest';
import { usePalette } from '#/core/store';
import { ms, s, vs } from '#/core/theme';
import { digitsOf, phoneDigits } from '#/core/utils/validation';
import { Text } from '../Text/Text';
import { TextInputStyles } from './TextInputStyles';

/** No `maxLength`: cutting a pasted number with blanks or a country code can leave someone else's number. */
const digitFields = {
  phone: { prefix: '+91', read: phoneDigits },
  pincode: { prefix: undefined, read: digitsOf },
};

export type TextInputProps = Omit<NativeInputProps, 'onChangeText' | 'autoFocus' | 'onPress'> & {
  label?: string;
  /** Fixed prefix before the value, such as "+91". */
  placeholderValue?: string;
  value?: string;
  /** Keeps only the digits of what is typed or pasted. */
  digits?: keyof typeof digitFields;
  onChangeValue?: (text: string) => void;
  /** Applies the focused style only; it does not open the keyboard. */
  autoFocus?: boolean;
  handleOnFocus?: () => void;
  handleOnBlur?: () => void;
  error?: boolean;
  errorMessage?: string;
  /** Called for taps outside the input itself, or for any tap if not `editable`. */
  onPress?: () => void;
  /** If false, the label fades out like a placeholder instead of floating. */
  needAnimation?: boolean;
  needBorderRadius?: boolean;
  /** Style of the bordered frame; `mainContainerStyle` styles the outer wrapper. */
  containerStyle?: StyleProp<ViewStyle>;
  mainContainerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<NativeInput>;
};

/** The typeface's line height by its font size. */
const lineRatio = 1.26;

type LabelProps = { text: string; isUp: boolean; fadesOut: boolean };

function FloatingLabel({ text, isUp, fadesOut }: LabelProps) {
  const styles = TextInputStyles(usePalette());
  const position = useSharedValue(isUp ? 1 : 0);
  useEffect(() => {
    position.value = withTiming(isUp ? 1 : 0, { duration: 200 });
  }, [isUp, position]);
  const scale = PixelRatio.getFontScale();
  // On the border, a larger label would cover the value.
  const scales = [scale, Math.min(scale, 1.3)];
  const sizes = [ms(12), ms(10)];
  const left = [s(12), s(21)];
  const top = [vs(12), -vs(7)].map((each, end) => each - ((scales[end] - 1) * sizes[end] * lineRatio) / 2);
  const size = sizes.map((each, end) => each * scales[end]);
  const motion = useAnimatedStyle(() => ({
    left: interpolate(position.value, [0, 1], left),
    top: interpolate(position.value, [0, 1], top),
    fontSize: interpolate(position.value, [0, 1], size),
    opacity: fadesOut ? 1 - position.value : 1,
  }));
  return (
    <Animated.Text aria-hidden allowFontScaling={false} numberOfLines={1} style={[styles.label, motion]}>
      {text}
    </Animated.Text>
  );
}

/** Single-line input whose label floats onto the border while it is focused or has a value. */
export function TextInput({
  label,
  digits,
  placeholderValue = digits && digitFields[digits].prefix,
  value = '',
  onChangeValue,
  autoFocus = false,
  handleOnFocus,
  handleOnBlur,
  error = false,
  errorMessage = '',
  onPress,
  editable = true,
  needAnimation = true,
  needBorderRadius = false,
  autoCapitalize = 'none',
  containerStyle,
  mainContainerStyle,
  style,
  ref,
  ...rest
}: TextInputProps) {
  const styles = TextInputStyles(usePalette());
  const field = useRef<NativeInput>(null);
  useImperativeHandle(ref, () => field.current as NativeInput);
  const [isFocused, setFocused] = useState(false);
  const isActive = isFocused || value !== '';

  const focus = () => {
    setFocused(true);
    handleOnFocus?.();
  };
  const blur = () => {
    if (value === '') setFocused(false);
    handleOnBlur?.();
  };
  const latest = useLatest({ focus, blur });
  useEffect(() => {
    if (autoFocus) latest.current.focus();
    else latest.current.blur();
  }, [autoFocus, latest]);

  const press = (event?: GestureResponderEvent) => {
    if (event && (event.target as unknown) === field.current) return; // on web, clicks on the input bubble up to here
    if (editable) field.current?.focus();
    onPress?.();
  };
  return (
    <Pressable
      accessible={!editable}
      accessibilityRole={editable ? undefined : 'button'}
      accessibilityLabel={editable ? undefined : [label, value].filter(Boolean).join(', ')}
      tabIndex={editable ? -1 : 0}
      onPress={press}
      style={({ pressed }) => [styles.main, pressed && !editable && { opacity: 0.7 }, mainContainerStyle]}
    >
      <View
        style={[
          styles.frame,
          isActive && styles.filledFrame,
          needBorderRadius && styles.rounded,
          containerStyle,
          !editable && styles.untouchable,
        ]}
      >
        {!!label && <FloatingLabel text={label} isUp={isActive} fadesOut={!needAnimation} />}
        {!!placeholderValue && isActive && (
          <Text variant="textRegular12" style={styles.prefix}>
            {placeholderValue}
          </Text>
        )}
        <NativeInput
          ref={field}
          accessibilityLabel={label}
          value={value}
          onChangeText={(text) => onChangeValue?.(digits ? digitFields[digits].read(text) : text)}
          keyboardType={digits && 'number-pad'}
          onFocus={focus}
          onBlur={blur}
          editable={editable}
          tabIndex={editable ? 0 : -1}
          autoCapitalize={autoCapitalize}
          autoCorrect={false}
          returnKeyType="done"
          style={[styles.field, !!placeholderValue && styles.fieldAfterPrefix, style]}
          {...rest}
        />
      </View>
      {error && (
        <Text variant="textMedium10" accessibilityLiveRegion="polite" style={styles.error}>
          {errorMessage}
        </Text>
      )}
    </Pressable>
  );
}
