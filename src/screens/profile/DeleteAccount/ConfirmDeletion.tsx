/*
 * Asks for the final consent to delete the account, with the password if the account type has one,
 * and passes both password and reason to useDeleteAccount. Once the request is running, the ways
 * out are closed: the back button, the swipe gesture and the button for staying are all held back
 * until it ends.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Button, InputTitle, Text } from '@/components/DesignKit';
import { ProductStatusReasonBanner } from '@/components/product/ProductStatusReasonBanner';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { useScrollToEnd } from '@/hooks/timing/useScrollToEnd';
import type { AccountType } from '@/models/UserProfile';
import { accountTypeSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { DeletionStep } from './DeletionStep';
import { useDeleteAccount } from './useDeleteAccount';

/**
 * Allows undefined so that includes() accepts an account type that isn't known; such an account is
 * treated as having no password.
 */
const TYPES_WITH_PASSWORD: (AccountType | undefined)[] = ['PHONE', 'PHONE_DUSKLEAF', 'EMAIL'];

export function ConfirmDeletion({ reason }: { reason: string }) {
  const accountType = useSelector(accountTypeSelector.selector, accountTypeSelector.equalityFn);
  // Fixed at the first render, so a change of account type in the store, as a sign-out may cause,
  // can't add or remove the password field midway.
  const [hasPassword] = useState(TYPES_WITH_PASSWORD.includes(accountType));
  const [password, setPassword] = useState('');
  const { form, scrollToEnd } = useScrollToEnd();
  const { deleteAccount, isDeleting } = useDeleteAccount();
  // Shared by the back button and the button for staying.
  const leave = useLeave();
  const navigation = useStackNavigation();

  // Leaving now would look like a cancellation, which it can't be any more.
  useBackButton(() => isDeleting || leave());
  // The gesture is a setting of the navigator and doesn't pass through the back button's handler,
  // so it has to be switched off separately. It is switched on again if the deletion fails.
  useEffect(() => navigation.setOptions({ gestureEnabled: !isDeleting }), [navigation, isDeleting]);

  // The warning and the consent button both depend on hasPassword. With a password the consent
  // button stays disabled until something is typed; without one it is enabled at once, and
  // undefined is passed in place of a password.
  const footer = (
    <>
      <ProductStatusReasonBanner
        reason={
          hasPassword
            ? 'Tài khoản của bạn sẽ bị xóa hoàn toàn khỏi ứng dụng. Bạn có đồng ý xóa không?'
            : 'Dữ liệu của bạn trên ứng dụng sẽ bị xoá hoàn toàn. Bạn có đồng ý xóa không?'
        }
      />
      <Button
        disabled={hasPassword && !password}
        loading={isDeleting}
        title="Đồng ý xóa"
        onPress={() => deleteAccount(reason, hasPassword ? password : undefined)}
      />
      <Button
        disabled={isDeleting}
        height="32"
        title="Tiếp tục sử dụng"
        titleStyle={styles.stay}
        type="clear"
        onPress={leave}
      />
    </>
  );

  // The password part is left out altogether for accounts without one. Focusing its input scrolls
  // the form to the end, so that the field isn't left out of view.
  return (
    <DeletionStep footer={footer} form={form}>
      <Image accessible={false} resizeMode="contain" source={ImagesPNG.logo} style={styles.logo} />
      <Text accessibilityRole="header" style={styles.title}>
        Xóa tài khoản
      </Text>
      {hasPassword && (
        <>
          <Text style={styles.text}>Vui lòng nhập mật khẩu của bạn để xác minh đây là tài khoản chính chủ.</Text>
          <InputTitle
            autoComplete="current-password"
            maxLength={255}
            onChangeText={setPassword}
            onFocus={scrollToEnd}
            secureTextEntry
            style={styles.input}
            title="Mật khẩu của bạn"
            value={password}
          />
        </>
      )}
    </DeletionStep>
  );
}

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', height: AppSpaces.S100, width: AppSpaces.S100 },
  title: { color: AppColors.black, fontSize: FSize.S24, fontWeight: '700', textAlign: 'center' },
  text: { marginTop: AppSpaces.S32, textAlign: 'center' },
  input: { marginTop: AppSpaces.S16 },
  stay: { fontSize: FSize.S14 },
});
