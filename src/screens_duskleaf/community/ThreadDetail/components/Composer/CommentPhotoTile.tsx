/*
 * Wraps ThreadFormPhotoTile with a fixed size, a label and a shifted remove button, so that the
 * composer passes just the photo and what to do on removal.
 */
import { StyleSheet } from 'react-native';

import { AppSpaces } from '@/theme/sizes';

import { ThreadFormPhotoTile } from '../../../parts/ThreadFormPhotoTile';
import type { ThreadFormPhoto } from '../../../parts/useThreadPhotos';

export const CommentPhotoTile = ({ photo, onRemovePress }: { photo: ThreadFormPhoto; onRemovePress: () => void }) => (
  <ThreadFormPhotoTile
    height={AppSpaces.S60}
    photo={photo}
    removeLabel="Xoá ảnh"
    removeStyle={styles.remove}
    width={AppSpaces.S48}
    onRemove={onRemovePress}
  />
);

const styles = StyleSheet.create({ remove: { padding: 0, right: -AppSpaces.S12, top: AppSpaces.S4 } });
