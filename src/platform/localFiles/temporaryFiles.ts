/** Deletes a picture that the camera or an editor has written. Never rejects: the system purges what is left. */
export async function deleteTemporaryFile(uri: string): Promise<void> {
  try {
    const { File } = await import('expo-file-system');
    new File(uri.startsWith('/') ? `file://${uri}` : uri).delete();
  } catch {
    // It is gone already.
  }
}
