import { StyleSheet } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { CategoryGrid } from '@/components/categories/CategoryGrid';
import { CategoryPage } from '@/components/categories/CategoryPage';
import { Back, Button } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';
import { AppSpaces } from '@/theme/sizes';

import { useFavoriteCategories } from './useFavoriteCategories';

/** Lets the user choose which categories the home feed shows. */
export function EditCateHome() {
  const leave = useLeave();
  const { hasCategories, chosenIds, toggle, save, isSaving } = useFavoriteCategories();

  return (
    <CategoryPage
      title="Tuỳ chỉnh trang chủ"
      hint="Bạn có thể tuỳ chỉnh mặt hàng hiển thị. Loại mặt hàng được chọn sẽ được hiển thị ở trang chủ."
      leftComponent={<Back hitSlop={HitSlop} onPress={leave} />}
    >
      <CategoryGrid chosenIds={chosenIds} onPressChoose={toggle} />
      {/* Without categories nothing is selected, so saving would wipe the favourites. */}
      {hasCategories && <Button title="Lưu thay đổi" loading={isSaving} buttonStyle={styles.save} onPress={save} />}
    </CategoryPage>
  );
}

const styles = StyleSheet.create({ save: { margin: AppSpaces.S16 } });
