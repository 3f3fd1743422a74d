/*
 * Draws the delivery form in three modes that share one layout: `EDIT` with inputs, `CONFIRM` with
 * the same values as read-only text under a payment card, and `REVIEW`, a receipt without a
 * button. `useReceiptForm` owns the values, the mode, the checks and the sending, while this
 * component maps the mode to titles, colors and controls. The button calls `form.proceed`, which
 * leads from `EDIT` to `CONFIRM` and from there sends. A non-empty `errorText` opens the popup
 * until it is cleared.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { Back, Button, Close, Header, KeyboardAvoidingContent, Title } from '@/components/DesignKit';
import { ReceiptSellerRow } from '@/components/order/receiptParts';
import { Popup } from '@/components/Popup/Popup';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { convertVNPhoneNumber } from '@/utils/functional/phoneNumbers';

import { ReceiptFormField } from './ReceiptFormField';
import { PaymentCard, PurchaseSummary } from './receiptParts';
import { useReceiptForm } from './useReceiptForm';

const titles = { EDIT: 'Thông tin nhận hàng', CONFIRM: 'Xác nhận thông tin', REVIEW: 'Biên nhận mặt hàng' };

/** The buyer's delivery details, asked for before an offer or a first bid. */
export function BiddingConfirmInformation() {
  const form = useReceiptForm();
  const { receiptInfo, formStatus, phone } = form;
  // Changes just the look of the phone field while editing: a plain box if unverified, a floating
  // label if verified. The field can be edited in both cases.
  const isPhoneVerified = useSelector((state: RootState) => !!state.MyProfile.userProfile.verifyPhoneNumber);
  // The top inset pads the header's wrapper rather than the screen, so that the yellow reaches up
  // behind the status bar.
  const { top, bottom } = useSafeAreaInsets();
  const isEditing = formStatus === 'EDIT';
  // If neither flag is set, the mode is `CONFIRM`. Back and Close both call `form.back`, which
  // picks between leaving and returning to `EDIT`.
  const isReview = formStatus === 'REVIEW';

  // The phone is shown in two forms. While editing, a leading +84 is cut off, so "+84901" reads
  // "901" in the field; in the other modes `convertVNPhoneNumber` prepares it for display.
  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <KeyboardAvoidingContent>
        <View style={[!isEditing && styles.yellow, { paddingTop: top }]}>
          <Header
            leftComponent={!isReview && <Back onPress={form.back} />}
            centerComponent={<Title>{titles[formStatus]}</Title>}
            rightComponent={isReview && <Close onPress={form.back} />}
            hideBottomSeparator={!isEditing}
            style={!isEditing && styles.yellow}
          />
        </View>
        {/* The key starts each mode at the top. */}
        <ScrollView key={formStatus} bounces={isEditing} keyboardShouldPersistTaps="handled">
          {!isEditing && <PaymentCard receiptInfo={receiptInfo} />}
          <View style={styles.fields}>
            <ReceiptFormField
              title="Họ và tên người nhận"
              placeholder="Nhập vào tên người nhận"
              autoCapitalize="words"
              maxLength={100}
              editable={isEditing}
              value={form.name}
              onChangeText={form.setName}
            />
            <ReceiptFormField
              title="Địa chỉ nhận hàng"
              placeholder="Nhập địa chỉ"
              maxLength={100}
              editable={isEditing}
              value={form.address}
              onChangeText={form.setAddress}
            />
            <ReceiptFormField
              title="Số điện thoại người nhận"
              placeholder="Nhập vào số điện thoại"
              keyboardType="number-pad"
              mask="vn-phone-code"
              maxLength={13}
              editable={isEditing}
              isPlain={!isPhoneVerified}
              value={isEditing ? phone.replace(/^\+84/, '') : convertVNPhoneNumber(phone)}
              onChangeText={form.typePhone}
            />
            <ReceiptSellerRow name={receiptInfo.sellerName} avatar={receiptInfo.sellerAvatar} />
            {isEditing && <PurchaseSummary receiptInfo={receiptInfo} />}
          </View>
        </ScrollView>
        {!isReview && (
          <Button
            title={isEditing ? 'Tiếp tục' : 'Xác nhận'}
            loading={form.sending}
            buttonStyle={styles.button}
            onPress={form.proceed}
          />
        )}
      </KeyboardAvoidingContent>
      {!!form.errorText && (
        <Popup title="Đã xảy ra lỗi" typeMessenger="ERROR" messenger={form.errorText} onCancel={form.clearError} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  yellow: { backgroundColor: AppColors.primary_yellow },
  fields: { gap: AppSpaces.S16, padding: AppSpaces.S16 },
  button: { margin: AppSpaces.S16, marginTop: AppSpaces.S8 },
});
