/*
 * Puts a titled header and a line of hint text above whatever grid the caller passes in. Until
 * `useIsSettled` turns true it returns a bare white view, so the children are not mounted and
 * their effects, such as a request for missing categories, do not run yet.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Header, type HeaderProps } from '@/components/headers/Header';
import { Page } from '@/components/layout/Page';
import { Text } from '@/components/text/Text';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/**
 * The two header slots are collected by the rest parameter and spread onto `Header` unchanged.
 */
interface CategoryPageProps extends Pick<HeaderProps, 'leftComponent' | 'rightComponent'> {
  title: string;
  hint: string;
  children: ReactNode;
}

/** The page layout around a category grid. Renders empty until the screen transition ends. */
export function CategoryPage({ title, hint, children, ...buttons }: CategoryPageProps) {
  const isSettled = useIsSettled();
  if (!isSettled) {
    return <View style={styles.screen} />;
  }
  return (
    <Page>
      <Header
        {...buttons}
        hideBottomSeparator
        centerComponent={
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        }
      />
      <Text style={styles.hint}>{hint}</Text>
      {children}
    </Page>
  );
}

/**
 * `screen` stands in for the page before it settles, so it fills the space with white instead of
 * leaving a gap.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  title: { fontSize: FSize.S16, fontWeight: '700' },
  hint: { fontSize: FSize.S12, marginHorizontal: AppSpaces.S24, marginTop: AppSpaces.S8, textAlign: 'center' },
});
