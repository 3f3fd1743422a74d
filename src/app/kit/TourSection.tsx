/*
 * Sets up a four-step tour over sample content and starts it from a button. Steps 1 and 2 sit in
 * the header, step 3 among the samples and step 4 in a view that floats over them, so the targets
 * differ in place and shape. The label under the button follows the touring state, which comes
 * from the tour hooks.
 */
import { StyleSheet, View } from 'react-native';

import { Button, Icon, InputRounded, Row, Text } from '@/components/DesignKit';
import { useIsTouring, useTourGuide } from '@/components/tour/TourGuide';
import { TourStep } from '@/components/tour/TourStep';
import { AppSpaces } from '@/theme/sizes';

import { Sample, Samples } from './Sample';

const Item = ({ name }: { name: string }) => (
  <Sample name={name}>
    <Text>Còn tốt, giao ở phường 25</Text>
  </Sample>
);

/**
 * Filler that makes the content long below step 3: index 0 gives "Sách lớp 1" and index 11 gives
 * "Sách lớp 12".
 */
const BELOW = Array.from({ length: 12 }, (_, index) => `Sách lớp ${index + 1}`);

export default function TourSection() {
  // Both are called on press: canStart first, and start is skipped if it returns false.
  const { canStart, start } = useTourGuide();
  const isTouring = useIsTouring();

  return (
    <>
      <Row justifyContent="space-between" style={styles.header}>
        <TourStep order={1} text="Đây là quận/huyện bạn chọn, ứng dụng sẽ hiển thị dữ liệu thuộc quận/huyện này.">
          <Button height="32" iconName="place" title="Bình Thạnh" />
        </TourStep>
        <TourStep isCircle order={2} text="Bấm vào đây để tìm nhanh mặt hàng đang bán theo danh mục.">
          <Icon icon="search_home" />
        </TourStep>
      </Row>
      <Samples>
        <Sample name="TourStep: near the top, round, wide, near the bottom">
          <Button title="Bắt đầu" onPress={() => canStart() && start()} />
          <Text>{isTouring ? 'Đang hướng dẫn' : 'Chưa bắt đầu'}</Text>
        </Sample>
        <Item name="Ghế mây" />
        <Item name="Nồi cơm điện" />
        <TourStep order={3} text="Bấm vào đây để lựa chọn danh mục hiển thị bạn muốn.">
          <InputRounded placeholder="Tìm đồ quanh đây" />
        </TourStep>
        {BELOW.map(name => (
          <Item key={name} name={name} />
        ))}
      </Samples>
      <View style={styles.floating}>
        <TourStep order={4} text="Bấm để đăng bán các mặt hàng bạn không còn sử dụng.">
          <Button iconName="posting_camera" title="Đăng bán" />
        </TourStep>
      </View>
    </>
  );
}

/**
 * The floating view is absolute, so it takes no room in the layout.
 */
const styles = StyleSheet.create({
  header: { height: 56, paddingHorizontal: AppSpaces.S16 },
  floating: { alignSelf: 'center', bottom: AppSpaces.S8, position: 'absolute' },
});
