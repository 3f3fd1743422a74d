/*
 * Shows the community rules as fixed text that scrolls above a button. It loads nothing and keeps
 * no record that the rules were read: the back arrow and the button both just leave the screen.
 * Until useIsSettled says so, a blank view stands in for the whole page.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Back, Button, Header, Text, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { useLeave } from '@/hooks/navigation/useLeave';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/**
 * Each entry ends a sentence that the page opens with a red "KHÔNG", so it starts in lower case
 * and must read on from that word. The text is also the row's React key, so no two entries may be
 * the same.
 */
const PROHIBITIONS = [
  'vi phạm pháp luật Việt Nam.',
  'trái với thuần phong mỹ tục Việt Nam.',
  'đề cập đến các vấn đề chính trị, tôn giáo.',
  'chứa nội dung đồi truỵ, khoả thân, người lớn dưới mọi hình thức (chữ viết, hình ảnh, âm thanh, video).',
  'công kích, lăng mạ, xúc phạm lẫn nhau.',
];

/** The rules of the neighbourhood community. */
export function RuleForBoost() {
  const leave = useLeave();
  // Both hooks have run by the time this returns, so their order is the same on the blank render
  // and the full one. A new hook must go above this line.
  if (!useIsSettled()) {
    return <View style={styles.screen} />;
  }

  // The button sits outside the ScrollView, so it stays in view however long the text is. The 15
  // km and the -5 points are mere wording that nothing here computes, so they must be edited by
  // hand if those limits change. The explicit space before the bold sentence is needed because JSX
  // drops the line break there.
  return (
    <Page>
      <Header leftComponent={<Back onPress={leave} />} centerComponent={<Title>Quy định cộng đồng</Title>} />
      <ScrollView contentContainerStyle={styles.body} showsVerticalScrollIndicator={false}>
        <Text style={styles.text}>
          Cộng đồng Morvani là nơi các thành viên của Morvani chia sẻ tin tức, sự kiện, nhờ giúp đỡ và kết nối với những
          người hàng xóm xung quanh mình.
        </Text>
        <Text style={styles.text}>
          Cộng đồng hoạt động như một bảng tin địa phương: mọi thành viên đều có thể đăng tin, bình luận và đọc tin
          trong bán kính tối đa 15 km.{' '}
          <Text style={styles.bold}>Để bảo vệ sự riêng tư, tin và bình luận được đăng ẩn danh.</Text>
        </Text>
        <Text style={styles.text}>
          Các thành viên có thể bình chọn lên hoặc xuống, để mọi người cùng giữ cho cộng đồng lành mạnh và cởi mở. Tin
          hoặc bình luận có tổng điểm bình chọn từ -5 trở xuống sẽ tự động bị gỡ khỏi cộng đồng.
        </Text>
        <View>
          <Text style={styles.text}>Mọi tin và bình luận cần tuân thủ các quy định sau:</Text>
          {PROHIBITIONS.map(text => (
            <Text key={text} style={[styles.text, styles.bold]}>
              <Text style={[styles.text, styles.strict]}>KHÔNG</Text> {text}
            </Text>
          ))}
        </View>
        <Text style={[styles.text, styles.strict]}>
          Tin hoặc bình luận vi phạm quy định có thể bị chỉnh sửa hoặc gỡ bỏ, và thành viên vi phạm có thể bị xử lý mà
          không cần báo trước.
        </Text>
        <Text style={styles.text}>
          Thành viên chịu trách nhiệm về nội dung mình đăng. Morvani sẽ cung cấp thông tin cần thiết cho cơ quan chức
          năng khi được yêu cầu.
        </Text>
        <Text style={styles.text}>
          Morvani không chịu trách nhiệm về bất kỳ thiệt hại nào do nội dung của cộng đồng gây ra, dù trực tiếp hay gián
          tiếp.
        </Text>
      </ScrollView>
      <Button buttonStyle={styles.button} title="Tôi đã hiểu" onPress={leave} />
    </Page>
  );
}

/**
 * In a style array the later entry wins, so bold and strict replace the grey of text but keep its
 * line height of 22. The gap in body parts the blocks of the page; the prohibitions share one
 * View, so it doesn't come between them.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  body: { gap: AppSpaces.S16, padding: AppSpaces.S16 },
  text: { color: AppColors.tertiary_grey, lineHeight: 22 },
  bold: { color: AppColors.black, fontWeight: '700' },
  strict: { color: AppColors.red, fontWeight: '700' },
  button: { margin: AppSpaces.S16 },
});
