import type * as Leaflet from 'leaflet';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEffectEvent } from '@/platform/react/useEffectEvent';

import { CircleLayer, type Held, MarkerLayer, UserLayer } from './mapLayers.web';
import { addMapStyles, CREDIT_CLASS } from './mapStyles.web';
import { regionInSight } from './regionInSight';
import { SketchLayer } from './SketchLayer.web';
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
export function PlaceMap({ region, circle, marker, showsUserLocation, covered, onReady, style }: PlaceMapProps) {
  const box = useRef<View>(null);
  const [held, setHeld] = useState<Held>();
  const [hasTiles, setHasTiles] = useState(false);
  // Under another screen there is none, and the map can't move: it catches up afterwards.
  const [hasRoom, setHasRoom] = useState(true);
  const { lat, lng, latSpan, lngSpan } = regionInSight({ region, circle });
  const { top = 0, bottom = 0 } = covered ?? {};

  const show = useEffectEvent((map: Leaflet.Map, animate: boolean) => {
    map.invalidateSize({ animate: false, pan: false });
    if (!map.getSize().x) {
      map.setView([lat, lng], map.getZoom() ?? map.getMaxZoom(), { animate: false });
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
          maxZoom: 19,
          minZoom: 8,
          // The sketch can't follow an animation that is the style sheet's.
          zoomAnimation: false,
          zoomControl: false,
          zoomSnap: 0,
        });
        map = shown;
        show(shown, false);
        setHeld({ L, map: shown });
        ready();
        whenReached(() => {
          if (!isGone) {
            L.tileLayer(`${TILES}/{z}/{x}/{y}.png`, { ...discreet, maxZoom: 19 })
              .on({ tileload: () => setHasTiles(true), tileerror: () => setHasTiles(false) })
              .addTo(shown);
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
  }, [held, hasRoom, lat, lng, latSpan, lngSpan, top, bottom]);

  return (
    <View
      accessibilityLabel="Bản đồ"
      onLayout={({ nativeEvent: { layout } }) => setHasRoom(layout.width > 0)}
      ref={box}
      role="region"
      style={[styles.ground, style]}
    >
      {held && (
        <>
          {circle && <CircleLayer {...held} {...circle} />}
          {marker && <MarkerLayer {...held} {...marker} />}
          {showsUserLocation && <UserLayer {...held} />}
          <SketchLayer covered={covered} hasTiles={hasTiles} map={held.map} marker={marker} />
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

const styles = StyleSheet.create({ ground: { backgroundColor: '#F3F4F2' } });
