import { useDispatch } from 'react-redux';

import { useIsHere } from '@/hooks/navigation/useIsHere';
import { useSubmit } from '@/hooks/requests/useSubmit';
import { isRejected, RefusalError } from '@/models/ApiError';
import type { Locale } from '@/models/Locale';
import { verifyLocaleFn, type VerifyLocaleResult } from '@/services/duskleaf/locale/verifyLocaleFn';
import { UpdateLocale } from '@/state/MyProfile/UpdateLocale';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

interface VerifyLocaleOptions {
  /** Called after the verified district is stored. */
  onVerified: () => void;
  /** Wraps the navigation to the failure screen, so that a sheet can close first. */
  wrapNavigation?: (navigate: () => void) => void;
}

let inFlight: { localeId: number; result: Promise<VerifyLocaleResult> } | undefined;

/** A card and a sheet can be mounted together, so concurrent calls share one request. */
function verifyOnce(localeId: number): Promise<VerifyLocaleResult> {
  if (inFlight?.localeId !== localeId) {
    inFlight = { localeId, result: verifyLocaleFn(localeId).finally(() => (inFlight = undefined)) };
  }
  return inFlight.result;
}

/** Verifies a saved district against the device's position, and shows the reason if that fails. */
export function useVerifyLocale(
  locale: Locale | undefined,
  { onVerified, wrapNavigation = navigate => navigate() }: VerifyLocaleOptions,
) {
  const dispatch = useDispatch();
  const isHere = useIsHere();

  const explain = (message: string, params?: { noBelongLocale?: Locale }) => {
    showToastEx(message);
    if (isHere()) {
      wrapNavigation(() => NavigationServices.navigate('VerifyLocationScreen', params));
    }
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
      // Only an HTTP 4xx other than 401 means that the user is outside the district.
      if (!isRejected(result.apiError) || status === 401 || result.apiError instanceof RefusalError) {
        showToastEx(message || 'Xảy ra lỗi. Vui lòng thử lại');
      } else if (message) {
        explain(message, { noBelongLocale: locale });
      }
    }
  });

  return { verify: submit, verifying: submitting };
}
