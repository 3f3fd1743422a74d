import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Header, type HeaderProps } from '@/components/headers/Header';
import { Title } from '@/components/text/Title';
import { AppColors } from '@/theme/colors';

interface PickerPageProps extends Pick<HeaderProps, 'leftComponent' | 'rightComponent'> {
  title?: string;
  children: ReactNode;
}

/** The page around a picker's list. */
export function PickerPage({ title, children, ...buttons }: PickerPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <Header {...buttons} centerComponent={<Title>{title || 'Chọn'}</Title>} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: AppColors.white, flex: 1 } });
