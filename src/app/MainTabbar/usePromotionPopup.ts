import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';

import { promotionPopupSelector } from '@/state/selectors';
import { NavigationServices } from '@/utils/NavigationServices';

/** Opens a pending promotion popup; the popup clears itself from the store when it closes. */
export function usePromotionPopup(isReady: boolean): void {
  const popup = useSelector(promotionPopupSelector.selector, promotionPopupSelector.equalityFn);
  // The tabs regain focus before the closing popup has cleared the store.
  const wasOpened = useRef(false);

  useEffect(() => {
    if (!popup) {
      wasOpened.current = false;
    } else if (isReady && !wasOpened.current) {
      wasOpened.current = true;
      NavigationServices.navigate('InAppPromotion');
    }
  }, [popup, isReady]);
}
