import { ShowError } from './ShowError';

const error = { message: 'Lỗi internet, vui lòng kiểm tra kết nối', status: 601 };

/** The error view of lists that report every failure as a lost connection. */
export function LostConnection({ onReload }: { onReload: () => void }) {
  return <ShowError error={error} buttonText="Tải lại" onPress={() => onReload()} />;
}
