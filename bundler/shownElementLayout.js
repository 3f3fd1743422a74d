import useElementLayout from 'react-native-web/dist/modules/useElementLayout';

const isShown = element => element.getClientRects().length > 0;

/**
 * react-native-web gives `onLayout` a size of zero when another screen covers the view. Phones don't, and a screen would
 * close what depends on the size.
 */
export default function useShownElementLayout(ref, onLayout) {
  useElementLayout(ref, onLayout && (event => isShown(event.nativeEvent.target) && onLayout(event)));
}
