export async function deleteTemporaryFile(uri: string): Promise<void> {
  URL.revokeObjectURL(uri);
}

/** A blob URL ends with its page, and nobody else can find it before. */
export async function deleteAllTemporaryFiles(): Promise<void> {}
