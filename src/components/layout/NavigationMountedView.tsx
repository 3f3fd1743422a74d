import { memo, useState } from 'react';
import { View, type ViewProps } from 'react-native';

import { useMount } from '@/hooks/lifecycle/useMount';

export type NavigationMountedViewProps = ViewProps;

/** Mounts heavy children only after the screen's opening transition. */
export const NavigationMountedView = memo(function NavigationMountedView({
  children,
  ...others
}: NavigationMountedViewProps) {
  const [isMounted, setMounted] = useState(false);
  useMount(() => setMounted(true));
  return <View {...others}>{isMounted && children}</View>;
});
