import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Back, Header, Title } from '@/components/DesignKit';
import { TopTabs } from '@/components/layout/TopTabs';
import { useLeave } from '@/hooks/navigation/useLeave';
import { AppColors } from '@/theme/colors';

import { BulletinActivityBoard } from './BulletinActivityBoard';
import { CommentActivityBoard } from './CommentActivityBoard';

/** What the user has posted in the neighbourhood. */
export function CommunityActivesPage() {
  const { top } = useSafeAreaInsets();
  const leave = useLeave();
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <Header
        hideBottomSeparator
        leftComponent={<Back onPress={leave} />}
        centerComponent={<Title>Quản lý tin</Title>}
      />
      <TopTabs.Navigator>
        <TopTabs.Screen
          name="BulletinActivityBoard"
          component={BulletinActivityBoard}
          options={{ title: 'Tin của tôi' }}
        />
        <TopTabs.Screen
          name="CommentActivityBoard"
          component={CommentActivityBoard}
          options={{ title: 'Bình luận của tôi' }}
        />
      </TopTabs.Navigator>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: AppColors.white, flex: 1 } });
