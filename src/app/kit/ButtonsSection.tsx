import { useState } from 'react';
import { View } from 'react-native';

import { Back, Button, Checkbox, Close, Icon, RadioButton } from '@/components/DesignKit';
import { useSubmit } from '@/hooks/requests/useSubmit';
import { AppColors } from '@/theme/colors';

import { Sample, Samples } from './Sample';

const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;
const types = ['solid', 'outline', 'clear'] as const;
const LONG_TEXT = 'Đồng ý với điều khoản mua bán, đổi trả và giao hàng tận nhà của người bán trong phường';

const waitOneSecond = () => new Promise(resolve => setTimeout(resolve, 1000));

export default function ButtonsSection() {
  const { submit, submitting } = useSubmit(waitOneSecond);
  const [ticked, setTicked] = useState(true);
  const [way, setWay] = useState('ship');
  const toggle = () => setTicked(!ticked);

  return (
    <Samples>
      <Sample name="Button: a press loads for a second; a long title">
        <Button title="Đăng bán ngay" loading={submitting} onPress={submit} />
        <Button title={`${LONG_TEXT}, quận Bình Thạnh`} onPress={submit} numberOfLines={2} />
      </Sample>
      <Sample name="solid, outline, clear: default, disabled, loading">
        {[{}, { disabled: true }, { loading: true }].map((state, index) => (
          <View key={index} style={row}>
            {types.map(type => (
              <Button key={type} title="Trả giá" iconName="star" type={type} onPress={submit} {...state} />
            ))}
          </View>
        ))}
      </Sample>
      <Sample name="Height 32, in a colour, icon right, an element, icon alone">
        <View style={row}>
          <Button title="Theo dõi" height="32" onPress={submit} />
          <Button
            title="Chat"
            height={40}
            buttonColor={AppColors.primary_green}
            titleStyle={{ color: AppColors.white }}
            onPress={submit}
          />
          <Button title="Lọc" height={40} type="outline" iconName="chevron_right" iconIsRight onPress={submit} />
          <Button title="Đã bán" height={40} iconName={<Icon icon="sold_label" color={null} />} onPress={submit} />
          <Button accessibilityLabel="Yêu thích" iconName="thumb_up" type="outline" onPress={submit} />
        </View>
      </Sample>
      <Sample name="Back, Close">
        <View style={row}>
          <Back onPress={submit} />
          <Close onPress={submit} />
          <Back onPress={submit} tintColor={AppColors.primary_green} title="Trang chủ" />
        </View>
      </Sample>
      <Sample name="Checkbox: labelled, alone, disabled">
        <Checkbox checked={ticked} onPress={toggle}>
          {LONG_TEXT}
        </Checkbox>
        <View style={row}>
          <Checkbox accessibilityLabel="Chọn món này" checked={ticked} onPress={toggle} />
          <Checkbox accessibilityLabel="Chọn món kia" checked={!ticked} onPress={toggle} />
          <Checkbox disabled checked>
            Đã bán
          </Checkbox>
          <Checkbox disabled>Hết hàng</Checkbox>
        </View>
      </Sample>
      <Sample name="RadioButton: labelled, disabled, label on the left">
        <View style={row}>
          <RadioButton checked={way === 'ship'} onPress={() => setWay('ship')}>
            Có giao hàng
          </RadioButton>
          <RadioButton checked={way === 'meet'} onPress={() => setWay('meet')}>
            Gặp trực tiếp
          </RadioButton>
          <RadioButton disabled checked>
            Bưu điện
          </RadioButton>
        </View>
        <RadioButton
          checked={ticked}
          onPress={toggle}
          containerStyle={{ flexDirection: 'row-reverse', justifyContent: 'space-between' }}
        >
          Cho trả giá
        </RadioButton>
      </Sample>
    </Samples>
  );
}
