import type * as Leaflet from 'leaflet';
import { type ReactNode, type ReactPortal, useEffect, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';

import { onAccessChange } from '../permissions/accessChanges';
import { checkPermission } from '../permissions/permissions';
import { LOCATION_PERMISSION } from '../permissions/types';
import { getPosition } from '../position/position';

import { DOT_CLASS, MARKER_CLASS } from './mapStyles.web';
import { MarkerCallout } from './MarkerCallout';
import { CIRCLE_FILL, CIRCLE_STROKE, MARKER_SIZE, type PlaceMapProps, type Point } from './types';

// It comes without types.
const { createPortal }: { createPortal: (children: ReactNode, into: Element) => ReactPortal } = require('react-dom');

export interface Held {
  L: typeof Leaflet;
  map: Leaflet.Map;
}

const look = { color: CIRCLE_STROKE, fillColor: CIRCLE_FILL, fillOpacity: 1, interactive: false, weight: 2 };

export function CircleLayer({ L, map, lat, lng, radius }: Held & NonNullable<PlaceMapProps['circle']>) {
  useEffect(() => {
    const circle = L.circle([lat, lng], { ...look, radius }).addTo(map);
    // Left to itself, the library stretches the old drawing until a move has ended.
    const redraw = () => void map.fire('viewreset');
    map.on('zoom', redraw);
    return () => {
      map.off('zoom', redraw);
      circle.remove();
    };
  }, [L, map, lat, lng, radius]);
  return null;
}

/** An element that stands on the map with its top left corner at a point. */
function usePin({ L, map, lat, lng }: Held & Point, className: string, zIndexOffset = 0): HTMLElement {
  const [html] = useState(() => Object.assign(document.createElement('div'), { className }));
  useEffect(() => {
    const icon = L.divIcon({ className: '', html, iconSize: [0, 0] });
    const pin = L.marker([lat, lng], { icon, interactive: false, keyboard: false, zIndexOffset }).addTo(map);
    return () => void pin.remove();
  }, [L, map, lat, lng, html, zIndexOffset]);
  return html;
}

export function MarkerLayer({ icon, callout, description, ...place }: Held & NonNullable<PlaceMapProps['marker']>) {
  const element = usePin(place, MARKER_CLASS, 1000);
  const [isOpen, setOpen] = useState(false);
  const picture = <Image source={icon} style={styles.icon} />;

  return createPortal(
    <View style={styles.marker}>
      {(isOpen || !description) && <MarkerCallout description={description} text={callout} />}
      {description ? (
        <Pressable
          accessibilityLabel={callout}
          aria-expanded={isOpen}
          onPress={() => setOpen(!isOpen)}
          role="button"
          style={styles.touchable}
        >
          {picture}
        </Pressable>
      ) : (
        picture
      )}
    </View>,
    element,
  );
}

async function findPhone(): Promise<Point | undefined> {
  if ((await checkPermission(LOCATION_PERMISSION)) === 'granted') {
    const found = await getPosition({ timeout: 15000, maximumAge: 10000 }).catch(() => undefined);
    return found && { lat: found.coords.latitude, lng: found.coords.longitude };
  }
}

export function UserLayer(held: Held) {
  const [place, setPlace] = useState<Point>();
  useEffect(() => {
    const find = () => void findPhone().then(setPlace);
    find();
    return onAccessChange(find);
  }, []);
  return place && <Dot {...held} {...place} />;
}

function Dot(place: Held & Point) {
  usePin(place, DOT_CLASS);
  return null;
}

const WIDTH = 240;

const styles = StyleSheet.create({
  marker: { alignItems: 'center', bottom: 0, left: -WIDTH / 2, position: 'absolute', width: WIDTH },
  icon: { height: MARKER_SIZE, width: MARKER_SIZE },
  touchable: { pointerEvents: 'auto' },
});
