import { Button } from '@/components/DesignKit';
import { usePostGate } from '@/components/posting/usePostGate';

interface PostButtonProps {
  /** Delay in ms, applied even when no sign-in was needed. */
  wait?: number;
  /** Called once the user may sell and the district is verified. */
  onAllowed: () => void;
}

export function PostButton({ wait, onAllowed }: PostButtonProps) {
  const { press, verificationSheet } = usePostGate(onAllowed, wait);
  return (
    <>
      <Button title="Đăng bán" iconName="posting_camera" onPress={press} />
      {verificationSheet}
    </>
  );
}
