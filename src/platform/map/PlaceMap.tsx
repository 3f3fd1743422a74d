import { useEffect, useRef, useState } from 'react';
import { Image, Platform } from 'react-native';
import MapView, { Callout, Circle, type MapMarker, Marker, PROVIDER_GOOGLE } from 'react-native-maps';

import { GOOGLE_MAPS_ON_IOS } from '@/platform/buildSettings/settings';

import { fitRegionToCircle } from './fitRegionToCircle';
import { MarkerCallout } from './MarkerCallout';
import {
  CALLOUT_DELAY_MS,
  CIRCLE_FILL,
  CIRCLE_STROKE,
  MARKER_SIZE_PX,
  MOVE_ANIMATION_MS,
  type PlaceMapProps,
  type Point,
  type Region,
} from './types';

// An iOS build without a Google Maps key falls back to the system map.
const hasGoogleMap = Platform.OS === 'android' || !!GOOGLE_MAPS_ON_IOS;

const toCoordinate = ({ lat, lng }: Point) => ({ latitude: lat, longitude: lng });
const toPlatformRegion = (region: Region) => ({
  ...toCoordinate(region),
  latitudeDelta: region.latSpan,
  longitudeDelta: region.lngSpan,
});

/** A map with at most one circle and one marker with a callout. */
export function PlaceMap({ region, circle, marker, showsUserLocation, covered, onReady, style }: PlaceMapProps) {
  const map = useRef<MapView>(null);
  const pin = useRef<MapMarker>(null);
  // Until the map is ready, Android crashes on a new padding and ignores moves and callouts.
  const [isReady, setReady] = useState(false);
  const { lat, lng, latSpan, lngSpan } = fitRegionToCircle({ region, circle });
  const openCallout = marker?.description ? undefined : marker?.callout;

  useEffect(() => {
    pin.current?.hideCallout();
    map.current?.animateToRegion(toPlatformRegion({ lat, lng, latSpan, lngSpan }), MOVE_ANIMATION_MS);
    if (!openCallout) {
      return;
    }
    const timer = setTimeout(() => pin.current?.showCallout(), CALLOUT_DELAY_MS);
    return () => clearTimeout(timer);
  }, [lat, lng, latSpan, lngSpan, openCallout, isReady]);

  return (
    <MapView
      initialRegion={toPlatformRegion({ lat, lng, latSpan, lngSpan })}
      mapPadding={isReady && covered ? { ...covered, left: 0, right: 0 } : undefined}
      onMapReady={() => {
        setReady(true);
        onReady?.();
      }}
      provider={hasGoogleMap ? PROVIDER_GOOGLE : undefined}
      ref={map}
      showsMyLocationButton={false}
      showsUserLocation={showsUserLocation}
      style={style}
      toolbarEnabled={false}
      userInterfaceStyle="light"
    >
      {circle && (
        <Circle
          center={toCoordinate(circle)}
          fillColor={CIRCLE_FILL}
          lineJoin="round"
          radius={circle.radius}
          strokeColor={CIRCLE_STROKE}
          strokeWidth={2}
        />
      )}
      {marker && (
        <Marker
          anchor={{ x: 0.5, y: 1 }}
          // Does the same on Apple's map, which ignores the anchor.
          centerOffset={{ x: 0, y: -MARKER_SIZE_PX / 2 }}
          coordinate={toCoordinate(marker)}
          ref={pin}
        >
          <Image source={marker.icon} style={iconSize} />
          <Callout tooltip>
            <MarkerCallout description={marker.description} text={marker.callout} />
          </Callout>
        </Marker>
      )}
    </MapView>
  );
}

const iconSize = { height: MARKER_SIZE_PX, width: MARKER_SIZE_PX };
