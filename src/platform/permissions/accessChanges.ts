/** A no-op on phones: permissions change only in Settings, and the app returns to the foreground afterwards. */
export const onAccessChange: (listener: () => void) => () => void = () => () => {};
