/*
 * Lists the follow-up questions of a gig as numbered radio groups or text boxes. No answer is
 * stored here: each one comes in through `selectedValues` and goes back through `setAnswer`, and
 * the two lists are matched by index alone. A press or a keystroke therefore travels from the
 * control to `onAnswer`, then to the parent, and returns as the new `answer`.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { Text, TextButton, TextInput } from '#/ui';
import type { GigAnswer, GigQuestion } from '../types';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { GigDescriptionStyles } from './GigDescriptionStyles';
import { GigUploadContentStyles } from './GigUploadContentStyles';

type RadioProps = { item: GigQuestion['options'][number]; isSelected: boolean; onPress: () => void };

/**
 * Selection shows as a filled button with the text in the background colour. `aria-checked`
 * carries the same state to screen readers, which cannot tell it from the colours.
 */
function RenderRadioButton({ item, isSelected, onPress }: RadioProps) {
  const palette = usePalette();
  return (
    <TextButton
      title={item.label}
      accessibilityRole="radio"
      aria-checked={isSelected}
      variant={isSelected ? 'contained' : 'outlined'}
      titleVariant="textMedium12"
      color={palette.primaryText}
      textColor={isSelected ? palette.primaryBackground : palette.primaryText}
      onPress={onPress}
      style={GigUploadContentStyles(palette).option}
    />
  );
}

type QuestionProps = { item: GigQuestion; title: string; answer: string; onAnswer: (answer: string) => void };

function Question({ item, title, answer, onAnswer }: QuestionProps) {
  const styles = GigUploadContentStyles(usePalette());
  // Only the type 'radio' gets options; any other type falls through to the text box. The
  // `!!answer` test keeps an option whose value is an empty string from looking selected before
  // the question is answered. An option without an `id` uses its value as the key.
  return (
    <View style={styles.question}>
      <Text variant="textMedium12">{title}</Text>
      {item.type === 'radio' ? (
        <View role="radiogroup" aria-label={title} style={styles.options}>
          {item.options.map((option) => (
            <RenderRadioButton
              key={option.id ?? option.value}
              item={option}
              isSelected={!!answer && option.value === answer}
              onPress={() => onAnswer(option.value)}
            />
          ))}
        </View>
      ) : (
        <TextInput
          label={item.label}
          accessibilityLabel={title}
          needAnimation={false}
          autoCapitalize="sentences"
          value={answer}
          onChangeValue={onAnswer}
          mainContainerStyle={styles.field}
          containerStyle={styles.frame}
        />
      )}
    </View>
  );
}

type Props = {
  followUpQues: GigQuestion[];
  /**
   * Needs an entry for each question, in the same order. The entry's `answer` is read without a
   * check, so a shorter array would throw during render.
   */
  selectedValues: GigAnswer[];
  setAnswer: (index: number, answer: string) => void;
};

export function GigFollowUpQues({ followUpQues, selectedValues, setAnswer }: Props) {
  const copy = useCreatorsCopy();
  return (
    <View style={GigDescriptionStyles(usePalette()).card}>
      <Text variant="textBold14" accessibilityRole="header">
        {copy.creators_gig_follow_up_ques_title}
      </Text>
      <Text variant="textLight12">{copy.creators_gig_follow_up_ques_description}</Text>
      {followUpQues.map((item, index) => {
        // The number makes the title unique, so it can serve as the key even when two questions
        // have the same text: "1. Your size?" and "2. Your size?".
        const title = `${index + 1}. ${item.question}`;
        return (
          <Question
            key={title}
            item={item}
            title={title}
            answer={selectedValues[index].answer}
            onAnswer={(answer) => setAnswer(index, answer)}
          />
        );
      })}
    </View>
  );
}
