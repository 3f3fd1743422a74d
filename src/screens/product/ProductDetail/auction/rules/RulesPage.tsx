import type { ReactNode, Ref } from 'react';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet } from 'react-native';

import { Button } from '@/components/DesignKit';
import { AppSpaces } from '@/theme/sizes';

interface RulesPageProps {
  children: ReactNode;
  buttonTitle: string;
  disabled?: boolean;
  onPress: () => void;
  /** Of the content. */
  ref?: Ref<ScrollView>;
}

/** A page of the rules sheet or the quiz: content that may scroll, above one button. */
export function RulesPage({ children, buttonTitle, disabled, onPress, ref }: RulesPageProps) {
  return (
    <>
      <ScrollView ref={ref} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      <Button buttonStyle={styles.button} disabled={disabled} title={buttonTitle} onPress={onPress} />
    </>
  );
}

/** Takes the room that the rest of the page leaves. */
export const RulesPicture = ({ source }: { source: ImageSourcePropType }) => (
  <Image resizeMode="contain" source={source} style={styles.picture} />
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: AppSpaces.S12, paddingHorizontal: AppSpaces.S16 },
  button: { margin: AppSpaces.S16 },
  picture: { flexGrow: 1, height: AppSpaces.S100, width: '100%' },
});
