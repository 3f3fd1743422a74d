/*
 * Collects what appears over a page: bottom sheets, toasts, popups and the refusal sheet, plus
 * loading placeholders. Plain pressable rows open them. Sheets are opened and closed through refs,
 * whereas the popup and the refusal sheet appear when state holds a value for them. The sheets'
 * outcomes are appended to a visible list, so the order of the callbacks can be read on the page.
 */
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { TextInput, TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { PlaceHolderMedia } from '@/components/feedback/PlaceHolderMedia';
import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { type OpenRequest, RefusalSheet } from '@/components/locale/CommunityAuthorizeSheet/RefusalSheet';
import { Popup, type PopupProps } from '@/components/Popup/Popup';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { showToastEx, type ToastOptions } from '@/utils/showToastEx';

import { Sample, Samples } from './Sample';

/**
 * Used both for the row style and for working out sheet heights, so the two agree: three actions
 * ask for 168 and 24 districts for 1344.
 */
const ROW_HEIGHT_PX = 56;
const ACTIONS = ['Sửa mặt hàng', 'Đánh dấu đã bán', 'Xoá mặt hàng'];
/**
 * The index starts at 0, so one is added to get 'Quận 1' to 'Quận 24'.
 */
const DISTRICTS = Array.from({ length: 24 }, (_, index) => `Quận ${index + 1}`);
const LONG_TEXT = 'Xảy ra lỗi khi truy cập bản cập nhật. Vui lòng kiểm tra kết nối và thử lại sau ít phút nữa!';

/**
 * Serves as the opener on the page and as the row inside the sheets. Its fixed height is what the
 * height sums count on.
 */
const Press = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <TouchableDebounce style={styles.row} onPress={onPress}>
    <Text>{name}</Text>
  </TouchableDebounce>
);

/**
 * Three sheets with different needs: a short choice, a list that scrolls, and a form. They stay in
 * the tree and are driven by their refs, so opening one does not go through React state.
 */
function Sheets() {
  const actions = useRef<BottomSheetRef>(null);
  const list = useRef<BottomSheetRef>(null);
  const form = useRef<BottomSheetRef>(null);
  const [results, setResults] = useState<string[]>([]);
  // Uses the updater form because choosing an action can report twice, once from the callback
  // given to close and once from onClose. Built from the results of the last render, the second
  // entry could overwrite the first.
  const note = (result: string) => setResults(before => [...before, result]);

  // The useSheetHeight calls inside the JSX are hooks, so the sheets must not be made conditional.
  // In the first sheet the note is passed to close as a callback instead of being taken straight
  // from the press. The list sheet has a transparent container because ownPanel draws its own
  // white background with rounded corners. Its height passes 0.55 as a second argument, and the
  // FlatList scrolls what does not fit. The form sheet turns off closing by a press on the mask
  // and closes from its title bar.
  return (
    <>
      <Press name="Tuỳ chọn" onPress={() => actions.current?.open()} />
      <Press name="Danh sách dài" onPress={() => list.current?.open()} />
      <Press name="Nhập lý do" onPress={() => form.current?.open()} />
      <Text>Kết quả: {results.join(', ')}</Text>

      <BottomSheet
        ref={actions}
        height={useSheetHeight(ACTIONS.length * ROW_HEIGHT_PX)}
        onClose={() => note('đã đóng')}
      >
        <SheetTitleBar title="Bạn muốn?" onPress={() => actions.current?.close()} />
        {ACTIONS.map(name => (
          <Press key={name} name={name} onPress={() => actions.current?.close(() => note(name))} />
        ))}
      </BottomSheet>
      <BottomSheet
        ref={list}
        height={useSheetHeight(DISTRICTS.length * ROW_HEIGHT_PX, 0.55)}
        customStyles={{ container: styles.clear, draggableIcon: styles.whiteHandle }}
      >
        <View style={styles.ownPanel}>
          <SheetTitleBar
            title="Chọn quận nơi bạn muốn xem các mặt hàng đang được rao bán"
            containerStyle={styles.longTitle}
            onPress={() => list.current?.close()}
          />
          <FlatList
            data={DISTRICTS}
            renderItem={({ item }) => <Press name={item} onPress={() => showToastEx(`Đã chọn ${item}`)} />}
          />
        </View>
      </BottomSheet>
      <BottomSheet ref={form} height={useSheetHeight(80)} closeOnPressMask={false}>
        <SheetTitleBar title="Lý do của bạn" onPress={() => form.current?.close()} />
        <TextInput placeholder="Nhập lý do" style={styles.field} />
      </BottomSheet>
    </>
  );
}

const district = { shortName: 'Bình Thạnh', lat: 10.8106, lng: 106.7091 };
/**
 * Pairs a row's label with the failure code sent to RefusalSheet; typing the code from OpenRequest
 * makes the compiler reject an unknown one.
 */
