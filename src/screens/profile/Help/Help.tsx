/*
 * Shows the help menu, in which each row carries the name of the route that a press opens. The
 * unread feedback count comes from the store and is handed to the list along with the rows.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { ListDataHeaderComponent } from '@/components/CommonComponents';
import { Back, Header, Title } from '@/components/DesignKit';
import type { ListDataRow } from '@/components/lists/ListDataHeaderComponent';
import type { RouteName } from '@/models/routes';
import { unreadFeedSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { NavigationServices } from '@/utils/NavigationServices';

/**
 * `satisfies` checks each row against the list's type and the known route names, while `as const`
 * keeps the literal values. A misspelt route thus fails to compile. The account deletion row comes
 * last, which suits its missing bottom border.
 */
const rows = [
  { id: 'FAQs', title: 'Câu hỏi thường gặp', route: 'FAQs' },
  { id: 'TERMS', title: 'Điều khoản và điều kiện', route: 'Terms' },
  { id: 'FEEDBACKS', title: 'Gửi phản hồi cho chúng tôi', route: 'SendFeedback', type: 'HELP' },
  {
    id: 'DELETE_ACCOUNT',
    title: 'Xóa tài khoản của tôi',
    route: 'DeleteAccount',
    titleStyle: { color: AppColors.primary_pink },
    type: 'HELP',
    noRight: true,
    noBottomBorder: true,
  },
] as const satisfies (ListDataRow & { route: RouteName })[];

/**
 * The press handler reads the route from the row itself, so a new entry needs no change here.
 */
export function Help() {
  const feedbackUnread = useSelector(unreadFeedSelector.selector, unreadFeedSelector.equalityFn);
  return (
    <SafeAreaView style={styles.screen}>
      <Header centerComponent={<Title>Trợ giúp</Title>} leftComponent={<Back onPress={NavigationServices.goBack} />} />
      <ScrollView showsVerticalScrollIndicator={false}>
        <ListDataHeaderComponent
          childList={rows}
          feedbackUnreadNumber={feedbackUnread}
          onPressedItem={({ route }) => NavigationServices.navigate(route)}
        />
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: AppColors.white, flex: 1 } });
