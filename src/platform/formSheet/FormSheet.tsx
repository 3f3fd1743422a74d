import type { PropsWithChildren } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

const HEIGHT_SHARE = 0.75;

/** The scrolling body of a screen that slides up over another. iOS gives such a screen no height to fill. */
export function FormSheet({ children }: PropsWithChildren) {
  const height = useWindowDimensions().height * HEIGHT_SHARE;
  const paddingBottom = useSafeAreaInsets().bottom + AppSpaces.S16;
  return (
    <View style={{ height, backgroundColor: AppColors.white }}>
      <ScrollView nestedScrollEnabled contentContainerStyle={{ paddingBottom }}>
        {children}
      </ScrollView>
    </View>
  );
}
