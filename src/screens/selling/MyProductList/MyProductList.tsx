/*
 * Frames the two listing tabs and leaves the page empty until the screen has settled. It then
 * requests the counters, which come back through the store into the tab titles. Each time the app
 * becomes active, the notification permission is read again, and the result shows or hides a
 * warning above the tabs.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Row, Text } from '@/components/DesignKit';
import { WarningNotificationSetting } from '@/components/feedback/WarningNotificationSetting';
import { Page } from '@/components/layout/Page';
import { TopTabs } from '@/components/layout/TopTabs';
import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { GetProductNumberRequestAction } from '@/state/MyProductSellingList/actions';
import { numProductsOfApprovingSelector, numProductsOfSellingSelector } from '@/state/selectors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { isNotificationTurnOff } from '@/utils/functional/notifications';
import { withCount } from '@/utils/functional/texts';

import { MyPendingList } from './MyPendingList';
import { MySellingList } from './MySellingList';

/** The seller's own items: those on sale, and those that buyers can't see. */
export function MyProductList() {
  const dispatch = useDispatch();
  const isSettled = useIsSettled();
  // Starts as false and is not read on mount, so the warning can first appear after the app has
  // returned to the active state.
  const [areNotificationsOff, setNotificationsOff] = useState(false);

  useEffect(() => {
    if (isSettled) {
      dispatch(GetProductNumberRequestAction());
    }
  }, [isSettled, dispatch]);

  useAppStateChanged(({ current }) => {
    if (current === 'active') {
      // A failed check keeps the last known value; the empty handler also prevents an unhandled
      // rejection.
      isNotificationTurnOff().then(setNotificationsOff, () => undefined);
    }
  });

  return (
    <Page reachesBottom>
      {isSettled && (
        <>
          <Row style={styles.header}>
            <Text accessibilityRole="header" style={styles.title}>
              Quản lý mặt hàng
            </Text>
          </Row>
          {areNotificationsOff && <WarningNotificationSetting isNotiTurnOf={() => false} />}
          <ListingTabs />
        </>
      )}
    </Page>
  );
}

/**
 * The counters are selected here and not in `MyProductList`, so a new count doesn't re-render the
 * page around the tabs. In the test, 100 on sale reads "Đang bán (99+)" and 99 hidden reads "Bị ẩn
 * (99)".
 */
function ListingTabs() {
  const selling = useSelector(numProductsOfSellingSelector.selector, numProductsOfSellingSelector.equalityFn);
  const hidden = useSelector(numProductsOfApprovingSelector.selector, numProductsOfApprovingSelector.equalityFn);
  return (
    <TopTabs.Navigator>
      <TopTabs.Screen
        name="MySellingList"
        component={MySellingList}
        options={{ title: withCount('Đang bán', selling) }}
      />
      <TopTabs.Screen name="MyPendingList" component={MyPendingList} options={{ title: withCount('Bị ẩn', hidden) }} />
    </TopTabs.Navigator>
  );
}

const styles = StyleSheet.create({
  header: { height: AppSpaces.S56, paddingHorizontal: AppSpaces.S16 },
  title: { fontSize: FSize.S24, fontWeight: '700' },
});
