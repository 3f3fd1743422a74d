/*
 * Shows an item's description in a titled section, in full for an auction and otherwise folded to
 * three lines.
 */
import { StyleSheet } from 'react-native';

import { ParsedContentText } from '@/components/text/ParsedContentText';
import { ViewMoreText } from '@/components/text/ViewMoreText';

import { DetailSection } from './DetailSection';

export interface ProductDescriptionProps {
  description?: string;
  /** An auction's description is never folded. */
  isBidding?: boolean;
  /**
   * Receives the pressed hashtag from either kind of text.
   */
  onKeywordPress?: (hashtag: string) => void;
}

export function ProductDescription({ description, isBidding, onKeywordPress }: ProductDescriptionProps) {
  // An empty or missing description leaves out the whole section, so no title stands above
  // nothing.
  return description ? (
    <DetailSection title="Mô tả mặt hàng">
      {isBidding ? (
        <ParsedContentText content={description} textStyle={styles.text} onHashtagPress={onKeywordPress} />
      ) : (
        <ViewMoreText parsedText content={description} numberOfLines={3} onHashtagPress={onKeywordPress} />
      )}
    </DetailSection>
  ) : null;
}

const styles = StyleSheet.create({ text: { fontWeight: '500' } });