const refusals: [string, OpenRequest['failed']][] = [
  ['Chưa xác thực quận', 'UNVERIFY_LOCALE'],
  ['Chưa tham gia hội', 'NOT_IS_MEMBER'],
  ['Bài viết của quận khác', 'NO_BELONG_LOCALE'],
];

function Refusals() {
  // Undefined until the first press, so RefusalSheet is not mounted before then. Afterwards it
  // stays mounted and gets new requests as props.
  const [openRequest, setOpenRequest] = useState<OpenRequest>();
  // A press builds a new object even for the same reason. React compares state by reference, so
  // pressing a row again still renders the sheet with a fresh request.
  return (
    <>
      {refusals.map(([name, failed]) => (
        <Press key={name} name={name} onPress={() => setOpenRequest({ failed, shouldShow: true })} />
      ))}
      {openRequest && <RefusalSheet locale={district} openRequest={openRequest} />}
    </>
  );
}

/**
 * The options are optional in the tuple: the first toast passes undefined and takes the defaults,
 * the second sets both duration and position.
 */
const toasts: [string, string, ToastOptions?][] = [
  ['Ngắn, ở giữa', 'Đã xoá thành công!'],
  ['Dài, ở dưới', LONG_TEXT, { duration: 'long', position: 'bottom' }],
];

/**
 * Covers four message types and, last, a popup with no type. The titles are also used as React
 * keys for the rows, so they have to differ.
 */
const popups: PopupProps[] = [
  { typeMessenger: 'SUCCESS', title: 'Cảm ơn bạn', messenger: 'Đánh giá của bạn đã được gửi.' },
  { typeMessenger: 'ERROR', title: 'Đã xảy ra lỗi', messenger: LONG_TEXT },
  { typeMessenger: 'WARNING', title: 'Lưu ý', messenger: 'Vui lòng chọn lý do.', isButtonCancel: true },
  { typeMessenger: 'INFOMATION', title: 'Thông báo', messenger: 'Phiên đấu giá bắt đầu lúc 20:00.' },
  { title: 'Không có biểu tượng', messenger: LONG_TEXT },
];

export default function SheetsSection() {
  // Holds the full props of the popup to show; undefined means none.
  const [popup, setPopup] = useState<PopupProps>();
  // Popup is placed beside Samples, not in it, so it is not part of the scrolled content. Its
  // onCancel comes after the spread, so it wins over one in the data, and clearing the state
  // unmounts the popup.
  return (
    <>
      <Samples>
        <Sample name="BottomSheet: a choice, a list up to 0.55 of the window, a field">
          <Sheets />
        </Sample>
        <Sample name="showToastEx">
          {toasts.map(([name, text, options]) => (
            <Press key={name} name={name} onPress={() => showToastEx(text, options)} />
          ))}
        </Sample>
        <Sample name="Popup">
          {popups.map(props => (
            <Press key={props.title} name={`${props.title}`} onPress={() => setPopup(props)} />
          ))}
        </Sample>
        <Sample name="CommunityAuthorizeSheet: its three forms">
          <Refusals />
        </Sample>
        <Sample name="Placeholders">
          <PlaceHolderShine style={styles.loading}>
            {[1, 2, 3].map(row => (
              <View key={row} style={styles.loadingRow}>
                <PlaceHolderMedia isRound size={56} />
                <View style={styles.lines}>
                  <PlaceHolderLineItem />
                  <PlaceHolderLineItem style={{ width: 100 }} />
                </View>
                <PlaceHolderMedia size={56} />
              </View>
            ))}
          </PlaceHolderShine>
        </Sample>
      </Samples>
      {popup && <Popup {...popup} onCancel={() => setPopup(undefined)} />}
    </>
  );
}

/**
 * In ownPanel, flex lets the panel fill the sheet so that the list inside has a bounded height to
 * scroll in, and the hidden overflow cuts the rows off at the rounded corners. In a loading row,
 * lines takes the width left between the two 56-point shapes.
 */
const styles = StyleSheet.create({
  row: {
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    height: ROW_HEIGHT_PX,
    justifyContent: 'center',
    paddingHorizontal: AppSpaces.S16,
  },
  clear: { backgroundColor: AppColors.transparent },
  whiteHandle: { backgroundColor: AppColors.white },
  ownPanel: {
    backgroundColor: AppColors.white,
    borderTopLeftRadius: AppSpaces.S32,
    borderTopRightRadius: AppSpaces.S32,
    flex: 1,
    overflow: 'hidden',
  },
  longTitle: { paddingHorizontal: AppSpaces.S64 },
  field: {
    borderColor: AppColors.tertiary_grey_2,
    borderRadius: AppSpaces.S12,
    borderWidth: 1,
    height: AppSpaces.S48,
    margin: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S16,
  },
  loading: { gap: AppSpaces.S12 },
  loadingRow: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S12 },
  lines: { flex: 1, gap: AppSpaces.S8 },
});
