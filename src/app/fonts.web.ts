import { fontFamily } from '@/theme/sizes';

const medium = require('@expo-google-fonts/montserrat/500Medium/Montserrat_500Medium.ttf');

const faces: [family: string, weight: number, file: string][] = [
  [fontFamily, 400, require('@expo-google-fonts/montserrat/400Regular/Montserrat_400Regular.ttf')],
  [fontFamily, 500, medium],
  [fontFamily, 600, require('@expo-google-fonts/montserrat/600SemiBold/Montserrat_600SemiBold.ttf')],
  [fontFamily, 700, require('@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf')],
  ['Montserrat-Medium', 500, medium],
];

// Inputs take their height from these metrics; the font's own would clip stacked accents such as Ẫ and Ổ.
const metricOverrides = 'ascent-override:112%;descent-override:40.3%';

/** Declares the font faces; the browser fetches each on first use and shows a fallback font meanwhile. */
export function loadFonts(): void {
  const style = document.createElement('style');
  style.textContent = faces
    .map(
      ([family, weight, file]) =>
        `@font-face{font-family:"${family}";font-weight:${weight};font-display:swap;${metricOverrides};src:url("${file}")}`,
    )
    .join('');
  document.head.append(style);
}
