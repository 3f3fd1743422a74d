/*
 * Leads through the deletion in two steps, first the feedback and then the confirmation. Nothing
 * but the background is drawn until the screen has settled.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { AppColors } from '@/theme/colors';

import { ConfirmDeletion } from './ConfirmDeletion';
import { DeletionFeedback } from './DeletionFeedback';

/** Deletes the account, after asking for the reason and, if it has one, the password. */
export function DeleteAccount() {
  const isSettled = useIsSettled();
  // Kept here because the feedback step unmounts when the confirmation replaces it, and the
  // confirmation still needs the text.
  const [reason, setReason] = useState('');
  const [isConfirming, setConfirming] = useState(false);
  return (
    <SafeAreaView style={styles.screen}>
      {isSettled &&
        (isConfirming ? (
          <ConfirmDeletion reason={reason} />
        ) : (
          <DeletionFeedback reason={reason} onChangeReason={setReason} onContinue={() => setConfirming(true)} />
        ))}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: AppColors.white, flex: 1 } });
