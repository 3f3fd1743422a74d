/*
 * Sets up the three tabs of a profile, titled from the counts in the loaded record, and can switch
 * to the product list a moment after opening. The navigator's layout wraps its content in
 * InitialTab, since that is where a navigation object for these tabs is at hand.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, type ReactNode, useEffect } from 'react';

import { TopTabs } from '@/components/layout/TopTabs';
import { useParams } from '@/hooks/navigation/useParams';
import { useLater } from '@/hooks/timing/useLater';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { withCount } from '@/utils/functional/texts';

import { PublicProfileInfoTab } from './info/PublicProfileInfoTab';
import { usePublicProfileTabbar } from './PublicProfileContext';
import { RatingListTab } from './RatingListTab';
import { SellerProductListTab } from './SellerProductListTab';

const INITIAL_TAB_DELAY_MS = 1000;

/**
 * With memo and no props, a re-render of the screen, such as a change of tab index, stops here;
 * new data arrives through the context.
 */
export const PublicProfileTabs = memo(function PublicProfileTabs() {
  const { numberOfSelling, numberOfSold, numberOfRatingMessage } = usePublicProfileTabbar().profileDetail;
  // The list holds sold items as well, so 3 selling and 5 sold show as 8. A missing or non-numeric
  // count adds 0.
  const numberOfItems = (Number(numberOfSelling) || 0) + (Number(numberOfSold) || 0);
  return (
    <TopTabs.Navigator
      layout={({ navigation, children }) => (
        <InitialTab onOpen={name => navigation.navigate(name)}>{children}</InitialTab>
      )}
    >
      {/* The app's own tab bar has a route of this name, too. */}
      <TopTabs.Screen name="ProfileTab" component={PublicProfileInfoTab} options={{ title: 'Thông tin' }} />
      <TopTabs.Screen
        name="ProductListTab"
        component={SellerProductListTab}
        options={{ title: withCount('Mặt hàng', numberOfItems) }}
      />
      <TopTabs.Screen
        name="RatingListTab"
        component={RatingListTab}
        options={{ title: withCount('Đánh giá', Number(numberOfRatingMessage) || 0) }}
      />
    </TopTabs.Navigator>
  );
});

interface InitialTabProps {
  onOpen: (name: 'ProductListTab') => void;
  children: ReactNode;
}

/** Shows who the person is for a moment before it switches to the tab that the screen was opened for. */
function InitialTab({ onOpen, children }: InitialTabProps) {
  const { initTabRouteName } = useParams<'PublicProfile'>();
  const { setParams } = useNavigation();
  const later = useLater();
  const open = useEffectEvent(() => {
    if (initTabRouteName === 'ProductListTab') {
      // Clearing the parameter lets a later request for the same tab count as a change and run the
      // effect again. The run caused by the clearing itself finds undefined and does nothing.
      setParams({ initTabRouteName: undefined });
      later(() => onOpen(initTabRouteName), INITIAL_TAB_DELAY_MS);
    }
  });
  useEffect(() => open(), [initTabRouteName]);
  return children;
}
