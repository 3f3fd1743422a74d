import { StyleSheet } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { CategoryGrid } from '@/components/categories/CategoryGrid';
import { CategoryPage } from '@/components/categories/CategoryPage';
import { Back, Button } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useSubmit } from '@/hooks/requests/useSubmit';
import { alert } from '@/platform/alert/alert';
import { AppSpaces } from '@/theme/sizes';

import { useFavoriteCategories } from './useFavoriteCategories';

/** Lets the user choose which categories the home feed shows. */
export function EditCateHome() {
  const leave = useLeave();
  const { hasCategories, chosenIds, toggle, save } = useFavoriteCategories();

  const fail = () => alert('Có lỗi xảy ra vui lòng thử lại.', undefined, [{ text: 'OK' }]);
  const { submit, submitting } = useSubmit(() => save().then(leave, fail));

  return (
    <CategoryPage
      title="Tuỳ chỉnh trang chủ"
      hint="Bạn có thể tuỳ chỉnh mặt hàng hiển thị. Loại mặt hàng được chọn sẽ được hiển thị ở trang chủ."
      leftComponent={<Back hitSlop={HitSlop} onPress={leave} />}
    >
      <CategoryGrid chosenIds={chosenIds} onPressChoose={toggle} />
      {/* Without categories nothing is selected, so saving would wipe the favourites. */}
      {hasCategories && <Button title="Lưu thay đổi" loading={submitting} buttonStyle={styles.save} onPress={submit} />}
    </CategoryPage>
  );
}

const styles = StyleSheet.create({ save: { margin: AppSpaces.S16 } });
