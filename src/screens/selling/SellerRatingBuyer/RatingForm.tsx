/*
 * Collects a rating of one person: stars, an optional reason and, for a high rating, optional
 * badges. The first star starts an animation that shrinks the person's panel, and the title and
 * the send button follow once it ends. A single animated value drives the sizes here and in the
 * person's picture. The choices stay in local state until the button hands them to the parent as
 * one object.
 */
import { useRef, useState } from 'react';
import { Animated, Image, Platform, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { iconsPNG } from '@/assets/iconsPNG';
import { FadeInView, Header as CommonHeader } from '@/components/CommonComponents';
import { Button, InputRounded, KeyboardAvoidingContent, SeparatorLine, Text } from '@/components/DesignKit';
import { closeHeaderButton } from '@/components/headers/closeHeaderButton';
import { getHeaderHeight } from '@/components/headers/CommonHeader';
import type { ListBadgeSellerRatingBuyerModel, ListChatInProductDetailModel } from '@/models/products';
import type { RatingRequest } from '@/models/Rating';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { BadgeRatingList } from './BadgeRatingList';
import { RatedPerson } from './RatedPerson';
import { StarRatingRow } from './StarRatingRow';

/**
 * The part of a rating that the user fills in; the screen adds the conversation and the recipient
 * when it sends.
 */
export type RatingChoices = Pick<RatingRequest, 'badges' | 'rating' | 'message'>;

interface RatingFormProps {
  /** Opens the whole form with these choices. */
  initial?: RatingChoices;
  person: ListChatInProductDetailModel;
  /** Completes "người …" for the rated person. */
  side: 'bán' | 'mua';
  /**
   * May be empty: the badge section is then left out and the rating is sent without badges.
   */
  badges: ListBadgeSellerRatingBuyerModel[];
  /**
   * Only changes the look of the button here. The parent is the one that blocks touches and
   * ignores a second send.
   */
  isSending: boolean;
  onSend: (choices: RatingChoices) => void;
  /** Adds a close button. */
  onClose?: () => void;
}

const OPENING_ANIMATION_MS = 400;
const MAX_REASON_LENGTH = 180;
const FOCUSED_SCROLL_PX = 120;
/** Room for the person's picture and name above the panel's edge, on a small phone. */
const MIN_PANEL_HEIGHT_PX = 214;

/**
 * 3 stars give false and 4 give true. 0 gives false as well, so no badges are offered before the
 * first star.
 */
const isSatisfied = (stars: number) => stars > 3;

/** Shows only the person and the stars at first; the first star opens the whole form. */
export function RatingForm({ initial, person, side, badges, isSending, onSend, onClose }: RatingFormProps) {
  // Example for the panel: a height of 800, insets of 40 and 20 and a header of 56 give 800 - 40 -
  // 20 - 56 - 160 = 524 at first and 262 when open. When half the panel would be less than 214,
  // the minimum applies instead.
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const scroller = useRef<ScrollView>(null);
  // 0 means that no star has been pressed. The reason field and the test for the first press both
  // rely on it.
  const [stars, setStars] = useState(initial?.rating ?? 0);
  // Kept when the stars drop to 3 or fewer, so that raising them again brings the ticked badges
  // back.
  const [badgeIds, setBadgeIds] = useState(initial?.badges ?? []);
  const [reason, setReason] = useState(initial?.message ?? '');
  const offersBadges = isSatisfied(stars) && badges.length > 0;

  // From 0, when only the person and the stars show, to 1, when the whole form is open.
  const [opening] = useState(() => new Animated.Value(initial ? 1 : 0));
  // Lags behind `opening`: it turns true when the animation calls back, 400 ms after the first
  // star if nothing interrupts it. Until then the question stays mounted, so that its height can
  // shrink to 0.
  const [isOpen, setOpen] = useState(!!initial);
  // The mapping is linear: between(198, 160) gives 179 when the form is half open.
  const between = (from: number, to: number) => opening.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  // The person's yellow panel first leaves a fifth of the screen to the stars. It doesn't follow the keyboard.
  const [panelHeight] = useState(height - top - bottom - getHeaderHeight() - height / 5);

  // The stars before the press decide what happens. From 0 the form opens; from 5 to 2 it scrolls
  // down to the reason; from 4 to 5 only the number changes. The row reports 1 to 5, never 0, so
  // the opening isn't started again by a later render's press.
  function onPressStar(pressed: number) {
    // `stars` still holds the old value in the lines below, since the new one arrives with the
    // next render.
    setStars(pressed);
    // The animation changes heights and widths, which the native driver doesn't support, so it has
    // to run in JavaScript.
    if (!stars) {
      Animated.timing(opening, { toValue: 1, duration: OPENING_ANIMATION_MS, useNativeDriver: false }).start(() =>
        setOpen(true),
      );
    } else if (isSatisfied(stars) && !isSatisfied(pressed)) {
      // The field for the reason is at the end.
      setTimeout(() => scroller.current?.scrollToEnd());
    }
  }

  // The updater works on the latest ids, so two quick taps on different badges both count. With
  // [2, 5], a tap on the ticked 5 leaves [2], and a tap on 7 gives [2, 5, 7].
  const onSelectedBadgeRating = ({ id }: ListBadgeSellerRatingBuyerModel, isChosen: boolean) =>
    setBadgeIds(ids => (isChosen ? ids.filter(other => other !== id) : [...ids, id]));

  // Moves the reason field up on iOS. The timeout lets the focus event finish before the scroll
  // starts.
  function onFocus() {
    if (Platform.OS === 'ios') {
      setTimeout(() => scroller.current?.scrollTo({ y: FOCUSED_SCROLL_PX }));
    }
  }

  // Badges that are no longer on offer are dropped here: with 2 and 5 ticked and the stars lowered
  // from 5 to 2, an empty list goes out. The reason is sent whatever the stars are.
  const send = () => onSend({ badges: offersBadges ? badgeIds : [], rating: stars, message: reason });

  return (
    // The offset lets the keyboard cover the room below the button.
    <KeyboardAvoidingContent keyboardVerticalOffset={-bottom} style={styles.screen}>
      <View style={[styles.yellow, { paddingTop: top }]}>
        <CommonHeader
          isNoLeft
          title={isOpen ? `Đánh giá người ${side}` : ''}
          right={onClose && [closeHeaderButton(onClose, 'Để sau')]}
          styleContainer={styles.yellow}
        />
      </View>
      <ScrollView ref={scroller} bounces={false} keyboardShouldPersistTaps="always">
        <Animated.View
          style={[styles.yellow, { height: between(panelHeight, Math.max(panelHeight / 2, MIN_PANEL_HEIGHT_PX)) }]}
        >
          <RatedPerson person={person} between={between} />
          <Image source={iconsPNG.border_rating} resizeMode="stretch" style={styles.edge} />
        </Animated.View>
        <Animated.View style={{ paddingTop: between(panelHeight / 16, AppSpaces.S16) }}>
          {!isOpen && (
            <Animated.View style={[styles.question, { height: between(AppSpaces.S32, 0) }]}>
              <Text style={styles.questionText}>{`Bạn có hài lòng với người ${side} này?`}</Text>
            </Animated.View>
          )}
          <StarRatingRow size={AppSpaces.S32} numStarSelected={stars} onPressStar={onPressStar} />
          {isOpen && !isSatisfied(stars) && <SectionLabel text={`Bạn không hài lòng với người ${side}?`} />}
          {stars > 0 && (
            <FadeInView style={styles.reason}>
              <InputRounded
                multiline
                maxLength={MAX_REASON_LENGTH}
                placeholder="Viết lý do của bạn (tùy chọn)"
                style={styles.reasonField}
                value={reason}
                onChangeText={setReason}
                onFocus={onFocus}
              />
            </FadeInView>
          )}
          {offersBadges && (
            <FadeInView>
              <SectionLabel text="Chọn danh hiệu" />
              <BadgeRatingList
                listBadge={badges}
                listIdBadgeRatingSelected={badgeIds}
                onSelectedBadgeRating={onSelectedBadgeRating}
              />
            </FadeInView>
          )}
        </Animated.View>
      </ScrollView>
      {isOpen && (
        <FadeInView style={[styles.footer, { marginBottom: bottom }]}>
          <Button title="Gửi đánh giá" loading={isSending} onPress={send} />
        </FadeInView>
      )}
    </KeyboardAvoidingContent>
  );
}

/**
 * The lines share the free width equally, and the text may shrink, so a long label wraps instead
 * of running out of the row.
 */
const SectionLabel = ({ text }: { text: string }) => (
  <View style={styles.label}>
    <SeparatorLine style={styles.line} />
    <Text style={styles.labelText}>{text}</Text>
    <SeparatorLine style={styles.line} />
  </View>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  yellow: { backgroundColor: AppColors.primary_yellow },
  // Overlaps the panel, so that no yellow hairline shows under it.
  edge: { bottom: -1, height: AppSpaces.S12, position: 'absolute', width: '100%' },
  question: { overflow: 'hidden' },
  questionText: { fontWeight: '600', textAlign: 'center' },
  label: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: AppSpaces.S12,
    marginHorizontal: AppSpaces.S16,
    marginTop: AppSpaces.S12,
  },
  line: { flex: 1 },
  labelText: { flexShrink: 1, textAlign: 'center' },
  reason: { marginHorizontal: AppSpaces.S16, marginTop: AppSpaces.S12 },
  reasonField: { height: AppSpaces.S130 },
  footer: { paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S12 },
});
