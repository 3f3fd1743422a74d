import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useStore } from 'react-redux';

import { Header as CommonHeader, TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { Popup } from '@/components/Popup/Popup';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { useLeave } from '@/hooks/navigation/useLeave';
import type { ApiError } from '@/models/ApiError';
import { NotificationClickAllAction } from '@/state/NotificationReducer/actions';
import { NotificationFistLoadAction, NotificationRequestAction } from '@/state/NotificationReducer/notificationList';
import { NotificationSettingsRequestAction } from '@/state/NotificationSettings/actions';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { NotificationContent } from './NotificationContent';

export function NotificationList() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const leave = useLeave();
  const isSettled = useIsSettled();
  const [followError, setFollowError] = useState<string>();

  const loadNotification = useCallback(() => {
    if (!store.getState().NotificationReducer.list.length) {
      dispatch(NotificationFistLoadAction());
    }
    dispatch(NotificationRequestAction(0));
  }, [dispatch, store]);

  useEffect(() => {
    if (isSettled) {
      dispatch(NotificationSettingsRequestAction());
      loadNotification();
    }
  }, [isSettled, dispatch, loadNotification]);

  const onFollowFailed = useCallback(({ message }: ApiError) => setFollowError(message), []);

  return (
    <Page reachesBottom>
      {isSettled && (
        <>
          <CommonHeader
            isNoLeft
            isShadow
            styleContainer={styles.header}
            center={
              <Text accessibilityRole="header" style={styles.title}>
                Thông báo
              </Text>
            }
            right={[
              {
                id: 'readAll',
                customComponent: (
                  <TouchableDebounce style={styles.readAll} onPress={() => dispatch(NotificationClickAllAction())}>
                    <Text style={styles.readAllText}>Đọc tất cả</Text>
                  </TouchableDebounce>
                ),
              },
              { id: 'close', isIcon: true, nameIcon: 'ic_close', accessibilityLabel: 'Đóng', onHandle: leave },
            ]}
          />
          <NotificationContent loadNotification={loadNotification} onFollowFailed={onFollowFailed} />
        </>
      )}
      {!!followError && (
        <Popup
          title="Đã xảy ra lỗi"
          messenger={followError}
          typeMessenger="ERROR"
          onCancel={() => setFollowError(undefined)}
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  header: { paddingLeft: 0 },
  title: { flex: 1, fontSize: FSize.S24, fontWeight: '700' },
  readAll: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S20,
    height: AppSpaces.S40,
    justifyContent: 'center',
    marginRight: AppSpaces.S8,
    paddingHorizontal: AppSpaces.S16,
  },
  readAllText: { fontSize: FSize.S12, fontWeight: '600' },
});
