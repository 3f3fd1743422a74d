import { useRef } from 'react';

import { type PostDraftChoiceRef, PostDraftChoiceSheet } from '@/components/posting/PostDraftChoiceSheet';
import { continueDraft } from '@/flows/posting/openPostForm';
import { returnToSendingForm } from '@/flows/posting/returnToSendingForm';
import { sellTheSame } from '@/flows/posting/sellTheSame';
import type { DraftChoice } from '@/models/PostDraft';
import type { ContentProductDetailModel } from '@/models/products';
import { hasPostDraft } from '@/state/postProduct/draft';
import { logEvent } from '@/utils/analytics';

import { SellSimilarPrompt } from './SellSimilarPrompt';

/**
 * The prompt to sell an item like `product`. It asks about a saved draft in a sheet of its own, because iOS wouldn't show
 * that of `offerDraft` above `AudioDetailContent`.
 */
export function SellTheSame({ product }: { product: ContentProductDetailModel }) {
  const draftChoice = useRef<PostDraftChoiceRef>(null);

  const proceed = (choice: DraftChoice) => {
    if (choice === 'CACHING') {
      continueDraft();
    } else {
      sellTheSame(product);
    }
  };

  const start = () => {
    logEvent({ name: 'pd_detail_sell_same' });
    if (returnToSendingForm()) {
      return;
    }
    if (hasPostDraft()) {
      draftChoice.current?.open();
    } else {
      proceed('NEW');
    }
  };

  return (
    <>
      <SellSimilarPrompt onPress={start} />
      <PostDraftChoiceSheet ref={draftChoice} onSelection={proceed} />
    </>
  );
}
