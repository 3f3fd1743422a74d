import { memo, useState } from 'react';
import { View, type ViewProps } from 'react-native';

import { useMount } from '@/hooks/lifecycle/useMount';

export type NavigationMountedViewProps = ViewProps;

/** Keeps heavy content out of the screen's opening transition: it comes once the screen stands still. */
export const NavigationMountedView = memo(function NavigationMountedView({
  children,
  ...others
}: NavigationMountedViewProps) {
  const [isMounted, setMounted] = useState(false);
  useMount(() => setMounted(true));
  return <View {...others}>{isMounted && children}</View>;
});
