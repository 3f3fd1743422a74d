import { Text, type TextProps } from '@/components/text/Text';

/** The text of the older screens. */
export function TextWrapFont(props: TextProps) {
  return <Text {...props} />;
}
