/*
 * Raises three alerts in a row on mount, to show how `AlertHost` works through a queue.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { raiseAlert } from '#/platform/alertQueue';
import { AlertHost } from '#/ui/organisms/AlertHost/AlertHost';
import type { Example } from '../types';

function Raised() {
  // Effects of a child run before those of its parent, so the host has already mounted when the
  // alerts are raised. The empty list raises them once per mount.
  useEffect(() => {
    raiseAlert('Permission Required', 'Please enable the permission in settings to continue', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Open Settings' },
    ]);
    raiseAlert('Logged out', 'You have been logged out of your account.');
    // No message here, only a title and two buttons; the alert before it has a message but no
    // buttons.
    raiseAlert('Delete this address?', undefined, [
      { text: 'Keep it', style: 'cancel' },
      { text: 'Delete', style: 'destructive' },
    ]);
  }, []);
  return (
    <View style={{ height: 420 }}>
      <AlertHost />
    </View>
  );
}

export const title = 'AlertHost';
export const examples: Example[] = [{ name: 'One after the other', Show: Raised }];
