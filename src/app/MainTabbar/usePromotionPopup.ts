import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { promotionPopupSelector } from '@/state/selectors';
import { NavigationServices } from '@/utils/NavigationServices';

/** Opens a waiting popup, which forgets itself when it closes. */
export function usePromotionPopup(isReady: boolean): void {
  const popup = useSelector(promotionPopupSelector.selector, promotionPopupSelector.equalityFn);

  useEffect(() => {
    if (popup && isReady) {
      NavigationServices.navigate('InAppPromotion');
    }
  }, [popup, isReady]);
}
