// On the web the libraries' image components cost a dozen elements, several renders and a layout each, which is too
// slow for a fast-scrolling list. These use a plain `img` and CSS instead.
import type { ImageProps as PictureProps } from 'expo-image';
import type { CSSProperties, SyntheticEvent } from 'react';
import { type ImageProps, StyleSheet, View } from 'react-native';

import { StaticView } from '../styles/staticViews';

const uriOf = (source: unknown) => (typeof source === 'string' ? source : (source as { uri?: string })?.uri);

function toCssImage(source: unknown, fit: string) {
  const uri = uriOf(source);
  return uri && `url(${JSON.stringify(uri)}) center / ${fit} no-repeat`;
}

const fill: CSSProperties = { height: '100%', left: 0, position: 'absolute', top: 0, width: '100%' };

/** A fading image is a compositor layer that costs time in every frame, so images don't fade in during a scroll. */
const SCROLL_END_MS = 150;
let scrolledAt = -Infinity;
document.addEventListener('scroll', ({ timeStamp }) => (scrolledAt = timeStamp), { capture: true, passive: true });

function reveal({ currentTarget: image, timeStamp }: SyntheticEvent<HTMLElement>) {
  const isScrolling = timeStamp - scrolledAt < SCROLL_END_MS;
  Object.assign(image.style, { opacity: '1', background: '' }, isScrolling && { transition: 'none' });
}

/** A remote image that fades in. */
export function Picture(props: PictureProps) {
  const {
    source,
    placeholder,
    contentFit = 'cover',
    transition,
    accessibilityLabel,
    onError,
    onLoadEnd,
    style,
  } = props;
  const uri = uriOf(source);
  return (
    <StaticView style={style}>
      <img
        key={uri}
        alt={accessibilityLabel}
        decoding="async"
        draggable={false}
        src={uri || undefined}
        onError={() => {
          onError?.({ error: 'The picture could not be loaded' });
          onLoadEnd?.();
        }}
        onLoad={event => {
          reveal(event);
          onLoadEnd?.();
        }}
        style={{
          ...fill,
          borderRadius: 'inherit',
          objectFit: contentFit,
          ...(placeholder ? { background: toCssImage(placeholder, 'cover') } : { opacity: 0 }),
          transition: transition ? `opacity ${transition}ms` : undefined,
        }}
      />
    </StaticView>
  );
}

/** A small bundled image, tinted when its style has a `tintColor`. */
export function Glyph({ source, resizeMode = 'contain', accessibilityLabel, style, ...others }: ImageProps) {
  const { tintColor, ...box } = StyleSheet.flatten(style) ?? {};
  const cssImage = toCssImage(source, resizeMode);
  const paint =
    cssImage && tintColor ? { backgroundColor: String(tintColor), mask: cssImage } : { background: cssImage };
  return (
    <View {...others} aria-label={accessibilityLabel} role={accessibilityLabel ? 'img' : undefined} style={box}>
      <div style={{ ...fill, ...paint }} />
    </View>
  );
}
