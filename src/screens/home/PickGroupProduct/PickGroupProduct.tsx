/*
 * Shows a paged list of an advertisement's items under a header with back, title and share
 * controls. PickGroupProduct reads the route params and mounts a Group for each id; Group feeds
 * that id to the paged list and chooses between placeholder, error and list from its status. Pull
 * to refresh and the retry button share one reload function. The list also supplies the share
 * link, with the route's link as a fallback.
 */
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { iconsPNG } from '@/assets/iconsPNG';
import { EmptyList, ShowError } from '@/components/CommonComponents';
import {
  Button,
  Header,
  Icon,
  KeyboardAvoidingContent,
  NavigationMountedView,
  Spinner,
  Text,
} from '@/components/DesignKit';
import { FeedBlockList } from '@/components/feed/FeedBlockList';
import { openFeedEntry } from '@/flows/product/openFeedEntry';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { FeedEntry } from '@/models/FeedBlock';
import type { RouteParams } from '@/models/routes';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { shareOrCopyLink } from '@/utils/functional/shareOrCopyLink';

import { pickGroupList } from './pickGroupList';
import { PickGroupProductPlaceHolder } from './PickGroupProductPlaceHolder';

/** The items of one advertisement. */
export function PickGroupProduct() {
  const params = useParams<'PickGroupProduct'>();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <NavigationMountedView style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <KeyboardAvoidingContent>
        {/* A link to another group updates this screen's params, so remount by id. */}
        <Group key={params.id} {...params} />
      </KeyboardAvoidingContent>
    </NavigationMountedView>
  );
}

/**
 * An entry with a type is left alone when pressed; one without a type is opened.
 */
const openItem = (entry: FeedEntry) => !entry.type && openFeedEntry(entry);

/**
 * The default of -1 gives the list a defined id when the route carries none.
 */
function Group({ id = -1, advertisingName, dynamicLink }: RouteParams['PickGroupProduct']) {
  const leave = useLeave();
  const group = usePagedList(pickGroupList, { id });
  // The link from a response wins over the route's. The latter lets sharing work before the first
  // page arrives, and with neither the share button does nothing.
  const link = group.data ?? dynamicLink;
  // A missing status means that nothing has been requested yet. Counting it as loading keeps the
  // empty message from showing on the first render.
  const isLoading = !group.status || group.status === 'REQUEST';
  // Ignored while a page is loading, so a pull during a load of the next page starts no second
  // request.
  const reload = () => !isLoading && group.refresh();

  // The order of the cases matters. The placeholder appears only while the list is empty, so
  // loading a further page keeps the items visible. A failure replaces the list with the error
  // even when items were loaded.
  return (
    <>
      <Header
        leftComponent={
          <Button
            type="clear"
            accessibilityLabel="Quay lại"
            iconName={<Icon icon={iconsPNG.ico_24_arrows_back_ui} />}
            buttonStyle={styles.headerButton}
            onPress={leave}
          />
        }
        centerComponent={
          <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {advertisingName}
          </Text>
        }
        rightComponent={
          <Button
            type="clear"
            accessibilityLabel="Chia sẻ"
            iconName={<Icon icon={iconsPNG.ico_24_ui_share_vs} />}
            buttonStyle={styles.headerButton}
            onPress={() => link && shareOrCopyLink(link)}
          />
        }
      />
      {isLoading && !group.list.length ? (
        <PickGroupProductPlaceHolder style={styles.placeHolder} />
      ) : group.status === 'FAILURE' ? (
        <ShowError error={group.error} buttonText="Tải lại" onPress={reload} />
      ) : (
        <FeedBlockList
          feeds={group}
          onFeedPress={openItem}
          listProps={{
            emptyView: <EmptyList title="Danh sách trống" message="Không có mặt hàng trong đây cả." />,
            loadingMoreView: (
              <Spinner accessibilityLabel="Đang tải" color={AppTheme.colors.primary} style={styles.spinner} />
            ),
            onRefresh: reload,
            contentContainerStyle: styles.content,
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  headerButton: { paddingHorizontal: AppSpaces.S16 },
  title: { fontSize: FSize.S16, fontWeight: '600' },
  placeHolder: { flex: 1, padding: AppSpaces.S16 },
  content: { paddingVertical: AppSpaces.S16 },
  spinner: { marginTop: AppSpaces.S12 },
});
