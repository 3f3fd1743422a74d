/** On a phone access changes in the settings alone, from where the user comes back to the app. */
export const onAccessChange: (listener: () => void) => () => void = () => () => {};
