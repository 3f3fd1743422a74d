/*
 * Puts the user's threads and the user's comments side by side in two tabs below a common header.
 * The page holds no data; each board loads and refreshes its own list, and the comments are
 * requested only when their tab is first opened.
 */
import { Back, Header, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { TopTabs } from '@/components/layout/TopTabs';
import { useLeave } from '@/hooks/navigation/useLeave';

import { BulletinActivityBoard } from './BulletinActivityBoard';
import { CommentActivityBoard } from './CommentActivityBoard';

/** What the user has posted in the neighbourhood. */
export function CommunityActivesPage() {
  // Passed to the back button as its handler, which is the page's only action of its own.
  const leave = useLeave();
  return (
    <Page>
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
    </Page>
  );
}
