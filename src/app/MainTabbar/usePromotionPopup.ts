import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';

import { promotionPopupSelector } from '@/state/selectors';
import { NavigationServices } from '@/utils/NavigationServices';

/** Opens a waiting popup, which forgets itself when it closes. */
export function usePromotionPopup(isReady: boolean): void {
  const popup = useSelector(promotionPopupSelector.selector, promotionPopupSelector.equalityFn);
  // The tabs get the focus back before the closing screen has cleared the store.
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
