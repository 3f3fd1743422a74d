/*
 * Draws one payment method as a radio button: a title and a highlighted pill beside a check mark
 * or an empty ring, then a rich-text description and a list of icon points. It keeps no state; the
 * parent says whether the card is chosen and what a press does. Absent parts are left out.
 */
import { StyleSheet, View } from 'react-native';

import { getImageFromAny } from '@/assets/getImageFromAny';
import { iconsPNG } from '@/assets/iconsPNG';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row, Text } from '@/components/DesignKit';
import { SlateViewer } from '@/components/text/SlateViewer';
import type { PaymentMethodType } from '@/models/OrderStep';
import type { SlateValue } from '@/models/SlateValue';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/**
 * One icon-and-text line under the description.
 */
interface PaymentMethodPoint {
  /** A URL, or the name of a bundled icon. */
  icon?: string;
  title?: string;
}

/**
 * An entry of the remote `paymentList`. Only `type` is checked after loading, and it is what the
 * opener gets back; the other fields are just displayed, so the card has to cope when they are
 * absent.
 */
export interface PaymentMethodOption {
  type: PaymentMethodType;
  title?: string;
  titleHighLight?: string;
  description?: SlateValue;
  /**
   * Null entries are skipped, and anything but an array draws no points.
   */
  content?: (PaymentMethodPoint | null)[];
}

interface PaymentMethodCardProps {
  option: PaymentMethodOption;
  /**
   * Drives the announced checked state, the border colour and the mark together, so they can't
   * disagree.
   */
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The `!!` tests turn an empty text into false, which React renders as nothing, instead of leaving
 * a bare string inside a View.
 */
export function PaymentMethodCard({ option, isChosen, onPress }: PaymentMethodCardProps) {
  const { title, titleHighLight, description, content } = option;
  return (
    <TouchableDebounce
      accessibilityRole="radio"
      aria-checked={isChosen}
      style={[styles.card, isChosen && styles.chosenCard]}
      onPress={onPress}
    >
      <Row style={styles.row}>
        <View style={styles.titles}>
          {!!title && <Text style={styles.title}>{title}</Text>}
          {!!titleHighLight && (
            <View style={styles.pill}>
              <Text style={styles.pillText}>{titleHighLight}</Text>
            </View>
          )}
        </View>
        {isChosen ? (
          <Icon icon={iconsPNG.ico_24_actions_checkmark_circle_orange} color={null} />
        ) : (
          <View style={styles.ring} />
        )}
      </Row>
      {!!description && <SlateViewer document={description} />}
      {Array.isArray(content) &&
        content.map(
          (point, index) =>
            point && (
              <Row key={index} style={styles.row}>
                <Icon icon={getImageFromAny(point.icon)} color={null} size={AppSpaces.S20} />
                <Text style={styles.point}>{point.title}</Text>
              </Row>
            ),
        )}
    </TouchableDebounce>
  );
}

/**
 * `chosenCard` only changes the colour and has to follow `card` in the style array, where later
 * entries win. The border width stays 1, so choosing a card doesn't shift its content.
 */
const styles = StyleSheet.create({
  card: {
    borderColor: AppTheme.colors.tertiary_grey,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    gap: AppSpaces.S12,
    padding: AppSpaces.S16,
  },
  chosenCard: { borderColor: AppTheme.colors.secondary },
  row: { alignItems: 'center', gap: AppSpaces.S8 },
  titles: { alignItems: 'center', flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: AppSpaces.S8 },
  title: { fontSize: FSize.S16, fontWeight: '700' },
  pill: {
    borderColor: AppColors.primary_green,
    borderRadius: AppSpaces.S12,
    borderWidth: 1,
    paddingHorizontal: AppSpaces.S8,
    paddingVertical: AppSpaces.S2,
  },
  pillText: { color: AppColors.primary_green, fontSize: FSize.S12, fontWeight: '600' },
  ring: {
    borderColor: AppTheme.colors.tertiary_light_inactive,
    borderRadius: AppSpaces.S12,
    borderWidth: 1,
    height: AppSpaces.S24,
    width: AppSpaces.S24,
  },
  point: { flex: 1, fontSize: FSize.S12, fontWeight: '600' },
});
