import { Button } from '@/components/DesignKit';
import { NavigationServices } from '@/utils/NavigationServices';

import { SignInPage } from '../parts/SignInPage';

export function Intro() {
  const next = () => NavigationServices.navigate('OnboardPermissions');
  return <SignInPage title="Morvani" footer={<Button title="Bắt đầu sử dụng" onPress={next} />} />;
}
