/*
 * Frames the comments of one item with a title bar that leaves the screen and content that makes
 * room for the keyboard. The route's ids go straight to `CommentsSection`, which is keyed by
 * product so that another item mounts a new section instead of inheriting state.
 */
import { StyleSheet } from 'react-native';

import { KeyboardAvoidingContent } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { AppSpaces } from '@/theme/sizes';

import { CommentsSection } from './CommentsSection';

export function ViewComments() {
  const { productId, sellerId } = useParams<'ViewComments'>();
  const leave = useLeave();

  return (
    <Page>
      <SheetTitleBar title="Bình luận" onPress={leave} />
      <KeyboardAvoidingContent style={styles.content}>
        <CommentsSection key={productId} productId={productId} sellerId={sellerId} />
      </KeyboardAvoidingContent>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: AppSpaces.S16 },
});
