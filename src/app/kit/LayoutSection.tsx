/*
 * Shows page-building pieces: headers, rows, separators, selects, switches and a view that delays
 * its content. Everything sits inside KeyboardAvoidingContent, because one sample holds a text
 * field. Three pieces of local state make some samples respond: a switch position, a chosen size
 * and a typed note. The size is shared by several selects, so one press can change more than one
 * of them.
 */
import { useState } from 'react';
import { View } from 'react-native';

import {
  Back,
  Button,
  Header,
  Icon,
  InputTitle,
  KeyboardAvoidingContent,
  NavigationMountedView,
  Row,
  Select,
  SeparatorLine,
  Switch,
  Text,
  Title,
} from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';

import { Sample, Samples } from './Sample';

/**
 * Used as a header's centre both in a Title and in a one-line Text, to show how a long name
 * behaves between the side components.
 */
const LONG_NAME = 'Bàn học gỗ sồi kèm ghế xoay và đèn đọc sách, còn mới, giao tận nhà trong quận';

/**
 * Gives buttons a handler where only their look matters.
 */
const noPress = () => undefined;
/**
 * One element reused by all the headers below. That is allowed because a React element is just a
 * description; each place it appears gets its own mounted instance.
 */
const back = <Back onPress={noPress} />;

export default function LayoutSection() {
  const [isOn, setOn] = useState(false);
  // An empty string stands for nothing chosen, and it is what Select receives as display in that
  // state.
  const [size, setSize] = useState('');
  const [note, setNote] = useState('');
  // Toggles between empty and one long value: the first press fills the size, the second clears
  // it. The long text also shows how Select fits its display into half a row.
  const choose = () => setSize(size ? '' : '41, chân bè, đi được cả với tất dày mùa đông');
  // Both selects titled 'Cỡ giày' read size, so they change together. The 'Loại giày' select calls
  // choose as well but has no display, so pressing it changes the other two and not itself. The
  // invalid select gets no onPress. The second Switch has a fixed value and no handler, while the
  // first follows isOn. The last sample reserves 24 points of height, so the text that appears
  // late does not push the layout.
  return (
    <KeyboardAvoidingContent>
      <Samples>
        <Sample name="Header: with a title, a long one, an action, free sides, a bottom line of its own">
          <Header leftComponent={back} centerComponent={<Title>Đăng bán</Title>} />
          <Header leftComponent={back} centerComponent={<Title>{LONG_NAME}</Title>} />
          <Header
            leftComponent={back}
            centerComponent={<Title>Bộ lọc</Title>}
            rightComponent={<Button type="clear" title="Đặt lại" onPress={noPress} />}
            rightComponentFlex="free"
          />
          <Header
            leftComponent={back}
            centerComponent={<Text numberOfLines={1}>{LONG_NAME}</Text>}
            rightComponent={<Button type="clear" iconName="search" accessibilityLabel="Tìm kiếm" onPress={noPress} />}
            rightComponentFlex="free"
          />
          <Header
            leftComponent={back}
            centerComponent={<Title>Đấu giá</Title>}
            bottomComponent={<SeparatorLine color={AppColors.primary_green} />}
            hideBottomSeparator
          />
        </Sample>
        <Sample name="Row, SeparatorLine, a band">
          <Row bg={AppColors.secondary_yellow} borderRadius="md" style={{ gap: 8, padding: 16 }}>
            <Icon icon="star" size="large" />
            <Text>Giữa hàng</Text>
          </Row>
          <SeparatorLine />
          <SeparatorLine style={{ height: 16 }} />
        </Sample>
        <Sample name="Select: nothing chosen and chosen (press), invalid, two in a row, beside a field">
          <Select title="Cỡ giày" isRequire display={size} onPress={choose} />
          <Select title="Loại mặt hàng" isRequire isValid={false} inValidMessage="Vui lòng chọn loại mặt hàng" />
          <Row style={{ gap: 8 }}>
            <Select title="Cỡ giày" display={size} onPress={choose} style={{ flex: 1 }} />
            <Select title="Loại giày" icon="search" onPress={choose} style={{ flex: 1 }} />
          </Row>
          <InputTitle title="Hãng giày" isRequire value={note} onChangeText={setNote} />
        </Sample>
        <Sample name="Switch: usual, disabled">
          <Row style={{ gap: 16 }}>
            <Switch accessibilityLabel="Cho phép trả giá" value={isOn} onValueChange={setOn} />
            <Switch accessibilityLabel="Đang bật, không đổi được" disabled value />
          </Row>
        </Sample>
        <Sample name="NavigationMountedView: renders its content after a delay">
          <View style={{ height: 24 }}>
            <NavigationMountedView>
              <Text>Đây rồi</Text>
            </NavigationMountedView>
          </View>
        </Sample>
      </Samples>
    </KeyboardAvoidingContent>
  );
}
