/*
 * Shows the status banner and the loading, empty and error components in fixed states built from
 * literal data. Two pieces of local state make it interactive: a press count, shared by the
 * buttons of the banner, the empty list and the error samples, and a flag that hides the closable
 * banner. The count appears in the title of the first sample, so a press further down changes the
 * text at the top.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { EmptyList, Loading, ShowError } from '@/components/CommonComponents';
import { ProductStatusReasonBanner } from '@/components/product/ProductStatusReasonBanner';
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { AppColors } from '@/theme/colors';

import { Sample, Samples } from './Sample';

/**
 * The keys serve as React keys and as sample titles, such as "ShowError: refused". The last entry
 * has no status, unlike the others.
 */
const errors = {
  'no answer': { status: 601, message: 'Lỗi internet, vui lòng kiểm tra kết nối' },
  'the server failed': { status: 503, message: 'Service Unavailable' },
  refused: { status: 404, message: 'Not Found' },
  unexpected: { message: 'undefined is not a function' },
};

/**
 * Gives its child a fixed height and a border that shows it, so EmptyList can be compared at 350
 * and at 280.
 */
const Box = ({ height, children }: { height: number; children: ReactNode }) => (
  <View style={[styles.box, { height }]}>{children}</View>
);

export default function StatesSection() {
  const [presses, setPresses] = useState(0);
  // Nothing sets this back to false, so the closed banner returns only when the section mounts
  // again.
  const [isClosed, setClosed] = useState(false);
  const press = () => setPresses(presses + 1);
  return (
    <Samples>
      <Sample name={`ProductStatusReasonBanner, pressed ${presses} times`}>
        <ProductStatusReasonBanner statusId={PRODUCT_STATUS.MISSING_PROOF} />
        <ProductStatusReasonBanner reason="Ảnh mờ, không thấy rõ mặt hàng. Hãy chụp lại ở nơi đủ sáng và đăng lại tin." />
        {!isClosed && (
          <ProductStatusReasonBanner
            colorTheme="GREEN"
            reason="Bình luận của bạn sẽ được ẩn danh."
            onPressClose={() => setClosed(true)}
          />
        )}
        <ProductStatusReasonBanner
          colorTheme="GREEN"
          reason={'Tin đăng của bạn sẽ được ẩn danh.\nXem quy định đăng tin.'}
          txtBtn="Quy định"
          onPressButton={press}
        />
      </Sample>
      <Sample name="Loading">
        <Box height={80}>
          <Loading />
        </Box>
      </Sample>
      <Sample name="EmptyList: default, with a button in a low box">
        <Box height={350}>
          <EmptyList />
        </Box>
        <Box height={280}>
          <EmptyList
            title="DANH SÁCH TRỐNG"
            message="Bạn chưa lưu mặt hàng nào. Bấm vào trái tim để giữ lại món đồ mình thích."
            onPress={press}
          />
        </Box>
      </Sample>
      {Object.entries(errors).map(([name, error]) => (
        <Sample key={name} name={`ShowError: ${name}`}>
          <Box height={350}>
            <ShowError error={error} onPress={press} />
          </Box>
        </Sample>
      ))}
    </Samples>
  );
}

const styles = StyleSheet.create({ box: { borderColor: AppColors.tertiary_grey_3, borderWidth: 1 } });
