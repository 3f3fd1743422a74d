/** Deletes a picture that the camera or an editor has written. Never rejects: the system purges what is left. */
export async function deleteTemporaryFile(uri: string): Promise<void> {
  try {
    const { File } = await import('expo-file-system');
    new File(uri.startsWith('/') ? `file://${uri}` : uri).delete();
  } catch {
    // It is gone already.
  }
}

/** The folders that the camera, the photo picker, the photo editor and the recorders of Android and iOS write to. */
const FOLDERS = ['Camera', 'ImagePicker', 'ImageManipulator', 'Audio', 'ExpoAudio'];

async function deleteFolders(): Promise<void> {
  const { Directory, Paths } = await import('expo-file-system');
  const folders = FOLDERS.map(name => new Directory(Paths.cache, name));
  folders.filter(({ exists }) => exists).forEach(folder => folder.delete());
}

/** The copies of pictures that were shown, such as a chat's photos. */
async function clearPictureCache(): Promise<void> {
  const { Image } = await import('expo-image');
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);
}

/**
 * Also deletes what an earlier launch has left, such as the photos of an identity document. Never rejects: the system
 * purges what is left.
 */
export async function deleteAllTemporaryFiles(): Promise<void> {
  await Promise.allSettled([deleteFolders(), clearPictureCache()]);
}
