/*
 * Lists the people who chatted about an item as radio rows, followed by a fixed row for a sale
 * outside the app. The parent owns the paged source and the current choice; a press only reports a
 * number through `onChoose`, and the new choice comes back as a prop.
 */
import { type ReactNode, useCallback } from 'react';
import { StyleSheet } from 'react-native';

import { RowMark } from '@/components/choices/RowMark';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Avatar, RadioButton, Text } from '@/components/DesignKit';
import { PagedList, type PagedSource } from '@/components/lists/PagedList';
import type { ListChatInProductDetailModel } from '@/models/products';
import { getListChatInProductDetailService } from '@/services/product/productServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** The choice of a sale outside the app. It is never sent. */
export const OTHER_ID = -1;

export const candidateList = createPagedList<ListChatInProductDetailModel, { productId: number }>({
  types: '@@BuyerCandidates/',
  limit: 20,
  // The key is the same conversation id that serves as the choice, not the person's user id.
  keyOf: ({ id }) => id,
  service: getListChatInProductDetailService,
});

interface CandidateListProps {
  source: PagedSource<ListChatInProductDetailModel>;
  /** A conversation's id, or `OTHER_ID`. */
  choice?: number;
  /**
   * For a conversation with id 31 and user id 4 this receives 31, so the caller must look the
   * person up before it can name a buyer.
   */
  onChoose: (choice: number) => void;
}

/** The people who chatted about the item. */
export function CandidateList({ source, choice, onChoose }: CandidateListProps) {
  // Depends on `choice`, so a new choice yields a new function and the rows can redraw their radio
  // marks.
  const renderRow = useCallback(
    ({ id, fullname, avatar }: ListChatInProductDetailModel) => (
      <CandidateRow name={fullname || 'Người dùng Morvani'} isChosen={choice === id} onPress={() => onChoose(id)}>
        <Avatar source={{ uri: avatar }} />
      </CandidateRow>
    ),
    [choice, onChoose],
  );

  return (
    <PagedList
      source={source}
      renderRow={renderRow}
      refreshControlProps={null}
      // A failed page has no message or button, so reaching the end again repeats it.
      onEndReached={source.retry}
      ListHeaderComponent={
        <Text accessibilityRole="header" style={styles.heading}>
          Chọn người đã mua mặt hàng
        </Text>
      }
      ListFooterComponent={
        <CandidateRow
          name="Tôi bán bên ngoài ứng dụng"
          isChosen={choice === OTHER_ID}
          onPress={() => onChoose(OTHER_ID)}
        />
      }
    />
  );
}

interface CandidateRowProps {
  name: string;
  isChosen: boolean;
  onPress: () => void;
  /**
   * The avatar of a person; the row for an outside sale passes none.
   */
  children?: ReactNode;
}

/**
 * The whole row carries the radio role and checked state, so it can be pressed anywhere. The name
 * is cut to one line because the row's height is fixed.
 */
const CandidateRow = ({ name, isChosen, onPress, children }: CandidateRowProps) => (
  <TouchableDebounce noDebounce accessibilityRole="radio" aria-checked={isChosen} style={styles.row} onPress={onPress}>
    {children}
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    <RowMark>
      <RadioButton accessibilityLabel={name} checked={isChosen} />
    </RowMark>
  </TouchableDebounce>
);

const styles = StyleSheet.create({
  heading: { fontSize: FSize.S16, fontWeight: '700', marginHorizontal: AppSpaces.S16, marginTop: AppSpaces.S16 },
  row: {
    alignItems: 'center',
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S12,
    height: AppSpaces.S72,
    marginHorizontal: AppSpaces.S16,
  },
  name: { flex: 1, fontWeight: '600' },
});
