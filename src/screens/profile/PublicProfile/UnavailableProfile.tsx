/*
 * Tells a user who is gone from a failed request: no error or a not-found error shows the empty
 * view without a retry, any other error offers onRetry.
 */
import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList, ShowError } from '@/components/CommonComponents';
import { type ApiError, isNotFound } from '@/models/ApiError';

interface UnavailableProfileProps {
  error?: ApiError;
  onRetry: () => void;
}

export const UnavailableProfile = ({ error, onRetry }: UnavailableProfileProps) =>
  !error || isNotFound(error) ? (
    <EmptyList
      emptyImage={ImagesPNG.buyer_empty}
      message="Người này đã rời khỏi Morvani hoặc tài khoản không còn hoạt động."
      title="Không tìm thấy người dùng"
    />
  ) : (
    <ShowError buttonText="Tải lại" error={error} onPress={onRetry} />
  );
