/*
 * Chooses between two variants of ContactForm by the flow in AuthStackContext. The plain one can
 * only be closed, while the seller's adds a way to go on without an account. That way leads
 * through a warning, stores the choice and then either resumes the waiting sale through
 * callbackResult or begins a new one.
 */
import { use } from 'react';
import { useDispatch } from 'react-redux';

import { Back, Close } from '@/components/DesignKit';
import { SIGN_IN_CLOSE_MS } from '@/flows/gates/passSellerGate';
import { handlePromotionPayload } from '@/flows/promotion/handlePromotionPayload';
import { alert } from '@/platform/alert/alert';
import { IgnoreSellerSignInRequireAction } from '@/state/TooltipManagement/actions';
import { NavigationServices } from '@/utils/NavigationServices';

import { AuthStackContext } from '../AuthStackContext';

import { ContactForm } from './ContactForm';

/** Entry to both sign-in and sign-up; the first response reveals whether the account exists. */
export function SignIn() {
  const { flow } = use(AuthStackContext);
  // A missing flow also ends at the seller's form, since only 'SIGNIN' selects the plain one.
  return flow === 'SIGNIN' ? <SignInForm /> : <SellerSignInForm />;
}

const SignInForm = () => (
  <ContactForm
    right={<Close onPress={NavigationServices.goBack} />}
    title="Nhập email của bạn để tiếp tục sử dụng tính năng."
    submitTitle="Tiếp tục"
    socialTitle="Hoặc đăng nhập bằng"
  />
);

function SellerSignInForm() {
  const dispatch = useDispatch();
  const { callbackResult } = use(AuthStackContext);

  const sellWithoutAccount = () => {
    // Must come before callbackResult, because the callback reads the stored choice while it runs.
    dispatch(IgnoreSellerSignInRequireAction());
    if (callbackResult) {
      callbackResult(true);
    } else {
      // A link opened the screen, so no sale has begun that could go on.
      NavigationServices.goBack();
      // Counted from goBack, so that the sale doesn't open while this screen is still closing. The
      // timer has to outlive this component, which goBack removes.
      setTimeout(() => handlePromotionPayload({ action: 'POST_SCREEN' }), SIGN_IN_CLOSE_MS);
    }
  };
  // Only the first button reaches sellWithoutAccount; cancelling just closes the dialog.
  const warn = () =>
    alert(
      'Không đăng ký tài khoản',
      'Dữ liệu bán hàng của bạn chỉ lưu trên thiết bị này. Sẽ bị mất dữ liệu, nếu gỡ ứng dụng hoặc đổi điện thoại.',
      [
        { text: 'Đã biết', style: 'destructive', onPress: sellWithoutAccount },
        { text: 'Huỷ', style: 'cancel' },
      ],
    );

  return (
    <ContactForm
      left={<Back onPress={NavigationServices.goBack} />}
      title="Để tránh mất dữ liệu bán hàng, bạn nên tạo tài khoản để lưu"
      submitTitle="Đăng ký tài khoản"
      socialTitle="Hoặc đăng ký bằng"
      onSkip={warn}
    />
  );
}
