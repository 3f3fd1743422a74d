/*
 * Shows whether a thread is saved and toggles that on a press, with both the state and the request
 * coming from useThreadSave.
 */
import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { useThreadSave } from '@/hooks/community/useThreadMarks';
import type { ForumThread } from '@/models/ForumThread';
import { AppColors } from '@/theme/colors';

/** Saves an anonymous thread. The icon changes only after the response. */
export function BookmarkToggle({ thread }: { thread: ForumThread }) {
  // The saving flag drives the button's loading state, which is the only feedback during the
  // request, since the icon and its label both depend on isSaved.
  const { isSaved, saving, toggleSave } = useThreadSave(thread, { optimistic: false });
  return (
    <TouchableDebounce
      accessibilityLabel={isSaved ? 'Bỏ lưu' : 'Lưu'}
      hitSlop={HitSlop}
      loading={saving}
      loadingProps={{ color: AppColors.primary_green }}
      onPress={toggleSave}
    >
      <Icon
        color={isSaved ? AppColors.primary_green : AppColors.black}
        icon={isSaved ? 'bookmark' : 'bookmark_border'}
      />
    </TouchableDebounce>
  );
}
