/*
 * Chooses the buttons beside the message field: an unlock request while locked, a lock button once
 * reopened, otherwise the offer, photo and phone tools. The parent folds the tools and calls up
 * the tooltip through the ref, while the folded and tooltip states live here. The first lock also
 * brings up the tooltip by itself after a delay.
 */
import { memo, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, LayoutAnimation, StyleSheet, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { Tooltip } from '@/components/feedback/Tooltip';
import { useRequest } from '@/hooks/requests/useRequest';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import { isOnSale } from '@/models/ProductStatus';
import { lockConversationService } from '@/services/chat/chatServices';
import { AppSpaces } from '@/theme/sizes';
import { failureToast } from '@/utils/functional/explainFailure';
import { openGalleryHandle } from '@/utils/functional/photos';
import { showToastEx } from '@/utils/showToastEx';

import { useChat, useChatInitialize } from '../ChatContext';

import { ChatOfferButton } from './ChatOfferButton';
import { PhoneSharingTool } from './PhoneSharingTool';
import { ToolButton } from './ToolButton';
import { UnlockRequestTool } from './UnlockRequestTool';

export interface ChatComposerToolsRef {
  /**
   * Takes effect on screen only while an unlock request can be made.
   */
  showTooltip(): void;
  collapse(): void;
}

interface ChatComposerToolsProps {
  ref?: Ref<ChatComposerToolsRef>;
  locked: boolean;
}

const FIRST_TOOLTIP_DELAY_MS = 1000;
/**
 * The locked field's tap interval in ChatComposer is matched to this value, so change them
 * together.
 */
const TOOLTIP_VISIBLE_MS = 2000;
const MAX_PHOTOS = 8;
const PHOTO_PRESS_INTERVAL_MS = 1000;
const PICKER_DELAY_MS = 250;

/** What stands left of the message field, depending on the conversation's lock. */
export const ChatComposerTools = memo(function ChatComposerTools({ ref, locked }: ChatComposerToolsProps) {
  const { selfInfo } = useChat();
  const { conversationStatus, productInfo, opponentInfo } = useChatInitialize();
  const [expanded, setExpanded] = useState(true);
  const [showsTooltip, setShowsTooltip] = useState(false);

  // The layout animation applies to the next layout change, so it is set up right before the state
  // changes. The check matters because `collapse` is called for every typed key: without it, an
  // animation would be prepared with no folding to use it.
  const animateTo = (isExpanded: boolean) => {
    if (isExpanded !== expanded) {
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      setExpanded(isExpanded);
    }
  };
  // Has no dependency list on purpose of freshness: the handle is rebuilt after each render, so
  // `collapse` compares with the current `expanded`.
  useImperativeHandle(ref, () => ({ showTooltip: () => setShowsTooltip(true), collapse: () => animateTo(false) }));

  // While an unlock request waits for its answer, the button that the tooltip points at is disabled.
  const canAskToUnlock = conversationStatus === 'LOCK';
  // A ref outlasts changes of status without causing a render. Going from LOCK to REOPEN and back
  // therefore brings no second automatic tooltip.
  const isTooltipScheduled = useRef(false);
  const showTooltipSoon = useDebouncedCallback(() => setShowsTooltip(true), FIRST_TOOLTIP_DELAY_MS);
  useEffect(() => {
    if (canAskToUnlock && !isTooltipScheduled.current) {
      isTooltipScheduled.current = true;
      showTooltipSoon();
    }
  }, [canAskToUnlock, showTooltipSoon]);

  // The hooks stand above this point, because React needs them to run in the same order whichever
  // branch returns.
  if (locked) {
    return (
      <>
        <UnlockRequestTool />
        {showsTooltip && canAskToUnlock && (
          <Tooltip
            text="Bấm mở khoá gửi yêu cầu."
            visibleMs={TOOLTIP_VISIBLE_MS}
            style={styles.tooltip}
            onHide={() => setShowsTooltip(false)}
          />
        )}
      </>
    );
  }
  if (conversationStatus === 'REOPEN') {
    return <LockButton />;
  }

  // Before the item is known this is undefined, and no offer button is drawn. User 7 may make an
  // offer on a negotiable item of seller 8 that is on sale, but not on their own item or in an
  // auction.
  const canOffer =
    productInfo?.negotiable &&
    isOnSale(productInfo.statusId) &&
    productInfo.sellerId !== selfInfo.id &&
    productInfo.sellingType !== 'BIDDING';
  return (
    <>
      {/* Folded tools stay mounted, so that their running requests still end properly. */}
      <View style={expanded ? styles.row : styles.hidden}>
        {canOffer && <ChatOfferButton />}
        <PhotoButton />
        {!opponentInfo?.phoneNumber && <PhoneSharingTool />}
      </View>
      {!expanded && <ToolButton label="Hiện công cụ" icon="chevron_right" onPress={() => animateTo(true)} />}
    </>
  );
});

function PhotoButton() {
  const { onSendPhotos } = useChat();
  // Shrunk later, while their message is already in the list.
  const options = { limit: MAX_PHOTOS, asPicked: true };
  // An empty choice stops at the length of 0, so no message without photos is sent.
  const pick = () => openGalleryHandle((_, picked) => picked.length && onSendPhotos(picked), options);
  // Used only when the keyboard is up at the press; otherwise the picker opens at once.
  const pickSoon = useDebouncedCallback(pick, PICKER_DELAY_MS);

  return (
    <ToolButton
      label="Gửi ảnh"
      icon="add_photo_alternate"
      interval={PHOTO_PRESS_INTERVAL_MS}
      onPress={() => (Keyboard.isVisible() ? pickSoon() : pick())}
    />
  );
}

function LockButton() {
  const { conversationId, reloadAll } = useChat();
  const { send, sending } = useRequest(lockConversationService, {
    name: 'Khoá cuộc trò chuyện',
    id: conversationId,
    // Nothing is changed locally: this button stays until the reload brings a status that selects
    // other tools. The request doesn't wait for that reload.
    onSuccess: () => void reloadAll(),
    showSuccess: () => showToastEx('Thao tác thành công!'),
    showFailure: failureToast('Thao tác thất bại. Vui lòng thử lại', { duration: 'long' }),
  });

  return (
    <ToolButton
      label="Khoá cuộc trò chuyện"
      icon={iconsPNG.lockOpened}
      loading={sending}
      onPress={() => send({ conversationId })}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  hidden: { display: 'none' },
  tooltip: { bottom: AppSpaces.S44, left: AppSpaces.S12, position: 'absolute', zIndex: 1 },
});
