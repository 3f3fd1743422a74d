import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Back, Header, Text } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface FormPageProps {
  title: string;
  /** Shown at the right of the header. */
  action?: ReactNode;
  children: ReactNode;
}

export function FormPage({ title, action, children }: FormPageProps) {
  const { top } = useSafeAreaInsets();
  const leave = useLeave();
  const goBack = () => {
    Keyboard.dismiss();
    leave();
  };
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <Header
        leftComponent={<Back onPress={goBack} />}
        centerComponentFlex="free"
        centerComponent={
          <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
        }
        rightComponent={action && <View style={styles.action}>{action}</View>}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white, flex: 1 },
  title: { fontSize: FSize.S16, fontWeight: '700' },
  action: { marginRight: AppSpaces.S16 },
});
