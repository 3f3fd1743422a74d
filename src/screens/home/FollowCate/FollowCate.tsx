/*
 * Lets the user pick a category, then closes this screen and opens the search results for the
 * chosen id.
 */
import { useNavigation } from '@react-navigation/native';

import { CategoryGrid } from '@/components/categories/CategoryGrid';
import { CategoryPage } from '@/components/categories/CategoryPage';
import { Close } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';
import type { CategoryItem } from '@/models/CategoryItem';
import { NavigationServices } from '@/utils/NavigationServices';

/** Category grid; a tap opens that category's search results. */
export function FollowCate() {
  const { isFocused } = useNavigation();
  const close = useLeave();

  const search = ({ id }: CategoryItem) => {
    // Once a tap has closed the screen it loses focus, so further taps during the transition are
    // ignored.
    if (isFocused()) {
      close();
      // Waits for the closing transition, and navigates globally because this screen may be gone
      // by then.
      setTimeout(() => NavigationServices.navigate('SearchResults', { comeFrom: 'SEARCH', categoryId: id }), 350);
    }
  };

  return (
    <CategoryPage
      title="Loại mặt hàng"
      hint={'Bạn đang quan tâm loại mặt hàng nào?\nBấm chọn để tìm kiếm.'}
      rightComponent={<Close onPress={close} />}
    >
      <CategoryGrid onPressChoose={search} />
    </CategoryPage>
  );
}
