/*
 * Renders the design kit's text, title and icon in a range of sizes and colours, without any
 * state. Each text row prints its own font size, so a row that looks wrong names its size.
 */
import { View } from 'react-native';

import { Icon, Text, Title } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';

import { Sample, Samples } from './Sample';

/**
 * Capitals with two stacked marks and letters with a dot below reach past the usual height on both
 * sides, which reveals a line that clips them.
 */
const ACCENTS = 'Ẫ Ổ Ữ Ệ ặ ự: Nguyễn Thị Ngọc Ẩn, phường Ô Chợ Dừa';

export default function TextSection() {
  return (
    <Samples>
      <Sample name="Text, each size, cut after one line">
        {[10, 11, 12, 13, 14, 16, 18, 20, 22, 24, 32, 48].map(fontSize => (
          <Text key={fontSize} style={{ fontSize }} numberOfLines={1}>
            {fontSize} {ACCENTS}
          </Text>
        ))}
      </Sample>
      <Sample name="Title, at most two lines">
        <Title>Bàn học gỗ sồi kèm ghế xoay và đèn đọc sách, còn mới, giao tận nhà trong quận, xem hàng buổi tối</Title>
      </Sample>
      <Sample name="Icon: small, normal, large, 40; in a colour; in its own colours">
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
          <Icon icon="star" size="small" />
          <Icon icon="star" />
          <Icon icon="star" size="large" />
          <Icon icon="star" size={40} />
          <Icon icon="eye" color={AppColors.primary_green} />
          <Icon icon="sold_label" size={40} color={null} />
        </View>
      </Sample>
    </Samples>
  );
}
