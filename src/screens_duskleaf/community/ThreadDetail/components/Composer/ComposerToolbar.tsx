/*
 * Draws the buttons that attach something to a draft, or a single unfold button while folded. It
 * holds no state: the parent controls the folding, says what is attached and receives the choices
 * through callbacks. An attached item hides the photo button and a photo hides the item button,
 * while the button of the attached kind stays, so that the choice can be replaced.
 */
import { Keyboard, LayoutAnimation, StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row } from '@/components/DesignKit';
import { keepFocusProps } from '@/components/inputs/fieldParts';
import type { IconName } from '@/components/media/Icon';
import type { ShareableProduct } from '@/models/products';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

interface ComposerToolbarProps {
  isFolded: boolean;
  onUnfold: () => void;
  item?: ShareableProduct;
  /**
   * The composer also sets this while a photo is still being picked, so that no item can be added
   * in the meantime.
   */
  hasPhoto: boolean;
  onAddPhoto: () => void;
  onPickItem: (item: ShareableProduct) => void;
}

/** Attaches a photo or an item, never both. */
export function ComposerToolbar({ isFolded, onUnfold, item, hasPhoto, onAddPhoto, onPickItem }: ComposerToolbarProps) {
  if (isFolded) {
    const unfold = () => {
      // Has to come before onUnfold, because it animates the next layout change, which is the one
      // that onUnfold causes.
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      onUnfold();
    };
    return <ToolButton icon="chevron_right" label="Hiện công cụ" onPress={unfold} />;
  }
  return (
    <Row>
      {!item && <ToolButton icon="add_photo_alternate" label="Thêm ảnh" onPress={onAddPhoto} />}
      {!hasPhoto && (
        <ToolButton
          icon="queue"
          label="Thêm mặt hàng"
          onPress={() => {
            // Once the screen is covered, a browser can't scroll the field back to its first line.
            Keyboard.dismiss();
            // The chosen product comes back through the callback; selectedId is undefined when
            // nothing is attached yet.
            NavigationServices.navigate('ShareableProduct', { selectedId: item?.id, callback: onPickItem });
          }}
        />
      )}
    </Row>
  );
}

const ToolButton = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <TouchableDebounce accessibilityLabel={label} style={styles.button} onPress={onPress} {...keepFocusProps}>
    <Icon icon={icon} />
  </TouchableDebounce>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', height: AppSpaces.S48, justifyContent: 'center', width: AppSpaces.S40 },
});
