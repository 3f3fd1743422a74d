import { useLayoutEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { CommonHeader, ShowError, TextInput, TouchableDebounce } from '@/components/CommonComponents';
import { Button, Icon, KeyboardAvoidingContent, Spinner, Text } from '@/components/DesignKit';
import { Popup } from '@/components/Popup/Popup';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import {
  ProductDetailLoadReportProductTypesRequestAction,
  ProductDetailReportProductAction,
} from '@/state/ProductDetailState/actions';
import { selectProductDetailState } from '@/state/selectors';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** The reason that needs a description. */
const REPORT_TYPE_OTHER = 7;
const MAX_DESCRIPTION_LENGTH = 250;

export function ReportProduct() {
  const { productId } = useParams<'ReportProduct'>();
  const {
    reportProductTypes,
    getReportProductTypesRequestStatus: status,
    error,
  } = useSelector(selectProductDetailState);
  const dispatch = useDispatch();
  const leave = useLeave();
  const { top, bottom } = useSafeAreaInsets();
  const [idSelected, setIdSelected] = useState(0);
  const [txtReason, setTxtReason] = useState('');
  const [warning, setWarning] = useState('');

  // Before the first paint, which would otherwise show the last visit's failure.
  useLayoutEffect(() => void dispatch(ProductDetailLoadReportProductTypesRequestAction()), [dispatch]);

  function send() {
    Keyboard.dismiss();
    if (!idSelected) {
      setWarning('Vui lòng chọn một lý do.');
    } else if (idSelected === REPORT_TYPE_OTHER && !txtReason) {
      setWarning('Vui lòng nhập nội dung báo cáo.');
    } else {
      dispatch(ProductDetailReportProductAction({ productId, reportTypeId: idSelected, message: txtReason }));
    }
  }

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <CommonHeader isShadow title="Báo cáo sản phẩm" onBack={leave} />
      {status === 'FAILURE' ? (
        <ShowError error={error} />
      ) : (
        <KeyboardAvoidingContent>
          <ScrollView contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
            {status === 'REQUEST' && <Spinner style={styles.spinner} />}
            <Text style={styles.label}>Lý do báo cáo sản phẩm</Text>
            <View accessibilityRole="radiogroup">
              {reportProductTypes.map(({ id, name }) => (
                <ReasonRow
                  key={id}
                  isChosen={!!id && id === idSelected}
                  name={name}
                  onPress={() => setIdSelected(id)}
                />
              ))}
            </View>
            {idSelected === REPORT_TYPE_OTHER && (
              <>
                <Text style={styles.label}>Mô tả thêm</Text>
                <TextInput
                  multiline
                  blurOnSubmit
                  maxLength={MAX_DESCRIPTION_LENGTH}
                  placeholder="Vài dòng về báo cáo của bạn"
                  returnKeyType="done"
                  style={styles.description}
                  value={txtReason}
                  onChangeText={setTxtReason}
                />
              </>
            )}
            <View style={styles.footer}>
              <Button
                buttonStyle={styles.send}
                height={46}
                title="Gửi báo cáo"
                titleStyle={styles.sendTitle}
                onPress={send}
              />
            </View>
          </ScrollView>
        </KeyboardAvoidingContent>
      )}
      {!!warning && <Popup messenger={warning} title="Lưu ý" typeMessenger="WARNING" onCancel={() => setWarning('')} />}
    </View>
  );
}

function ReasonRow({ name, isChosen, onPress }: { name: string; isChosen: boolean; onPress: () => void }) {
  return (
    <TouchableDebounce
      noDebounce
      accessibilityRole="radio"
      aria-checked={isChosen}
      style={styles.reason}
      onPress={onPress}
    >
      <Text numberOfLines={2} style={styles.reasonName}>
        {name}
      </Text>
      <Icon
        color={isChosen ? AppColors.primary_yellow : AppTheme.colors.tertiary_light}
        icon={isChosen ? 'check_circle' : 'check_circle_outline'}
      />
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  body: { flexGrow: 1, paddingHorizontal: AppSpaces.S16 },
  spinner: { marginTop: AppSpaces.S16 },
  label: { fontWeight: '700', marginBottom: AppSpaces.S8, marginTop: AppSpaces.S16 },
  reason: {
    alignItems: 'center',
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S16,
    minHeight: AppSpaces.S50,
    paddingVertical: AppSpaces.S4,
  },
  reasonName: { flex: 1 },
  description: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    fontSize: FSize.S14,
    fontStyle: 'italic',
    height: AppSpaces.S100,
    paddingBottom: AppSpaces.S12,
    paddingHorizontal: AppSpaces.S16,
    paddingTop: AppSpaces.S12,
    textAlignVertical: 'top',
  },
  footer: { alignItems: 'center', flexGrow: 1, justifyContent: 'flex-end', paddingVertical: AppSpaces.S24 },
  send: { width: AppSpaces.S170 },
  sendTitle: { fontWeight: '700' },
});
