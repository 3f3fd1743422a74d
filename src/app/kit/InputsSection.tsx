/*
 * Puts the text inputs and the two-sided switch through their states: empty, filled, invalid,
 * verified, loading, read-only and multiline. InputTitle and InputRounded are driven by a value
 * prop, so thin wrappers hold the text for them and let a sample be written as a single element.
 * InputValidation and TextInput are used without a wrapper. The page itself keeps state just for
 * the first SwitchView.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FadeInView, SwitchView, TextInput } from '@/components/CommonComponents';
import { InputRounded, InputTitle, InputValidation, Text } from '@/components/DesignKit';
import { type InputRoundedProps } from '@/components/inputs/InputRounded';
import { type InputTitleProps } from '@/components/inputs/InputTitle';
import { AppSpaces } from '@/theme/sizes';

import { Sample, Samples } from './Sample';

/**
 * Long enough, at about 80 characters, to overflow a narrow field, with stacked accents on
 * capitals that show whether the line height clips them. It fits the limit of 120 where it is
 * used, and doubled in the multiline field it stays under 255.
 */
const LONG_TEXT = 'Bàn học gỗ sồi kèm ghế xoay và đèn đọc sách, còn mới, Ẫ Ổ Ữ Ệ, xem hàng buổi tối';

/**
 * Here value is only the starting text. It is taken out of the props to seed the state, so a later
 * change of the prop has no effect on a mounted field.
 */
function Titled({ value = '', ...others }: InputTitleProps) {
  const [text, setText] = useState(value);
  // The state's value and setter come after the spread, so an onChangeText passed by a sample
  // would be replaced. Put before it, they could be overridden and typing would stop updating the
  // field.
  return <InputTitle {...others} onChangeText={setText} value={text} />;
}

/**
 * Same arrangement as Titled, for the rounded field: value seeds the state once and typing takes
 * over from there.
 */
function Rounded({ value = '', ...others }: InputRoundedProps) {
  const [text, setText] = useState(value);
  return <InputRounded {...others} onChangeText={setText} value={text} />;
}

export default function InputsSection() {
  // Belongs to the first SwitchView alone; the second has a fixed isTurnOn and no onPress, and the
  // third has neither.
  const [isTurnOn, setIsTurnOn] = useState(false);
  return (
    <Samples>
      <Sample name="InputTitle">
        <Titled isRequire maxLength={72} title="Tên mặt hàng" />
        <Titled isRequire maxLength={120} title="Tên mặt hàng" value={LONG_TEXT} />
        <View style={styles.row}>
          <Titled isRequire keyboardType="number-pad" maxLength={15} style={styles.half} title="Giá bán" />
          <Titled
            inValidMessage="Vui lòng nhập giá bán"
            isValid={false}
            maxLength={15}
            style={styles.half}
            title="Giá cao nhất mà bạn muốn trả"
            value="999.999.999.999"
          />
        </View>
        <Titled keyboardType="phone-pad" mask="vn-phone-code" maxLength={10} title="Số điện thoại" value="0912345678" />
        <Titled secureTextEntry title="Mật khẩu" value="chợ cũ 123" />
        <Titled
          inValidMessage="Mật khẩu không hợp lệ. Từ 6-12 ký tự"
          isRequire
          isValid={false}
          secureTextEntry
          title="Mật khẩu"
          verifyTick
        />
        <Titled isValid title="Email" value="nguyen.thi.ngoc.an.phuong.o.cho.dua@example.com" verifyTick />
        <Titled title="Email" value="lan@example.com" verifyLoading />
        <Titled editable={false} title="Không sửa được" value="Phường Ô Chợ Dừa" />
        <Titled maxLength={32} placeholder="Không có tiêu đề" />
        <Titled
          maxLength={255}
          multiline
          style={styles.tall}
          title="Góp ý của bạn"
          value={`${LONG_TEXT}. ${LONG_TEXT}.`}
        />
        <Titled maxLength={250} multiline placeholder="Viết ý kiến đóng góp của bạn…" style={styles.tall} />
      </Sample>
      <Sample name="InputRounded">
        <Rounded placeholder="Tìm tin nhắn, người dùng, mặt hàng" type="search" />
        <Rounded placeholder="Tìm" style={{ height: 40 }} type="search" value={LONG_TEXT} />
        <Rounded maxLength={180} multiline placeholder="Viết lý do của bạn (tùy chọn)" style={{ height: 130 }} />
      </Sample>
      <Sample name="InputValidation">
        <InputValidation hasClearIcon hasFocusEffect label="Email" placeholder="Email" required validationType="mail" />
        <InputValidation leftIcon="user" placeholder="Số điện thoại" type="clear" validationType="phone" />
        <InputValidation placeholder="Số lượng" positiveNumber type="bare" validationType="number" />
      </Sample>
      <Sample name="TextInputWrapFont">
        <TextInput placeholder="Ẫ Ổ Ữ Ệ ặ ự" />
        <TextInput defaultValue="Ẫ Ổ Ữ Ệ ặ ự" style={{ fontSize: 24 }} />
      </Sample>
      <Sample name="SwitchView">
        <SwitchView isTurnOn={isTurnOn} leftText="Danh sách" onPress={on => setIsTurnOn(!on)} rightText="Bản đồ" />
        <SwitchView isTurnOn leftText="Chỉ người theo dõi tôi xem được" rightText="Tất cả mọi người xem được" />
        <SwitchView accessibilityLabel="Không có nhãn" containerStyle={{ width: 80 }} />
      </Sample>
      <Sample name="FadeInView">
        <FadeInView>
          <Text>Hiện dần</Text>
        </FadeInView>
      </Sample>
    </Samples>
  );
}

/**
 * The two fields in row share its width equally through flex, whatever the length of their titles.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: AppSpaces.S16 },
  half: { flex: 1 },
  tall: { height: AppSpaces.S96 },
});
