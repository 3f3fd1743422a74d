/*
 * Loads one user's public profile and lays out the header, the block of facts and the tabs. The
 * index of the focused tab decides whether the facts are open: 0 animates openness to 1, any other
 * index to 0, and the header and the folding block share that one animated value. Tabs report
 * their index through context, so focus on a tab drives the fold. FoldingView reports the height
 * of the facts, and until it is above zero neither the tabs nor the centre of the header are given
 * anything to show.
 */
import { useEffect, useMemo, useState } from 'react';
import { Animated } from 'react-native';
import { useSelector } from 'react-redux';

import { Page } from '@/components/layout/Page';
import { getBooleanListVerifications } from '@/components/people/getBooleanListVerifications';
import { useParams } from '@/hooks/navigation/useParams';
import type { PublicProfile as Profile } from '@/models/PublicProfile';
import type { RouteId } from '@/models/routes/RouteId';
import { userProfileSelector } from '@/state/selectors';

import { BlockedUserFooter } from './BlockedUserFooter';
import { FoldingView } from './FoldingView';
import { PublicProfileTabbarIndexProvider, PublicProfileTabbarProvider } from './PublicProfileContext';
import { PublicProfileFacts } from './PublicProfileFacts';
import { PublicProfileHeader } from './PublicProfileHeader';
import { PublicProfilePlaceHolder } from './PublicProfilePlaceHolder';
import { PublicProfileTabs } from './PublicProfileTabs';
import { UnavailableProfile } from './UnavailableProfile';
import { useIsBlocked } from './useIsBlocked';
import { usePublicProfile } from './usePublicProfile';

const FOLD_DELAY_MS = 250;
const FOLD_MS = 250;

/** A user as others see them. */
export function PublicProfile() {
  const { userId } = useParams<'PublicProfile'>();
  // Opening another person may only change this screen's parameters, so remount by id.
  return <ProfileOf key={userId} userId={userId} />;
}

function ProfileOf({ userId }: { userId: RouteId }) {
  const { profileDetail, publicProfileRequestStatus: status, firstLoading, error, load } = usePublicProfile(userId);
  const [index, setIndex] = useState(0);
  const [profileInfoHeight, setProfileInfoHeight] = useState(0);
  // The lazy initialiser keeps one Animated.Value for as long as the component is mounted. It
  // starts at 1 to agree with index 0, so the first run goes from 1 to 1 and nothing moves.
  const [openness] = useState(() => new Animated.Value(1));
  const isOpen = index === 0;

  useEffect(() => {
    const folding = Animated.timing(openness, {
      toValue: isOpen ? 1 : 0,
      delay: FOLD_DELAY_MS,
      duration: FOLD_MS,
      useNativeDriver: false,
    });
    folding.start();
    // Stopping on cleanup drops a fold that is still waiting or running, so only the latest target
    // moves openness. Going from tab 0 to 1 and back within the 250 ms delay leaves it at 1.
    return () => folding.stop();
  }, [openness, isOpen]);

  // A request that has no status yet counts as loading; otherwise the empty profileDetail would
  // show UnavailableProfile before any answer.
  const isLoading = firstLoading || !status;
  const isMeasured = profileInfoHeight > 0;
  return (
    <Page reachesBottom>
      <PublicProfileHeader isOpen={isOpen} openness={openness} profile={isMeasured ? profileDetail : undefined} />
      {isLoading ? (
        <PublicProfilePlaceHolder />
      ) : !profileDetail.id ? (
        <UnavailableProfile error={error} onRetry={load} />
      ) : (
        <LoadedProfile
          height={profileInfoHeight}
          isOpen={isOpen}
          openness={openness}
          profileDetail={profileDetail}
          userId={userId}
          onMeasured={setProfileInfoHeight}
          onTabFocused={setIndex}
        />
      )}
    </Page>
  );
}

interface LoadedProfileProps {
  userId: RouteId;
  profileDetail: Profile;
  openness: Animated.Value;
  isOpen: boolean;
  height: number;
  onMeasured: (height: number) => void;
  onTabFocused: (index: number) => void;
}

function LoadedProfile(props: LoadedProfileProps) {
  const { userId, profileDetail, openness, isOpen, height, onMeasured, onTabFocused } = props;
  const userProfile = useSelector(userProfileSelector.selector, userProfileSelector.equalityFn);
  const { isBlocked, isUnblocking, unblock } = useIsBlocked(profileDetail.id);
  // Both context values are memoised, because a new object would re-render each consumer even when
  // nothing in it had changed.
  const tabbar = useMemo(
    () => ({ userProfile, userId, profileDetail, verificationItems: getBooleanListVerifications(profileDetail) }),
    [userProfile, userId, profileDetail],
  );
  const tabbarIndex = useMemo(() => ({ setIndex: onTabFocused }), [onTabFocused]);

  return (
    <>
      <FoldingView height={height} isOpen={isOpen} openness={openness} onMeasured={onMeasured}>
        <PublicProfileFacts isBlocked={isBlocked} isOwn={profileDetail.id === userProfile.id} profile={profileDetail} />
      </FoldingView>
      {height > 0 && (
        <PublicProfileTabbarProvider value={tabbar}>
          <PublicProfileTabbarIndexProvider value={tabbarIndex}>
            <PublicProfileTabs />
          </PublicProfileTabbarIndexProvider>
        </PublicProfileTabbarProvider>
      )}
      {isBlocked && <BlockedUserFooter isUnblocking={isUnblocking} onUnblock={unblock} />}
    </>
  );
}
