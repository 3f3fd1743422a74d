/** Deletes a picture that the camera or an editor has written. Never rejects: the system purges what is left. */
export async function deleteTemporaryFile(uri: string): Promise<void> {
  try {
    const { File } = await import('expo-file-system');
    new File(uri.startsWith('/') ? `file://${uri}` : uri).delete();
  } catch {
    // It is gone already.
  }
}

/** The folders that the camera, the photo picker and the photo editor write to. */
const FOLDERS = ['Camera', 'ImagePicker', 'ImageManipulator'];

/** Also deletes what an earlier launch has left, such as the photos of an identity document. Never rejects. */
export async function deleteAllTemporaryFiles(): Promise<void> {
  try {
    const { Directory, Paths } = await import('expo-file-system');
    const folders = FOLDERS.map(name => new Directory(Paths.cache, name));
    folders.filter(({ exists }) => exists).forEach(folder => folder.delete());
  } catch {
    // The system purges what is left.
  }
}
