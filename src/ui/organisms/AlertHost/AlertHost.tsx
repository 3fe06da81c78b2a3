/*
 * Draws the alert that the queue currently presents as an in-app modal dialog. The host reads it
 * through a hook, and a button press or a dismissal goes back to the queue as an answer with the
 * alert's id. No state about the alert is kept here, so what shows next depends on the queue
 * alone.
 */
import { useId, useRef } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { answerAlert, type RaisedAlert, useRaisedAlert } from '#/platform/alertQueue';
import { Text } from '#/ui/atoms/Text/Text';
import { Touchable } from '#/ui/atoms/Touchable/Touchable';
import { useModalLayer } from '#/ui/hooks/useModalLayer';
import { AlertHostStyles } from './AlertHostStyles';

/**
 * Button texts double as React keys, so they must differ within one alert.
 */
function Alert({ id, title, message, buttons }: RaisedAlert) {
  const palette = usePalette();
  const styles = AlertHostStyles(palette);
  const layer = useRef<View>(null);
  const name = useId();
  // Dismissing answers with the button styled as cancel, wherever it stands, or else with the last
  // one: a lone OK counts as pressed.
  const leave = () => answerAlert(id, buttons.find(({ style }) => style === 'cancel') ?? buttons.at(-1));
  useModalLayer(layer, true, leave);

  return (
    <View style={styles.backdrop}>
      <View
        ref={layer}
        role="alertdialog"
        aria-modal
        aria-labelledby={name}
        tabIndex={-1}
        style={styles.dialog}
      >
        <Text nativeID={name} variant="title1" accessibilityRole="header">
          {title}
        </Text>
        {!!message && (
          <Text variant="textRegular14" style={styles.message}>
            {message}
          </Text>
        )}
        <View style={styles.buttons}>
          {buttons.map((button) => (
            <Touchable
              key={button.text}
              accessibilityLabel={button.text}
              onPress={() => answerAlert(id, button)}
              style={styles.button}
            >
              <Text variant="h3" uppercase style={button.style === 'destructive' && styles.destructive}>
                {button.text}
              </Text>
            </Touchable>
          ))}
        </View>
      </View>
    </View>
  );
}

/** Renders `showAlert` dialogs on platforms without native ones. Mount it above everything else. */
export function AlertHost() {
  const alert = useRaisedAlert();
  // The key mounts a new dialog for each alert, so refs and effects start afresh when one directly
  // follows another.
  return alert ? <Alert key={alert.id} {...alert} /> : null;
}
