import { fontFamily } from '@/theme/sizes';

const medium = require('@expo-google-fonts/montserrat/500Medium/Montserrat_500Medium.ttf');

const faces: [family: string, weight: number, file: string][] = [
  [fontFamily, 400, require('@expo-google-fonts/montserrat/400Regular/Montserrat_400Regular.ttf')],
  [fontFamily, 500, medium],
  [fontFamily, 600, require('@expo-google-fonts/montserrat/600SemiBold/Montserrat_600SemiBold.ttf')],
  [fontFamily, 700, require('@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf')],
  ['Montserrat-Medium', 500, medium],
];

// Fields are as high as these say, and cut off what the marks of Ẫ and Ổ need beyond the font's own figures.
const heights = 'ascent-override:112%;descent-override:40.3%';

/** Names the faces; the browser fetches one when a text first needs it and shows the text meanwhile. */
export function loadFonts(): void {
  const style = document.createElement('style');
  style.textContent = faces
    .map(
      ([family, weight, file]) =>
        `@font-face{font-family:"${family}";font-weight:${weight};font-display:swap;${heights};src:url("${file}")}`,
    )
    .join('');
  document.head.append(style);
}
