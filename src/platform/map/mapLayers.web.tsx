/*
 * Adds the circle, the marker and the user's dot to a Leaflet map as React components. Their
 * effects add a Leaflet object and remove it again on unmount or when its inputs change. The
 * marker and the dot share a hook that pins an HTML element to a point; the marker's content is
 * rendered into that element through a portal, while the dot is styled by its class alone.
 */
import type * as Leaflet from 'leaflet';
import { type ReactNode, type ReactPortal, useEffect, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';

import { takePress } from '../gestures/takePress';
import { onAccessChange } from '../permissions/accessChanges';
import { checkPermission } from '../permissions/permissions';
import { LOCATION_PERMISSION } from '../permissions/types';
import { getPosition } from '../position/position';

import { DOT_CLASS, MARKER_CLASS } from './mapStyles.web';
import { MarkerCallout } from './MarkerCallout';
import { CIRCLE_FILL, CIRCLE_STROKE, MARKER_SIZE_PX, type PlaceMapProps, type Point } from './types';

// react-dom's types aren't installed.
const { createPortal }: { createPortal: (children: ReactNode, into: Element) => ReactPortal } = require('react-dom');

export interface MapInstance {
  L: typeof Leaflet;
  map: Leaflet.Map;
}

/**
 * The fill colour has its own alpha, so fillOpacity is 1 to keep Leaflet's default from fading it
 * further.
 */
const circleStyle = { color: CIRCLE_STROKE, fillColor: CIRCLE_FILL, fillOpacity: 1, interactive: false, weight: 2 };

export function CircleLayer({ L, map, lat, lng, radius }: MapInstance & NonNullable<PlaceMapProps['circle']>) {
  useEffect(() => {
    const circle = L.circle([lat, lng], { ...circleStyle, radius }).addTo(map);
    // Leaflet otherwise scales the old drawing until the move ends.
    const redraw = () => void map.fire('viewreset');
    map.on('zoom', redraw);
    return () => {
      map.off('zoom', redraw);
      circle.remove();
    };
  }, [L, map, lat, lng, radius]);
  return null;
}

/** Returns an element pinned to the map with its top left corner at the point. */
function usePin({ L, map, lat, lng }: MapInstance & Point, className: string, zIndexOffset = 0): HTMLElement {
  // Created once, so the portal's target and the React content in it survive when the pin is
  // replaced. Only the first className is used.
  const [html] = useState(() => Object.assign(document.createElement('div'), { className }));
  useEffect(() => {
    // A zero-sized icon has no anchor offset, so the element's corner lies exactly on the point.
    const icon = L.divIcon({ className: '', html, iconSize: [0, 0] });
    const pin = L.marker([lat, lng], { icon, interactive: false, keyboard: false, zIndexOffset }).addTo(map);
    return () => void pin.remove();
  }, [L, map, lat, lng, html, zIndexOffset]);
  return html;
}

export function MarkerLayer({
  icon,
  callout,
  description,
  ...place
}: MapInstance & NonNullable<PlaceMapProps['marker']>) {
  // Leaflet stacks markers by their y position plus this offset, which lifts the marker above a
  // dot slightly further south.
  const element = usePin(place, MARKER_CLASS, 1000);
  const [isOpen, setOpen] = useState(false);
  const image = <Image source={icon} style={styles.icon} />;

  return createPortal(
    <View style={styles.marker}>
      {(isOpen || !description) && <MarkerCallout description={description} text={callout} />}
      {description ? (
        <Pressable
          accessibilityLabel={callout}
          aria-expanded={isOpen}
          onPress={event => takePress(event) && setOpen(!isOpen)}
          role="button"
          style={styles.touchable}
        >
          {image}
        </Pressable>
      ) : (
        image
      )}
    </View>,
    element,
  );
}

/**
 * Resolves to undefined without permission or when getting the position fails, and the dot is then
 * not shown.
 */
async function getUserPosition(): Promise<Point | undefined> {
  if ((await checkPermission(LOCATION_PERMISSION)) === 'granted') {
    const found = await getPosition({ timeout: 15000, maximumAge: 10000 }).catch(() => undefined);
    return found && { lat: found.coords.latitude, lng: found.coords.longitude };
  }
}

export function UserLayer(instance: MapInstance) {
  const [place, setPlace] = useState<Point>();
  useEffect(() => {
    const find = () => void getUserPosition().then(setPlace);
    find();
    return onAccessChange(find);
  }, []);
  return place && <Dot {...instance} {...place} />;
}

/**
 * A separate component, because the hook needs a point and can't be called conditionally.
 */
function Dot(place: MapInstance & Point) {
  usePin(place, DOT_CLASS);
  return null;
}

/**
 * Half of this shifts the wrapper left, which centres its children on the point; bottom: 0 puts
 * its lower edge there.
 */
const MARKER_WIDTH_PX = 240;

const styles = StyleSheet.create({
  marker: { alignItems: 'center', bottom: 0, left: -MARKER_WIDTH_PX / 2, position: 'absolute', width: MARKER_WIDTH_PX },
  icon: { height: MARKER_SIZE_PX, width: MARKER_SIZE_PX },
  touchable: { pointerEvents: 'auto' },
});
