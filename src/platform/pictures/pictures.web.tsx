// The libraries' own pictures cost a browser a dozen elements, several renders and a layout each: too much for a list
// that is thrown. These draw the same with what a browser does by itself.
import type { ImageProps as PictureProps } from 'expo-image';
import type { CSSProperties, SyntheticEvent } from 'react';
import { type ImageProps, StyleSheet, View } from 'react-native';

import { StaticView } from '../styles/staticViews';

const addressOf = (source: unknown) => (typeof source === 'string' ? source : (source as { uri?: string })?.uri);

function drawingOf(source: unknown, fit: string) {
  const address = addressOf(source);
  return address && `url(${JSON.stringify(address)}) center / ${fit} no-repeat`;
}

const fill: CSSProperties = { height: '100%', left: 0, position: 'absolute', top: 0, width: '100%' };

/** A fading picture is a compositor layer that costs time in every frame, so none fades in while something scrolls. */
const SCROLL_END_MS = 150;
let scrolledAt = -Infinity;
document.addEventListener('scroll', ({ timeStamp }) => (scrolledAt = timeStamp), { capture: true, passive: true });

function reveal({ currentTarget: picture, timeStamp }: SyntheticEvent<HTMLElement>) {
  const isScrolling = timeStamp - scrolledAt < SCROLL_END_MS;
  Object.assign(picture.style, { opacity: '1', background: '' }, isScrolling && { transition: 'none' });
}

/** A picture from the network, which fades in over its box. */
export function Picture(props: PictureProps) {
  const { source, placeholder, contentFit = 'cover', transition, accessibilityLabel, onError, style } = props;
  const address = addressOf(source);
  return (
    <StaticView style={style}>
      <img
        key={address}
        alt={accessibilityLabel}
        decoding="async"
        draggable={false}
        src={address || undefined}
        onError={() => onError?.({ error: 'The picture could not be loaded' })}
        onLoad={reveal}
        style={{
          ...fill,
          borderRadius: 'inherit',
          objectFit: contentFit,
          ...(placeholder ? { background: drawingOf(placeholder, 'cover') } : { opacity: 0 }),
          transition: transition ? `opacity ${transition}ms` : undefined,
        }}
      />
    </StaticView>
  );
}

/** A small picture of the app's own, in its colours or in the `tintColor` of its style. */
export function Glyph({ source, resizeMode = 'contain', accessibilityLabel, style, ...others }: ImageProps) {
  const { tintColor, ...box } = StyleSheet.flatten(style) ?? {};
  const drawing = drawingOf(source, resizeMode);
  const paint = drawing && tintColor ? { backgroundColor: String(tintColor), mask: drawing } : { background: drawing };
  return (
    <View {...others} aria-label={accessibilityLabel} role={accessibilityLabel ? 'img' : undefined} style={box}>
      <div style={{ ...fill, ...paint }} />
    </View>
  );
}
