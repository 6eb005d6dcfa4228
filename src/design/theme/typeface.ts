import { Inter_300Light } from '@expo-google-fonts/inter/300Light';
import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular';
import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium';
import { Inter_700Bold } from '@expo-google-fonts/inter/700Bold';
import { loadAsync } from 'expo-font';
import { FONT_WEIGHTS, type FontWeight } from '../tokens/tokens';

const FONT_FILES: Readonly<Record<FontWeight, number>> = {
  Light: Inter_300Light,
  Regular: Inter_400Regular,
  Medium: Inter_500Medium,
  Bold: Inter_700Bold,
};

/**
 * Registers the typeface under the app's own family names. To be waited for before the first text
 * is drawn: should it fail, the texts go without a family name and take the system's font.
 */
export const loadTypeface = async () => {
  try {
    await loadAsync(
      Object.fromEntries(
        Object.entries(FONT_FILES).map(([weight, file]) => [
          FONT_WEIGHTS[weight as FontWeight].fontFamily,
          file,
        ]),
      ),
    );
  } catch (error) {
    console.warn('The typeface could not be loaded', error);
    Object.values(FONT_WEIGHTS).forEach(style => delete style.fontFamily);
  }
};
