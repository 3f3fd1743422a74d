import { Image, type ImageSourcePropType, ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Text } from '@/components/text/Text';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export interface PermissionGuideProps {
  title: string;
  picture: ImageSourcePropType;
  text: string;
  onAllow: () => void;
}

/** The body of a screen that explains why the app needs a refused permission. */
export function PermissionGuide({ title, picture, text, onAllow }: PermissionGuideProps) {
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <View style={styles.pictureArea}>
        <Image source={picture} resizeMode="contain" style={styles.picture} />
      </View>
      <Text style={styles.text}>{text}</Text>
      <Button
        title="Cho phép truy cập"
        height={40}
        buttonColor={AppTheme.colors.secondary}
        buttonStyle={styles.button}
        titleStyle={styles.buttonTitle}
        onPress={onAllow}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: AppSpaces.S16 },
  title: { fontSize: FSize.S32, fontWeight: '700' },
  pictureArea: { flex: 1, marginVertical: AppSpaces.S28, minHeight: AppSpaces.S110 },
  picture: { height: '100%', position: 'absolute', width: '100%' },
  text: { color: AppTheme.colors.greyWeight2, fontSize: FSize.S16, marginVertical: AppSpaces.S8 },
  button: { marginVertical: AppSpaces.S16 },
  buttonTitle: { color: AppColors.white },
});
