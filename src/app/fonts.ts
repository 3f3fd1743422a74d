/** Native builds bundle the fonts (app.config.ts), so there is nothing to load. */
export function loadFonts(): void {}
