/*
 * Holds back the feed until the launch progress is COMPLETED, and enables the home tour on the
 * same condition. The scroll offset and post button reference come from the surrounding tab and
 * are handed on to the feed.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '@/components/CommonComponents';
import { useLaunchProgress } from '@/hooks/navigation/LaunchProgressContext';
import { useBackToExit } from '@/hooks/navigation/useBackToExit';
import { AppColors } from '@/theme/colors';

import { useFeedTab } from '../FeedTabContext';

import { NewsFeed } from './NewsFeed';
import { useHomeTour } from './useHomeTour';

/** The nearby-items feed, mounted once the launch chain has completed. */
export const HomeScreen = memo(function HomeScreen() {
  const { headProgress } = useLaunchProgress();
  const { offsetY, postButtonRef } = useFeedTab();
  useBackToExit();
  useHomeTour(headProgress === 'COMPLETED');

  // The spinner belongs to one launch step only; in the other steps before COMPLETED the screen
  // stays blank.
  return (
    <View style={styles.screen}>
      {headProgress === 'INITIAL_NOTIFICATION_CHECKING' && <Loading />}
      {headProgress === 'COMPLETED' && <NewsFeed offsetY={offsetY} postButtonRef={postButtonRef} />}
    </View>
  );
});

const styles = StyleSheet.create({ screen: { backgroundColor: AppColors.white, flex: 1 } });
