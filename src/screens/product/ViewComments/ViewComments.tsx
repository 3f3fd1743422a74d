import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAvoidingContent } from '@/components/DesignKit';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { CommentsSection } from './CommentsSection';

export function ViewComments() {
  const { productId, sellerId } = useParams<'ViewComments'>();
  const { top, bottom } = useSafeAreaInsets();
  const leave = useLeave();

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <SheetTitleBar title="Bình luận" onPress={leave} />
      <KeyboardAvoidingContent style={styles.content}>
        <CommentsSection key={productId} productId={productId} sellerId={sellerId} />
      </KeyboardAvoidingContent>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  content: { paddingHorizontal: AppSpaces.S16 },
});
