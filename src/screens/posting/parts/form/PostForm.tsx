/*
 * Renders the item form as one scroll view, from the photos down to the submit button. It keeps no
 * field values itself: they come in through `values`, and edits go out through `actions`, whose
 * owner passes the new values back. Focus and blur of the name and description fields are reported
 * to the parent, which can in turn blur or scroll the form through the ref handle. The check that
 * marks a field as invalid also decides whether the submit button is enabled.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { Keyboard, Platform, ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button, InputTitle, RadioButton, Select, Text } from '@/components/DesignKit';
import { PhotoStrip, type PhotoStripHandle } from '@/components/posting/photos/PhotoStrip';
import type { RequestStatus } from '@/models/RequestStatus';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { convertCateChooseToTextSub } from '@/utils/categoryConverters';
import { formatMoneyNoVNDHaveSpace } from '@/utils/formatting';
import { NavigationServices } from '@/utils/NavigationServices';

import { CustomizeInfoForm } from './CustomizeInfoForm';
import { HashTagInput } from './HashTagInput';
import {
  isComplete,
  type ItemFormActions,
  type ItemValues,
  MAX_DESCRIPTION_LENGTH,
  MAX_NAME_LENGTH,
  validityOf,
} from './itemForm';
import type { SuggestionType } from './SuggestionBar';

/** Twelve digits and their separators. */
const MAX_PRICE_LENGTH = 15;

export interface PostFormHandle {
  /**
   * Blurring the name also fires `onBlurChange('NAME')`, which lets the parent take down its name
   * suggestions.
   */
  blurInputName: () => void;
  scrollToFailedPhoto: () => void;
  scrollToBottom: () => void;
}

interface PostFormProps {
  ref?: Ref<PostFormHandle>;
  values: ItemValues;
  /** Stable, so that typing doesn't re-render the attributes. */
  actions: ItemFormActions;
  /**
   * Only `FAILURE` has an effect here: it sets the photo strip's `error`.
   */
  photosStatus?: RequestStatus;
  submitText?: string;
  HeaderListComponent?: ReactNode;
  /**
   * Called with `NAME` or `HASH_TAG`; the price field doesn't report its focus.
   */
  onFocusChange: (type: SuggestionType) => void;
  onBlurChange: (type: SuggestionType) => void;
  onSubmitPress: () => void;
}

export function PostForm({
  ref,
  values,
  actions,
  photosStatus,
  submitText = 'Đăng bán',
  HeaderListComponent,
  onFocusChange,
  onBlurChange,
  onSubmitPress,
}: PostFormProps) {
  // Added to the bottom padding, so that the submit button can be scrolled clear of the screen's
  // unsafe area.
  const { bottom } = useSafeAreaInsets();
  const scrollView = useRef<ScrollView>(null);
  const photoStrip = useRef<PhotoStripHandle>(null);
  const nameInput = useRef<TextInput>(null);
  const { generalInfo, additionalInfo, photos } = values;
  // `price` holds bare digits. It is formatted for display, and `setPrice` strips the separators
  // again on the next edit.
  const { name, category, price, description, allowMakeOffer } = generalInfo;
  // Each entry is undefined until its field is touched, then true or false. A name of one space
  // gives false, because the text is trimmed first.
  const isValid = validityOf(generalInfo);

  // There is no dependency list, so the handle is rebuilt after each render. Its functions read
  // the refs when called, and the `?.` makes a call without a mounted view do nothing.
  useImperativeHandle(ref, () => ({
    blurInputName: () => nameInput.current?.blur(),
    scrollToFailedPhoto() {
      // The strip sits near the top of the form, so the form scrolls up first; otherwise the strip
      // would move to the failed photo out of sight.
      scrollView.current?.scrollTo({ y: 0 });
      photoStrip.current?.scrollToFailedPhoto();
    },
    scrollToBottom: () => scrollView.current?.scrollToEnd(),
  }));

  const selectCategory = () => {
    Keyboard.dismiss();
    // The choice comes back through `onCallBack`, which is the `setCategory` action itself. It may
    // therefore reset the attributes below, not just the category shown here.
    NavigationServices.navigate('ChooseCateMutiSub', { choose: category, onCallBack: actions.setCategory });
  };

  return (
    <ScrollView
      ref={scrollView}
      bounces={false}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + AppSpaces.S24 }]}
      // The browser would blur the field on any scroll, also the one that brings it into view.
      keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    >
      {HeaderListComponent}
      <PhotoStrip
        ref={photoStrip}
        photos={photos}
        error={photosStatus === 'FAILURE'}
        onMofifiedPhotos={actions.replacePhotos}
        onCoverChanged={actions.setCover}
        onDeletePhoto={actions.deletePhoto}
        onStatusChanged={actions.setUploadState}
        onRetryPhoto={() => actions.retryFailedPhotos()}
      />
      <InputTitle
        ref={nameInput}
        isRequire
        title="Tên mặt hàng"
        maxLength={MAX_NAME_LENGTH}
        value={name ?? ''}
        isValid={isValid.name}
        inValidMessage="Vui lòng nhập tên mặt hàng"
        onChangeText={actions.setName}
        onFocus={() => onFocusChange('NAME')}
        onBlur={() => onBlurChange('NAME')}
      />
      <Select
        isRequire
        title="Loại mặt hàng"
        display={convertCateChooseToTextSub(category)}
        isValid={isValid.category}
        inValidMessage="Vui lòng chọn loại mặt hàng"
        onPress={selectCategory}
      />
      <View style={styles.priceRow}>
        <InputTitle
          isRequire
          title="Giá bán"
          keyboardType="number-pad"
          maxLength={MAX_PRICE_LENGTH}
          value={price ? formatMoneyNoVNDHaveSpace(price) : ''}
          isValid={isValid.price}
          inValidMessage="Vui lòng nhập giá bán"
          style={styles.price}
          onChangeText={actions.setPrice}
        />
        <RadioButton
          checked={!!allowMakeOffer}
          disabled={!price}
          containerStyle={styles.offers}
          onPress={() => actions.toggleOffers()}
        >
          Cho trả giá
        </RadioButton>
      </View>
      <HashTagInput
        isRequire
        title="Thông tin mặt hàng"
        maxLength={MAX_DESCRIPTION_LENGTH}
        value={description ?? ''}
        isValid={isValid.description}
        inValidMessage="Hãy thêm thông tin để thu hút người mua"
        onChangeText={actions.setDescription}
        onFocus={() => onFocusChange('HASH_TAG')}
        onBlur={() => onBlurChange('HASH_TAG')}
      />
      {!!additionalInfo.id && (
        <CustomizeInfoForm
          info={additionalInfo}
          onChange={actions.setAttributes}
          onAwaitsRecording={actions.setAwaitsRecording}
        />
      )}
      <Text style={styles.notice}>
        Lưu ý: Mặt hàng của bạn sẽ tự động bị gỡ bỏ, nếu trong 24 giờ bạn không phản hồi cho người mua hàng
      </Text>
      <Button title={submitText} disabled={!isComplete(values)} onPress={onSubmitPress} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: AppSpaces.S16, padding: AppSpaces.S16 },
  priceRow: { flexDirection: 'row', gap: AppSpaces.S16 },
  price: { flex: 1, paddingRight: AppSpaces.S16 },
  offers: { flexDirection: 'row-reverse', height: AppSpaces.S60 },
  notice: { color: AppColors.primary_pink, fontSize: FSize.S12 },
});
