/*
 * Explains why the account must be converted, shows the current one and offers two ways on:
 * converting it or signing out. Converting prepares the SignUp state if needed and opens the flow
 * for the account type. Signing out asks first when work would be lost. The picture at the top
 * takes whatever height the rest leaves over, which is known only after the first layout.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Button, Text } from '@/components/DesignKit';
import { unsentWork } from '@/flows/session/unsentWork';
import { useBackToExit } from '@/hooks/navigation/useBackToExit';
import { ResetInvoiceAction } from '@/state/InvoiceReducer/actions';
import { SignOutRequestAction } from '@/state/MyProfile/actions';
import { accountTypeSelector, userAvatarSelector } from '@/state/selectors';
import { SentOtpAction, SetContextAction } from '@/state/SignUp/actions';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { confirmAlert } from '@/utils/functional/alerts';
import { NavigationServices } from '@/utils/NavigationServices';

import { CurrentAccountCard } from './CurrentAccountCard';

const IMAGE_MARGIN_PX = 70;

/** Blocks a legacy account until it has been converted. */
export function MorvaniUsersConverting() {
  const { top, bottom } = useSafeAreaInsets();
  const dispatch = useDispatch();
  const accountType = useSelector(accountTypeSelector.selector, accountTypeSelector.equalityFn);
  const avatar = useSelector(userAvatarSelector.selector, userAvatarSelector.equalityFn);
  // Undefined until the first layout, which measures the free room before the image takes any.
  // Later layouts keep that value, so the image can't change its own size. A room of 360 by 300
  // gives 230. One only 50 high gives 0, and no image is rendered.
  const [imageSize, setImageSize] = useState<number>();
  // Handles the back button, so that it doesn't lead to a screen behind this one.
  useBackToExit();

  const convert = () => {
    // Neither flow is opened without an account type, or for this one.
    if (!accountType || accountType === 'PHONE_DUSKLEAF') {
      return;
    }
    if (accountType === 'PHONE') {
      // Both dispatches come before the navigation, so the phone flow finds its context, time and
      // avatar in the store on its first render.
      dispatch(SetContextAction('phone_convert'));
      dispatch(SentOtpAction({ timeSentOtp: Date.now(), defaultAvatar: avatar }));
      NavigationServices.navigate('PhoneConvertingFlow');
    } else {
      // Taken by every other type, including ones added later.
      NavigationServices.navigate('SocialConvertingFlow');
    }
  };

  const signOut = () => {
    // Holds everything that signing out changes, so nothing is dispatched until the user has
    // confirmed or no confirmation is needed.
    const leave = () => {
      dispatch(ResetInvoiceAction());
      dispatch(SignOutRequestAction());
    };
    // Read at the time of the press, so it reflects the work that is unsent then. The text it
    // returns becomes the second line of the question, and an empty result skips the question.
    const lost = unsentWork();
    return lost ? confirmAlert('Xác nhận', `Bạn sẽ đăng xuất ứng dụng?\n${lost}`, leave) : leave();
  };

  return (
    <ScrollView
      alwaysBounceVertical={false}
      contentContainerStyle={[styles.content, { paddingTop: top, paddingBottom: bottom + AppSpaces.S16 }]}
      style={styles.screen}
    >
      <View
        onLayout={({ nativeEvent: { layout } }) =>
          setImageSize(previous => previous ?? Math.max(0, Math.min(layout.height, layout.width) - IMAGE_MARGIN_PX))
        }
        style={styles.top}
      >
        {!!imageSize && <Image source={ImagesPNG.morvani_converting} style={{ height: imageSize, width: imageSize }} />}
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

/**
 * With flexGrow the content fills at least the screen, which gives the flexible top area its spare
 * height. On a small screen the content grows past it and scrolls.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: AppSpaces.S16 },
  top: { alignItems: 'center', flex: 1, justifyContent: 'flex-end' },
  title: {
    alignSelf: 'center',
    fontSize: FSize.S20,
    fontWeight: '700',
    marginTop: AppSpaces.S16,
    // Keeps the last word from wrapping onto a line of its own.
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
