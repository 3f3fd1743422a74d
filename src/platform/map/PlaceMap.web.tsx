import type * as Leaflet from 'leaflet';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { arrangeNames, CircleLayer, MarkerLayer, NameLayer } from './mapLayers.web';
import { addMapStyles, CREDIT_CLASS } from './mapStyles.web';
import { MOVE_TIME, type PlaceMapProps } from './types';

const TILES = 'https://tile.openstreetmap.org';
const CREDITS = 'https://www.openstreetmap.org/copyright';

/** The server of the pictures learns which site asks, as it demands, and gets no cookies. */
const discreet = { crossOrigin: 'anonymous', referrerPolicy: 'origin' } as const;

async function loadLibrary(): Promise<typeof Leaflet> {
  const library = await import('leaflet');
  addMapStyles();
  return library.default ?? library;
}

/** Asks for the picture of the whole world first: where there is no network, no place is asked for. */
function whenReached(onReached: () => void): void {
  const picture = Object.assign(new window.Image(), discreet, { onload: onReached });
  picture.src = `${TILES}/0/0/0.png`;
}

/** A map with at most one circle and one marker with a callout. */
export function PlaceMap({ region, circle, marker, names, covered, onReady, style }: PlaceMapProps) {
  const box = useRef<View>(null);
  const [held, setHeld] = useState<{ L: typeof Leaflet; map: Leaflet.Map }>();
  const [hasTiles, setHasTiles] = useState(false);
  const { lat, lng, latSpan, lngSpan } = region;
  const { top = 0, bottom = 0 } = covered ?? {};

  const show = useEffectEvent((map: Leaflet.Map, animate: boolean) => {
    map.invalidateSize({ animate: false, pan: false });
    if (!map.getSize().x) {
      return;
    }
    const bounds: Leaflet.LatLngBoundsLiteral = [
      [lat - latSpan / 2, lng - lngSpan / 2],
      [lat + latSpan / 2, lng + lngSpan / 2],
    ];
    const free = { paddingBottomRight: [0, bottom], paddingTopLeft: [0, top] } satisfies Leaflet.FitBoundsOptions;
    if (animate) {
      // Unlike the library's other moves, a flight can be redirected on its way.
      map.flyToBounds(bounds, { ...free, duration: MOVE_TIME / 1000 });
    } else {
      map.fitBounds(bounds, { ...free, animate: false });
    }
  });
  const ready = useEffectEvent(() => onReady?.());
  const arrange = useEffectEvent((map: Leaflet.Map) => arrangeNames(map, { top, bottom }));

  useEffect(() => {
    let map: Leaflet.Map | undefined;
    let isGone = false;
    loadLibrary().then(
      L => {
        if (isGone) {
          return;
        }
        const shown = L.map(box.current as unknown as HTMLElement, {
          attributionControl: false,
          keyboard: false,
          zoomControl: false,
          zoomSnap: 0,
        });
        map = shown;
        show(shown, false);
        shown.on('moveend', () => arrange(shown));
        setHeld({ L, map: shown });
        ready();
        whenReached(() => {
          if (!isGone) {
            L.tileLayer(`${TILES}/{z}/{x}/{y}.png`, { ...discreet, maxZoom: 19 }).addTo(shown);
            setHasTiles(true);
          }
        });
      },
      // Without its library the map stays a calm ground.
      () => ready(),
    );
    return () => {
      isGone = true;
      map?.remove();
    };
  }, []);

  useEffect(() => {
    if (held) {
      show(held.map, true);
    }
  }, [held, lat, lng, latSpan, lngSpan, top, bottom]);

  useEffect(() => {
    if (held) {
      arrange(held.map);
    }
  }, [held, names, marker]);

  return (
    <View accessibilityLabel="Bản đồ" ref={box} role="region" style={[styles.ground, style]}>
      {held && (
        <>
          {!hasTiles && names?.map(name => <NameLayer key={name.shortName} {...held} {...name} />)}
          {circle && <CircleLayer {...held} {...circle} />}
          {marker && <MarkerLayer {...held} {...marker} />}
          {hasTiles && (
            <a className={CREDIT_CLASS} href={CREDITS} rel="noopener noreferrer" style={{ bottom }} target="_blank">
              © OpenStreetMap
            </a>
          )}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ ground: { backgroundColor: '#EEF4EF' } });
