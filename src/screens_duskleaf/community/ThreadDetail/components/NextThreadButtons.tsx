/*
 * Floats a pill over an anonymous thread, with a way to the next thread and, where there is one,
 * back to the previous. On mounting it asks once for the thread that follows this one and keeps
 * the answer until the button is pressed. Pressing pushes a further ThreadDetail screen with the
 * same sort and type, so each screen looks up its own successor.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon } from '@/components/DesignKit';
import { withThreadMarks } from '@/hooks/community/threadMarks';
import { useCurrentDistance } from '@/hooks/locale/useCurrentDistance';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useParams } from '@/hooks/navigation/useParams';
import type { ForumThread } from '@/models/ForumThread';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { getANextThreadService } from '@/services/forum/forumServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

const loadNextThread = withThreadMarks(getANextThreadService);

/** Moves through the anonymous threads, one at a time. */
export function NextThreadButtons({ id }: { id: number }) {
  const { sort, type } = useParams<'ThreadDetail'>();
  const locale = useCurrentLocale();
  const radius = useCurrentDistance();
  const navigation = useNavigation();
  // Read once, while this screen is on top: later pushes would move the index to another screen.
  // With routes MainTabbar, ThreadDetail, ThreadDetail and index 2, route 1 is a thread, so the
  // back button shows. Without a state, routes[-1] is undefined and it stays hidden.
  const [hasPrevious] = useState(() => {
    const { routes = [], index = 0 } = navigation.getState() ?? {};
    return routes[index - 1]?.name === 'ThreadDetail';
  });
  /** null if there is none. */
  const [next, setNext] = useState<ForumThread | null>();

  // An effect event lets the mount effect read the current values without listing them as
  // dependencies; a later change of place or radius starts no new request.
  const load = useEffectEvent(() =>
    loadNextThread({
      threadId: id,
      lat: locale?.lat,
      lng: locale?.lng,
      orderBy: sort ?? 'NEAREST',
      radius,
      type: type ?? 'ALL',
    }),
  );
  useEffect(() => {
    let isMounted = true;
    // A failure leaves `next` undefined, which keeps the button disabled, whereas null only dims
    // it.
    load().then(
      ({ data }) => isMounted && setNext(data ?? null),
      () => undefined,
    );
    return () => {
      isMounted = false;
    };
  }, []);

  // The preview also marks the new screen as a continuation: the title bar's back arrow closes all
  // such screens together.
  const openNext = () =>
    next?.id && NavigationServices.push('ThreadDetail', { id: next.id, sort, type, previewInfo: next });

  return (
    <View style={styles.pill}>
      {hasPrevious && (
        <TouchableDebounce accessibilityLabel="Bài viết trước" style={styles.button} onPress={navigation.goBack}>
          <Icon color={AppColors.white} icon="double_arrow_up" />
        </TouchableDebounce>
      )}
      <TouchableDebounce
        accessibilityLabel="Bài viết tiếp theo"
        disabled={next === undefined}
        style={[styles.button, !next && styles.disabled]}
        onPress={openNext}
      >
        <Icon color={AppColors.white} icon="double_arrow_down" />
      </TouchableDebounce>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    backgroundColor: AppColors.black,
    borderRadius: AppSpaces.S20,
    bottom: AppSpaces.S16,
    position: 'absolute',
    right: AppSpaces.S16,
    width: AppSpaces.S40,
  },
  button: { alignItems: 'center', height: AppSpaces.S40, justifyContent: 'center', width: AppSpaces.S40 },
  disabled: { opacity: 0.4 },
});
