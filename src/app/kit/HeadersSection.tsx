/*
 * Shows the common page header in its main arrangements, then a menu list with varied rows.
 * Nothing here keeps state: a handled press shows a toast naming the button or row, which tells
 * whether the right handler ran. The samples are stretched sideways by the wide style, whose
 * negative margin has to equal the horizontal padding that Samples puts around its content. If one
 * of the two changes, the other must follow, or the headers stop meeting the page edges.
 */
import { View } from 'react-native';

import { Header as CommonHeader, ListDataHeaderComponent } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { type ListDataRow } from '@/components/lists/ListDataHeaderComponent';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

import { Sample, Samples } from './Sample';

/**
 * Returns a handler instead of showing the toast at once. Calling showToastEx directly in a prop
 * would run it during rendering, not on a press.
 */
const toast = (text: string) => () => showToastEx(text);

/**
 * Rows chosen for their differences: counts of 9 and 10 cover one and two digits, one row has a
 * subtitle, one has a title too long for a line on a phone, and the last drops its right side and
 * bottom border. The BIDDING and HELP rows carry no noteNumber; the counts 12 and 3 are passed to
 * the list as props of its own.
 */
const MENU: ListDataRow[] = [
  { id: 'SETTINGS', title: 'Cài đặt tài khoản', leftIcon: 'settings' },
  { id: 'SAVED_KEYWORDS', title: 'Danh sách từ khóa', leftIcon: 'search', noteNumber: 9 },
  { id: 'INVITE', title: 'Mời bạn bè', leftIcon: 'group_add', noteNumber: 10, subTitle: 'Mỗi người bạn một phần quà' },
  { id: 'BIDDING', title: 'Giỏ hàng đấu giá', type: 'BIDDING' },
  {
    id: 'LONG',
    title: 'Thông tin cá nhân, địa chỉ nhận hàng và những người được xem số điện thoại',
    leftIcon: 'person',
  },
  { id: 'HELPS', title: 'Trợ giúp', leftIcon: 'announcement', type: 'HELP' },
  {
    id: 'LOGOUT',
    title: 'Đăng xuất',
    titleStyle: { color: AppColors.primary_pink },
    noRight: true,
    noBottomBorder: true,
  },
];

// Cancels the page padding.
const wide = { marginHorizontal: -AppSpaces.S16 };

export default function HeadersSection() {
  // Ids in left and right are unique within one array only, so 1 recurs between headers and even
  // between the two sides of one header. The button marked invisible has no handler, and the
  // second header has no onBack, which shows the component without one.
  return (
    <Samples>
      <Sample name="Common header: default; long title; buttons; text button; no left">
        <View style={wide}>
          <CommonHeader isShadow title="Cài đặt tài khoản" onBack={toast('Quay lại')} />
          <CommonHeader isShadow title="Đánh giá của người mua về Nguyễn Thị Ngọc Ẩn, phường Ô Chợ Dừa" />
          <CommonHeader
            isShadow
            title="Ghế mây"
            right={[
              { id: 1, isIcon: true, nameIcon: 'share', accessibilityLabel: 'Chia sẻ', onHandle: toast('Chia sẻ') },
              { id: 2, isIcon: true, nameIcon: 'more_horiz', accessibilityLabel: 'Thêm', onHandle: toast('Thêm') },
              { id: 3, invisible: true, textButton: 'Ẩn' },
            ]}
          />
          <CommonHeader isShadow title="Hồ sơ" right={[{ id: 1, textButton: 'Lưu', onHandle: toast('Lưu') }]} />
          <CommonHeader
            isShadow
            isNoLeft
            title="Báo cáo"
            right={[{ id: 1, isIcon: true, nameIcon: 'x', accessibilityLabel: 'Đóng', onHandle: toast('Đóng') }]}
          />
          <CommonHeader
            isShadow
            title="Tin nhắn"
            left={[{ id: 1, textButton: 'Huỷ', onHandle: toast('Huỷ') }]}
            right={[
              {
                id: 1,
                textButton: 'Xong',
                styleTextButton: { color: AppColors.primary_green },
                onHandle: toast('Xong'),
              },
            ]}
          />
          <CommonHeader isShadow isNoLeft title="Chào mừng bạn đến với Morvani" />
          <CommonHeader isShadow left={[{ id: 1, customComponent: <Text style={{ fontSize: 24 }}>Thông báo</Text> }]} />
        </View>
      </Sample>
      <Sample name="ListDataHeaderComponent: counts, a dot, a long title, no chevron">
        <View style={wide}>
          <ListDataHeaderComponent
            header="Tài khoản"
            childList={MENU}
            onPressedItem={row => showToastEx(row.title)}
            feedbackUnreadNumber={3}
            biddingCartNumber={12}
          />
        </View>
      </Sample>
    </Samples>
  );
}
