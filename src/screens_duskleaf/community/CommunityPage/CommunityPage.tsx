/*
 * Lays out two top tabs under a header with the locale selector on the left and a saved-threads
 * button on the right. The number over that button isn't requested here: it reaches this
 * component's state through an app event, and goes from there to the badge and into the button's
 * accessibility label. Until the event fires, neither shows a number.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button, Header } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { TopTabs } from '@/components/layout/TopTabs';
import { LocaleSelectorButton } from '@/components/locale/LocaleSelectorButton';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { AppSpaces } from '@/theme/sizes';
import { AppEvents } from '@/utils/AppEvents';
import { NavigationServices } from '@/utils/NavigationServices';

import { DuskleafSharing } from '../DuskleafSharing/DuskleafSharing';

import { BulletinBoard } from './BulletinBoard';
import { SavedThreadsBadge } from './SavedThreadsBadge';

/** The community tab. */
export function CommunityPage() {
  // Known only once the user has saved or unsaved a thread.
  const [savedCount, setSavedCount] = useState<number>();
  // The payload is turned into a string and parsed in base 10, so 3 and '3' both give 3. An
  // unparsable payload gives NaN, which is falsy like 0, so either leaves the label without a
  // number and the badge empty.
  useAppEvent(AppEvents.SAVE_THREAD_UPDATE, count => setSavedCount(parseInt(String(count), 10)));

  return (
    <Page reachesBottom>
      <Header
        hideBottomSeparator
        leftComponent={<LocaleSelectorButton />}
        leftCustomViewStyle={styles.left}
        rightComponent={
          <View>
            <Button
              accessibilityLabel={savedCount ? `Bài đã lưu, ${savedCount}` : 'Bài đã lưu'}
              iconName="book"
              type="clear"
              onPress={() => NavigationServices.navigate('SaveThread')}
            />
            <SavedThreadsBadge numberDot={savedCount} />
          </View>
        }
        style={styles.header}
      />
      <TopTabs.Navigator>
        <TopTabs.Screen name="DuskleafSharing" component={DuskleafSharing} options={{ title: 'Tin tức' }} />
        <TopTabs.Screen name="BulletinBoard" component={BulletinBoard} options={{ title: 'Cộng đồng' }} />
      </TopTabs.Navigator>
    </Page>
  );
}

const styles = StyleSheet.create({
  header: { paddingLeft: AppSpaces.S16, paddingRight: AppSpaces.S8 },
  left: { flexShrink: 1 },
});
