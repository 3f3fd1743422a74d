/** On phones the faces are part of the build (app.config.ts); nothing is left to load. */
export function loadFonts(): void {}
