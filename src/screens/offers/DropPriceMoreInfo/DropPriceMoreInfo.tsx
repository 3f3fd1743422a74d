/*
 * Renders a static help screen: a close button, a title and one scrolling column with a numbered
 * walkthrough, then a set of illustrated advantages. Both sections map a constant array to rows,
 * and each row passes its title and text to the same Explanation block, so the wording can change
 * without touching the layout. Nothing is fetched or stored; the one action is leaving.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { Close, Icon, Row, Text } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { useLeave } from '@/hooks/navigation/useLeave';
import { AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/**
 * Array order is the numbering: the first entry is drawn as 1, the third as 3. Titles double as
 * React keys, so they must stay unique.
 */
const steps = [
  { title: 'Kích hoạt chức năng', text: 'Cung cấp đầy đủ hình ảnh và thông tin cơ bản của mặt hàng bạn muốn bán.' },
  {
    title: 'Giá của mặt hàng sẽ thành trả giá tự do.',
    text: 'Mặt hàng sẽ chuyển sang chế độ tự do trả giá. Người mua sẽ tự do trả giá họ muốn mua mặt hàng.',
  },
  {
    title: 'Người mua thoải mái trả gía',
    text: 'Khi có người mua trả mức giá hợp lý. Hãy chủ động chấp nhận và giao dịch nhé.',
  },
];

/**
 * These rows are keyed by title as well. The icon is split off when rendering, and what remains
 * must match the props of Explanation.
 */
const benefits = [
  {
    icon: iconsPNG.ico_24_gestures_emotions_smile,
    title: 'Thoải mái đầu óc',
    text: 'Không cần phải nghĩ nên bán giá nhiêu là hợp lý. Hãy để thị trường quyết định cho bạn.',
  },
  {
    icon: iconsPNG.ico_24_gestures_emotions_wink,
    title: 'Bán nhanh',
    text: 'Mặt hàng của bạn sẽ hút nhiều người mua do được ưu tiên. Điểm về túi lẹ.',
  },
  {
    icon: iconsPNG.ico_24_actions_remaining_time,
    title: 'Tiết kiệm thời gian',
    text: 'Không phải đợi người mua mòn mỏi do giá không đúng nhu cầu thị trường.',
  },
];

const Explanation = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.explanation}>
    <Text style={styles.bold}>{title}</Text>
    <Text style={styles.text}>{text}</Text>
  </View>
);

/** Explains free bargaining. */
export function DropPriceMoreInfo() {
  const leave = useLeave();
  return (
    <Page>
      <Close buttonStyle={styles.close} onPress={leave} />
      <Text accessibilityRole="header" style={styles.title}>
        {'Tính năng tìm\nngười mua tiềm năng.'}
      </Text>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Text accessibilityRole="header" style={styles.heading}>
          Cách hoạt động
        </Text>
        {steps.map((step, index) => (
          <Row key={step.title} alignItems="stretch">
            <View style={styles.track}>
              <View style={styles.circle}>
                <Text style={styles.bold}>{index + 1}</Text>
              </View>
              {index < steps.length - 1 && <View style={styles.line} />}
            </View>
            <Explanation {...step} />
          </Row>
        ))}
        <Text accessibilityRole="header" style={styles.heading}>
          Lợi ích
        </Text>
        {benefits.map(({ icon, ...benefit }) => (
          <Row key={benefit.title} alignItems="flex-start">
            <Icon icon={icon} size={AppSpaces.S40} />
            <Explanation {...benefit} />
          </Row>
        ))}
      </ScrollView>
    </Page>
  );
}

/**
 * The connector between two numbers depends on several styles together. The step row stretches its
 * track to the height of the text, and flex: 1 lets the line fill what the circle leaves. The
 * bottom padding of the explanation lies inside the row, so the line runs through it as well. The
 * circle stays round only while its radius is at least half its side, so change those three sizes
 * together.
 */
const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end' },
  title: { fontSize: FSize.S32, fontWeight: '700', paddingBottom: AppSpaces.S8, paddingHorizontal: AppSpaces.S16 },
  content: { paddingHorizontal: AppSpaces.S16 },
  heading: { fontSize: FSize.S18, fontWeight: '700', marginBottom: AppSpaces.S16, marginTop: AppSpaces.S8 },
  track: { alignItems: 'center' },
  circle: {
    alignItems: 'center',
    backgroundColor: AppTheme.colors.tertiary_light,
    borderRadius: AppSpaces.S20,
    height: AppSpaces.S40,
    justifyContent: 'center',
    width: AppSpaces.S40,
  },
  line: { backgroundColor: AppTheme.colors.tertiary_light_inactive, flex: 1, width: 1 },
  explanation: { flex: 1, gap: AppSpaces.S2, paddingBottom: AppSpaces.S20, paddingLeft: AppSpaces.S16 },
  bold: { fontWeight: '700' },
  text: { color: AppTheme.colors.tertiary, fontSize: FSize.S12 },
});
