export async function deleteTemporaryFile(uri: string): Promise<void> {
  URL.revokeObjectURL(uri);
}
