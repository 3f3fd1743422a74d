/*
 * Shows a single page of the neighbourhood feed under a fixed header. Nothing is requested until
 * the launch progress reaches COMPLETED; the result then selects one of four bodies: rows, error,
 * empty view or spinner. The retry buttons repeat the same request.
 */
import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';

import { EmptyList, Loading, ShowError, Text } from '@/components/CommonComponents';
import { useFetchListingApi } from '@/hooks/useFetchListingApi';
import { useLaunchProgress } from '@/hooks/LaunchProgressContext';
import { getNewsfeedService } from '@/services/newsfeed/newsfeedService';
import { SetTourGuideAction } from '@/state/ToursGuide/actions';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { FeedRow } from './FeedRow';
import { GuestSignInButton } from './GuestSignInButton';

/**
 * The one page this screen asks for: up to 60 blocks from the start, with no loading of more on
 * scroll.
 */
const PAGE = { limit: 60, offset: 0 };

/** What the neighbours sell. */
export function Home() {
  const { top, bottom } = useSafeAreaInsets();
  const { list, error, emptyData, excute } = useFetchListingApi(getNewsfeedService);
  // Called by the buttons of the error and empty views; the first load goes through the effect
  // below.
  const load = () => excute(PAGE);

  const { headProgress } = useLaunchProgress();
  const isReady = headProgress === 'COMPLETED';
  const dispatch = useDispatch();

  // Runs when the launch completes. It also depends on excute, which must keep its identity
  // between renders, or each render would send another request.
  useEffect(() => {
    if (isReady) {
      excute(PAGE);
    }
  }, [isReady, excute]);

  useEffect(() => {
    // There is no tour of this screen yet, and what waits for its end needn't.
    dispatch(SetTourGuideAction('FINISHED'));
  }, [dispatch]);

  // The order of the checks matters: rows win over an error, so a list at hand stays visible. With
  // no rows, error or empty flag the spinner shows, which also covers the wait for the launch.
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.header}>
        <View style={styles.titles}>
          <Text accessibilityRole="header" style={styles.name}>
            Morvani
          </Text>
          <Text style={styles.subtitle}>Đồ cũ của hàng xóm quanh bạn</Text>
        </View>
        <GuestSignInButton />
      </View>
      {list?.length ? (
        <FlatList
          data={list}
          renderItem={({ item }) => <FeedRow block={item} />}
          keyExtractor={({ id }) => id}
          contentContainerStyle={{ paddingBottom: bottom + AppSpaces.S24 }}
        />
      ) : error ? (
        <ShowError error={error} buttonText="Tải lại" onPress={load} />
      ) : emptyData ? (
        <EmptyList onPress={load} />
      ) : (
        <Loading />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white },
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    paddingBottom: AppSpaces.S12,
    paddingHorizontal: AppSpaces.S16,
    paddingTop: AppSpaces.S16,
  },
  titles: { flex: 1 },
  name: { fontSize: FSize.S24, fontWeight: '700' },
  subtitle: { color: AppColors.tertiary_grey },
});
