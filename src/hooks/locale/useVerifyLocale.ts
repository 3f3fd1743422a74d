import { useDispatch } from 'react-redux';

import { useSubmit } from '@/hooks/requests/useSubmit';
import { isSessionExpired, SESSION_EXPIRED_TEXT } from '@/models/ApiError';
import type { Locale } from '@/models/Locale';
import { verifyLocaleFn, type VerifyLocaleResult } from '@/services/duskleaf/locale/verifyLocaleFn';
import { UpdateLocale } from '@/state/MyProfile/UpdateLocale';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

interface Outcomes {
  /** The verified district is stored by then. */
  onVerified: () => void;
  /** Runs what opens the screen that explains a failure; a sheet gets out of its way first. */
  wrapNavigation?: (explain: () => void) => void;
}

let running: { localeId: number; result: Promise<VerifyLocaleResult> } | undefined;

/** A card and a sheet can be on the screen together: the second one waits for the result of the first. */
function verifyOnce(localeId: number): Promise<VerifyLocaleResult> {
  if (running?.localeId !== localeId) {
    running = { localeId, result: verifyLocaleFn(localeId).finally(() => (running = undefined)) };
  }
  return running.result;
}

/** Verifies a saved district by the phone's position, and tells the user what stood in the way. */
export function useVerifyLocale(
  locale: Locale | undefined,
  { onVerified, wrapNavigation = explain => explain() }: Outcomes,
) {
  const dispatch = useDispatch();

  const explain = (message: string, params?: { noBelongLocale?: Locale }) => {
    showToastEx(message);
    wrapNavigation(() => NavigationServices.navigate('VerifyLocationScreen', params));
  };

  const { submit, submitting } = useSubmit(async () => {
    if (!locale?.id) {
      return;
    }
    const result = await verifyOnce(locale.id);
    if (result.status === 'ok') {
      dispatch(UpdateLocale(result.data.locale));
      onVerified();
    } else if (result.reason === 'blocked_permission') {
      explain('Bạn đã chặn quyền truy cập định vị của ứng dụng. Vui lòng cho quyền truy cập.');
    } else if (result.reason === 'unavailable_location') {
      showToastEx('Lấy vị trí thất bại. Vui lòng thử lại.');
    } else if (result.reason === 'relate_from_api') {
      const { status, message } = result.apiError;
      // An expired session, a lost network or a broken server says nothing about where the user is.
      if (isSessionExpired(result.apiError)) {
        showToastEx(SESSION_EXPIRED_TEXT);
      } else if (status < 400 || status >= 500) {
        showToastEx(message || 'Xảy ra lỗi. Vui lòng thử lại');
      } else if (message) {
        explain(message, { noBelongLocale: locale });
      }
    }
  });

  return { verify: submit, verifying: submitting };
}
