import { useFocusEffect } from '@react-navigation/native';
import { createContext, use, useCallback } from 'react';

import type { VerificationItem } from '@/components/people/getBooleanListVerifications';
import type { PublicProfile } from '@/models/PublicProfile';
import type { RouteId } from '@/models/routes/RouteId';
import type { UserProfile } from '@/models/UserProfile';

interface PublicProfileTabbar {
  /** The signed-in user. */
  userProfile: UserProfile;
  /** Whose profile is open. */
  userId: RouteId;
  profileDetail: PublicProfile;
  verificationItems: VerificationItem[];
}

const TabbarContext = createContext<PublicProfileTabbar | undefined>(undefined);
const IndexContext = createContext<{ setIndex?: (index: number) => void }>({});

export const PublicProfileTabbarProvider = TabbarContext.Provider;
export const PublicProfileTabbarIndexProvider = IndexContext.Provider;

export function usePublicProfileTabbar(): PublicProfileTabbar {
  const tabbar = use(TabbarContext);
  if (!tabbar) {
    throw new Error('Render this inside PublicProfileTabbarProvider');
  }
  return tabbar;
}

/** Opens the block of facts above the tabs for index 0 and folds it for any other, whenever this tab gains focus. */
export function useTabIndex(index: number): void {
  const { setIndex } = use(IndexContext);
  useFocusEffect(useCallback(() => setIndex?.(index), [setIndex, index]));
}
