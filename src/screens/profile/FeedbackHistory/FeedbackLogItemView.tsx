/*
 * Draws one feedback row that is either folded to two lines or open. The parent owns the open
 * state and changes it through `onPress`; the row only animates between the two. To know whether
 * the text was cut, it also lays out an invisible full copy and measures its height, which
 * decides, together with the photo and the answer, whether there is an arrow.
 */
import { memo, useEffect, useState } from 'react';
import { Animated, Easing, Image, type LayoutChangeEvent, Platform, StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Avatar, Icon, Text } from '@/components/DesignKit';
import { ParsedContentText } from '@/components/text/ParsedContentText';
import type { FeedbackLogItem } from '@/services/feedback/feedbackApis';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { feedbackTime } from './feedbackTime';

/**
 * Exported because the list waits just as long before it scrolls to an opened last row.
 */
export const EXPANSION_MS = 150;

const FOLDED_LINES = 2;
/**
 * Used both as the style's line height and in the measurement, which must agree for the line count
 * to be right.
 */
const LINE_HEIGHT_PX = 18;

interface FeedbackLogItemViewProps {
  row: FeedbackLogItem;
  /** The user's own. */
  avatar?: string;
  /**
   * Kept by the parent, so that it can outlast this component.
   */
  isExpanded: boolean;
  /**
   * Leaves out the separator below the row.
   */
  isLast: boolean;
  /**
   * Gets the whole row, so the parent can pass one function to all rows and `memo` can skip those
   * that haven't changed.
   */
  onPress: (row: FeedbackLogItem) => void;
}

/** One message to the operator. A press opens the whole text, the photo and the answer. */
export const FeedbackLogItemView = memo(function FeedbackLogItemView({
  row,
  avatar,
  isExpanded,
  isLast,
  onPress,
}: FeedbackLogItemViewProps) {
  const { feedbackContent, feedbackAt, image, responseFeedbackContent: answer, userReadFeedbackAt } = row;
  // Stays 0 until the first layout, so a long text without photo or answer gets its arrow only
  // after that.
  const [textHeight, setTextHeight] = useState(0);
  // The lazy state creates one animated value for the life of the row. It starts at the row's
  // current state, so a row that is mounted open doesn't play the animation.
  const [expansion] = useState(() => new Animated.Value(isExpanded ? 1 : 0));

  // The threshold is 2.5 × 18 = 45: two lines measure 36 and fit, three measure 54 and are long.
  // The half line leaves room for small differences in the measured height.
  const isLong = textHeight > (FOLDED_LINES + 0.5) * LINE_HEIGHT_PX;
  const canExpand = isLong || !!answer || !!image;

  // One value drives both the arrow and the fading in of the answer. The native driver is left out
  // on the web, where it isn't available.
  useEffect(() => {
    Animated.timing(expansion, {
      toValue: isExpanded ? 1 : 0,
      duration: EXPANSION_MS,
      easing: Easing.ease,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  }, [expansion, isExpanded]);

  // Attached to the invisible copy and not to the visible text, whose height is limited while
  // folded.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setTextHeight(layout.height);
  const showImage = () =>
    image && NavigationServices.navigate('ImagesZoomViewer', { imageUrls: [image], hideIndicator: true });
  // The icon points up, so a folded row turns it by 180 degrees to point down, and an open one
  // shows it as it is.
  const rotate = expansion.interpolate({ inputRange: [0, 1], outputRange: ['180deg', '0deg'] });

  // The row and the arrow both call `onPress`. The photo and the answer exist only while the row
  // is open, so on folding they vanish at once while the arrow is still turning. The dot needs an
  // answer that hasn't been read, so a message without an answer has none.
  return (
    <TouchableDebounce
      // Otherwise screen readers can't reach the photo and the links; they use the arrow.
      accessible={false}
      accessibilityRole={undefined}
      activeOpacity={0.8}
      style={[styles.row, !isLast && styles.separated]}
      onPress={() => onPress(row)}
    >
      <Avatar source={{ uri: avatar }} size="large" />
      <View style={styles.content}>
        <View>
          <Text numberOfLines={isExpanded ? undefined : FOLDED_LINES} style={styles.message}>
            {feedbackContent}
          </Text>
          {/* Tells how tall the whole text is. */}
          <View aria-hidden style={styles.copy}>
            <Text style={styles.message} onLayout={measure}>
              {feedbackContent}
            </Text>
          </View>
        </View>
        {isExpanded && !!image && (
          <TouchableDebounce accessibilityLabel="Xem ảnh" style={styles.photoFrame} onPress={showImage}>
            <Image source={{ uri: image }} style={styles.photo} />
          </TouchableDebounce>
        )}
        <Text style={styles.time}>{feedbackTime(feedbackAt)}</Text>
        {isExpanded && !!answer && (
          <Animated.View style={[styles.answer, { opacity: expansion }]}>
            <Avatar source={{ uri: row.morvaniLogo }} />
            <View style={styles.answerTexts}>
              <ParsedContentText content={answer} textStyle={styles.message} />
              {!!row.responseFeedbackAt && <Text style={styles.time}>{feedbackTime(row.responseFeedbackAt)}</Text>}
            </View>
          </Animated.View>
        )}
      </View>
      <View style={styles.side}>
        {!!answer && !userReadFeedbackAt && <View accessible accessibilityLabel="Có trả lời mới" style={styles.dot} />}
        {canExpand && (
          <TouchableDebounce
            accessibilityLabel={isExpanded ? 'Thu gọn' : 'Xem thêm'}
            aria-expanded={isExpanded}
            hitSlop={HitSlop}
            onPress={() => onPress(row)}
          >
            <Animated.View style={{ transform: [{ rotate }] }}>
              <Icon icon="chevron_up" />
            </Animated.View>
          </TouchableDebounce>
        )}
      </View>
    </TouchableDebounce>
  );
});

/**
 * `copy` is stretched from left to right, so it wraps as the visible message does. Its absolute
 * position keeps it from adding height to the row, and `pointerEvents` lets presses through.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: AppSpaces.S12, marginHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S16 },
  separated: { borderBottomColor: AppColors.tertiary_grey_3, borderBottomWidth: 1 },
  content: { flex: 1, gap: AppSpaces.S6 },
  message: { fontSize: FSize.S14, lineHeight: LINE_HEIGHT_PX },
  copy: { left: 0, opacity: 0, pointerEvents: 'none', position: 'absolute', right: 0, top: 0 },
  photoFrame: {
    alignSelf: 'flex-start',
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S8,
    borderWidth: 1,
    overflow: 'hidden',
  },
  photo: { height: 128, width: 90 },
  time: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  answer: {
    borderTopColor: AppColors.tertiary_grey_3,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S8,
    marginTop: AppSpaces.S6,
    paddingTop: AppSpaces.S12,
  },
  answerTexts: { flex: 1, gap: AppSpaces.S6 },
  side: { alignItems: 'center', gap: AppSpaces.S8, width: AppSpaces.S24 },
  dot: {
    backgroundColor: AppColors.primary_yellow,
    borderRadius: AppSpaces.S4,
    height: AppSpaces.S8,
    width: AppSpaces.S8,
  },
});
