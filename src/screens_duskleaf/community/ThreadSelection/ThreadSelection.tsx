/*
 * Lets the user pick the group for a new post. The groups are fetched on mount and drawn as radio
 * rows, with the group from the route's params marked as the current one. A press changes no state
 * here: it navigates to `CreateAThread` and passes the group along as a param.
 */
import { FlatList, type ListRenderItem, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Back, Header, Text, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useMount } from '@/hooks/lifecycle/useMount';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useFetchListingApi } from '@/hooks/requests/useFetchListingApi';
import type { ForumGroup } from '@/models/ForumGroup';
import { getGroupsSelectionService } from '@/services/forum/groupServices';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { PostGroupRow } from './PostGroupRow';

/**
 * The wrapper takes no arguments, so nothing that the hook may pass reaches the service.
 */
const getGroups = () => getGroupsSelectionService();
/**
 * Defined outside the component so that each render passes the same function, which lets the
 * memoized rows skip redrawing.
 */
const choose = (group: ForumGroup) => NavigationServices.navigate('CreateAThread', { group });

/** The groups in which the user may post. */
export function ThreadSelection() {
  const { group: selected } = useParams<'ThreadSelection'>();
  // Pads the list's content, not the list, so rows can scroll through the bottom inset and the
  // last one still clears it.
  const { bottom } = useSafeAreaInsets();
  const leave = useLeave();
  const { list: groups = [], excute: load } = useFetchListingApi(getGroups);
  useMount(load);

  // Without a group in the params `selected?.id` is undefined, and no row with an id is marked.
  const renderGroup: ListRenderItem<ForumGroup> = ({ item }) => (
    <PostGroupRow data={item} selected={item.id === selected?.id} onSelect={choose} />
  );

  return (
    <Page reachesBottom>
      <Header leftComponent={<Back onPress={leave} />} centerComponent={<Title>Chọn hội đăng bài</Title>} />
      <FlatList
        ListHeaderComponent={
          <Text style={styles.hint}>Bài đăng của bạn sẽ xuất hiện trong hội mà bạn chọn bên dưới.</Text>
        }
        contentContainerStyle={{ paddingBottom: bottom }}
        data={groups}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderGroup}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  hint: { fontSize: FSize.S12, margin: AppSpaces.S16, textAlign: 'center' },
});
