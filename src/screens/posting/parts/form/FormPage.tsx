/*
 * Lays out a form page: a header with a back button, a one-line title and an optional action, and
 * the children below it. The title gets its smaller font only when an action takes up room on a
 * narrow screen.
 */
import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Back, Header, Text } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useLeave } from '@/hooks/navigation/useLeave';
import { isNarrow } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

interface FormPageProps {
  title: string;
  /** Shown at the right of the header. */
  action?: ReactNode;
  children: ReactNode;
}

export function FormPage({ title, action, children }: FormPageProps) {
  const leave = useLeave();
  const goBack = () => {
    // The keyboard is dismissed before leaving starts, so a field that still has focus doesn't
    // keep it open during the navigation.
    Keyboard.dismiss();
    leave();
  };
  return (
    <Page reachesBottom>
      <Header
        leftComponent={<Back onPress={goBack} />}
        centerComponentFlex="free"
        centerComponent={
          <Text
            accessibilityRole="header"
            numberOfLines={1}
            style={[styles.title, !!action && isNarrow && styles.narrowTitle]}
          >
            {title}
          </Text>
        }
        rightComponent={action && <View style={styles.action}>{action}</View>}
      />
      {children}
    </Page>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: FSize.S16, fontWeight: '700' },
  narrowTitle: { fontSize: FSize.S14 },
  action: { marginRight: AppSpaces.S16 },
});
