/*
 * Reads the phone number and the Facebook token kept from failed verifications, one after the
 * other, and dispatches a new request for each that exists.
 */
import { pendingFacebookToken, pendingPhone } from '@/services/profile/pendingVerifications';
import { VerifyFaceBookRequestAction, VerifyPhoneNumberRequestAction } from '@/state/MyProfile/actions';
import { store } from '@/state/store';
import { convertVNPhoneNumber } from '@/utils/functional/phoneNumbers';

let isReplayed = false;

/** Retries the verifications that failed in an earlier launch. Runs at most once per launch. */
export async function replayVerifications(): Promise<void> {
  if (isReplayed) {
    return;
  }
  // Set before the first await, so a second call made during the reads returns at once; a failed
  // read is not retried either.
  isReplayed = true;
  try {
    const phoneNumber = await pendingPhone.read();
    if (phoneNumber) {
      store.dispatch(VerifyPhoneNumberRequestAction({ phoneNumber: convertVNPhoneNumber(phoneNumber) }));
    }
    const token = await pendingFacebookToken.read();
    if (token) {
      store.dispatch(VerifyFaceBookRequestAction({ token }));
    }
  } catch (error) {
    console.log('Pending verifications', (error as Error).message);
  }
}
