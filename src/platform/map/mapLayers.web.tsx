import type * as Leaflet from 'leaflet';
import { type ReactNode, type ReactPortal, useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { MarkerCallout } from './MarkerCallout';
import { MARKER_CLASS, NAME_CLASS } from './mapStyles.web';
import { CIRCLE_FILL, CIRCLE_STROKE, MARKER_SIZE, type PlaceMapProps, type Point } from './types';

// It comes without types.
const { createPortal }: { createPortal: (children: ReactNode, into: Element) => ReactPortal } = require('react-dom');

interface Held {
  L: typeof Leaflet;
  map: Leaflet.Map;
}

const look = { color: CIRCLE_STROKE, fillColor: CIRCLE_FILL, fillOpacity: 1, interactive: false, weight: 2 };

export function CircleLayer({ L, map, lat, lng, radius }: Held & NonNullable<PlaceMapProps['circle']>) {
  useEffect(() => {
    const circle = L.circle([lat, lng], { ...look, radius }).addTo(map);
    return () => void circle.remove();
  }, [L, map, lat, lng, radius]);
  return null;
}

/** Puts an element on the map with its top left corner at a point. */
const pin = ({ L, map, lat, lng }: Held & Point, html: HTMLElement) =>
  L.marker([lat, lng], { icon: L.divIcon({ className: '', html, iconSize: [0, 0] }), interactive: false, keyboard: false }).addTo(
    map,
  );

export function MarkerLayer({ L, map, lat, lng, icon, callout }: Held & NonNullable<PlaceMapProps['marker']>) {
  const [element] = useState(() => Object.assign(document.createElement('div'), { className: MARKER_CLASS }));
  useEffect(() => {
    const marker = pin({ L, map, lat, lng }, element);
    return () => void marker.remove();
  }, [L, map, lat, lng, element]);

  return createPortal(
    <View style={styles.marker}>
      <MarkerCallout text={callout} />
      <Image source={icon} style={styles.icon} />
    </View>,
    element,
  );
}

export function NameLayer({ L, map, lat, lng, shortName }: Held & Point & { shortName: string }) {
  useEffect(() => {
    const name = Object.assign(document.createElement('div'), { className: NAME_CLASS, textContent: shortName });
    const marker = pin({ L, map, lat, lng }, name);
    return () => void marker.remove();
  }, [L, map, lat, lng, shortName]);
  return null;
}

const GAP = 4;

/** Hides names that would be cut off, or lie over each other or under the marker. */
export function arrangeNames(map: Leaflet.Map, covered: { top: number; bottom: number }): void {
  const box = map.getContainer();
  const area = box.getBoundingClientRect();
  const taken = Array.from(box.querySelectorAll(`.${MARKER_CLASS} > * > *`), part => part.getBoundingClientRect());

  box.querySelectorAll<HTMLElement>(`.${NAME_CLASS}`).forEach(name => {
    const { left, right, top, bottom } = name.getBoundingClientRect();
    const isInSight =
      left >= area.left + GAP &&
      right <= area.right - GAP &&
      top >= area.top + covered.top &&
      bottom <= area.bottom - covered.bottom;
    const fits =
      isInSight &&
      taken.every(
        other => right + GAP <= other.left || left >= other.right + GAP || bottom <= other.top || top >= other.bottom,
      );
    name.style.visibility = fits ? 'visible' : 'hidden';
    if (fits) {
      taken.push(name.getBoundingClientRect());
    }
  });
}

const WIDTH = 240;

const styles = StyleSheet.create({
  marker: { alignItems: 'center', bottom: 0, left: -WIDTH / 2, position: 'absolute', width: WIDTH },
  icon: { height: MARKER_SIZE, width: MARKER_SIZE },
});
