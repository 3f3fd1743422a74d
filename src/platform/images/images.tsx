export { Image as Picture } from 'expo-image';
export { Image as Glyph } from 'react-native';
