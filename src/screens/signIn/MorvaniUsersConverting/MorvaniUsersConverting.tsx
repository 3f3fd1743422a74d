import { useRef, useState } from 'react';
import { BackHandler, Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Button, Text } from '@/components/DesignKit';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import { ResetInvoiceAction } from '@/state/InvoiceReducer/actions';
import { SignOutRequestAction } from '@/state/MyProfile/actions';
import { accountTypeSelector, userAvatarSelector } from '@/state/selectors';
import { SentOtpAction, SetContextAction } from '@/state/SignUp/actions';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

import { CurrentAccountCard } from './CurrentAccountCard';

const PICTURE_MARGIN = 70;
const SECOND_PRESS = 2000;

/** All that an account of an old kind sees, until it has been converted. */
export function MorvaniUsersConverting() {
  const { top, bottom } = useSafeAreaInsets();
  const dispatch = useDispatch();
  const accountType = useSelector(accountTypeSelector.selector, accountTypeSelector.equalityFn);
  const avatar = useSelector(userAvatarSelector.selector, userAvatarSelector.equalityFn);
  const [side, setSide] = useState<number>();
  const pressedAt = useRef(-Infinity);

  useBackButton(() => {
    if (Date.now() - pressedAt.current < SECOND_PRESS) {
      BackHandler.exitApp();
    } else {
      showToastEx('Nhấn thêm lần nữa để thoát ứng dụng');
    }
    pressedAt.current = Date.now();
  });

  const convert = () => {
    if (!accountType || accountType === 'PHONE_DUSKLEAF') {
      return;
    }
    if (accountType === 'PHONE') {
      dispatch(SetContextAction('phone_convert'));
      dispatch(SentOtpAction({ timeSentOtp: Date.now(), defaultAvatar: avatar }));
      NavigationServices.navigate('PhoneConvertingFlow');
    } else {
      NavigationServices.navigate('SocialConvertingFlow');
    }
  };

  const signOut = () => {
    dispatch(ResetInvoiceAction());
    dispatch(SignOutRequestAction());
  };

  return (
    <ScrollView
      alwaysBounceVertical={false}
      contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom: bottom + AppSpaces.S16 }]}
      style={styles.screen}
    >
      <View
        onLayout={({ nativeEvent: { layout } }) =>
          setSide(known => known ?? Math.max(0, Math.min(layout.height, layout.width) - PICTURE_MARGIN))
        }
        style={styles.top}
      >
        {!!side && <Image source={ImagesPNG.morvani_converting} style={{ height: side, width: side }} />}
      </View>
      <Text accessibilityRole="header" style={styles.title}>
        Bạn cần chuyển đổi tài khoản để sử dụng.
      </Text>
      <Text style={[styles.text, styles.explanation]}>
        Hãy chuyển đổi tài khoản để sử dụng Morvani.
        <Text style={[styles.text, styles.bold]}> Tất cả dữ liệu sẽ được giữ lại</Text> sau khi chuyển đổi.
      </Text>
      <CurrentAccountCard />
      <Button
        type="clear"
        accessibilityRole="link"
        title="Tại sao phải chuyển đổi tài khoản?"
        titleStyle={styles.link}
        onPress={() => NavigationServices.navigate('FAQs')}
        buttonStyle={styles.why}
      />
      <Button title="Chuyển đổi tài khoản" onPress={convert} />
      <Button type="clear" title="Đăng xuất để chọn tài khoản khác" onPress={signOut} buttonStyle={styles.signOut} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: AppSpaces.S16 },
  top: { alignItems: 'center', flex: 1, justifyContent: 'flex-end' },
  title: {
    alignSelf: 'center',
    fontSize: FSize.S20,
    fontWeight: '700',
    marginTop: AppSpaces.S16,
    // So that the last word doesn't stand alone in a line.
    maxWidth: 320,
    textAlign: 'center',
  },
  explanation: { marginBottom: AppSpaces.S24, marginTop: AppSpaces.S8 },
  text: { fontSize: FSize.S12, textAlign: 'center' },
  bold: { fontWeight: '700' },
  link: { color: AppColors.primary_green, textDecorationLine: 'underline' },
  why: { marginVertical: AppSpaces.S8 },
  signOut: { marginTop: AppSpaces.S8 },
});
