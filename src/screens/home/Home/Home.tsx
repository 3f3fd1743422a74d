import { useEffect } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFetchListingApi } from '@/hooks/useFetchListingApi';
import { getNewsfeedService } from '@/services/newsfeed/newsfeedService';
import { AppColors } from '@/theme/colors';
import { AppSpaces, fontFamily, FSize } from '@/theme/sizes';

import { FeedMessage } from './FeedMessage';
import { FeedRow } from './FeedRow';

const PAGE = { limit: 60, offset: 0 };

/** What the neighbours sell. */
export function Home() {
  const { top, bottom } = useSafeAreaInsets();
  const { list, error, emptyData, excute } = useFetchListingApi(getNewsfeedService);

  useEffect(() => excute(PAGE), [excute]);

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.header}>
        <Text role="heading" style={styles.name}>
          Morvani
        </Text>
        <Text style={styles.subtitle}>Đồ cũ của hàng xóm quanh bạn</Text>
      </View>
      {list && !emptyData ? (
        <FlatList
          data={list}
          renderItem={({ item }) => <FeedRow block={item} />}
          keyExtractor={({ id }) => id}
          contentContainerStyle={{ paddingBottom: bottom + AppSpaces.S24 }}
        />
      ) : (
        <FeedMessage error={error} isEmpty={emptyData} onReload={() => excute(PAGE)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white },
  header: { paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S16, paddingBottom: AppSpaces.S12 },
  name: { color: AppColors.black, fontFamily, fontSize: FSize.S24, fontWeight: '700', lineHeight: 32 },
  subtitle: { color: AppColors.tertiary_grey, fontFamily, fontSize: FSize.S14, lineHeight: 20 },
});
