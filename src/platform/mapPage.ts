import { Settings } from '@/settings';

/** The map library as text, since it runs in a page of its own (`scripts/leafletText.ts`). */
const leaflet: { script: string; style: string } = require('./made/leaflet.json');

/** What the page says once it can show something. */
export const MAP_IS_READY = 'ready';

const pin =
  '<svg viewBox="0 0 24 24" width="44" height="44"><path fill="#073F9F" stroke="white" d="M12 1a7.6 7.6 0 0 0-7.6 7.6' +
  'C4.4 14.2 12 23 12 23s7.6-8.8 7.6-14.4A7.6 7.6 0 0 0 12 1z"/><circle cx="12" cy="8.6" r="2.7" fill="white"/></svg>';

const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

/**
 * A map with one pin that can be dragged. It gets what to show as `{ area, marker }` in JSON, and tells where the pin
 * was dropped.
 */
export const mapPage = (): string => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <style>${leaflet.style}</style>
    <style>html, body, #map { height: 100%; margin: 0 }</style>
  </head>
  <body>
    <div id="map"></div>
    <script>${leaflet.script}</script>
    <script>
      // The phone's channel takes the message alone, a browser's needs to know whom it is for.
      const tell = (text) =>
        window.ReactNativeWebView ? window.ReactNativeWebView.postMessage(text) : window.parent.postMessage(text, '*');

      // A wheel and one finger scroll the page around it. The pin takes the map along.
      const map = L.map('map', { scrollWheelZoom: false, dragging: !L.Browser.mobile });
      map.attributionControl.setPrefix(false);
      L.tileLayer(${JSON.stringify(Settings.MAP_TILES)}, {
        maxZoom: 19,
        attribution: ${JSON.stringify(escaped(Settings.MAP_ATTRIBUTION))},
      }).addTo(map);

      const icon = L.divIcon({ className: '', html: ${JSON.stringify(pin)}, iconSize: [44, 44], iconAnchor: [22, 42] });
      const marker = L.marker([0, 0], { icon, draggable: true, autoPan: true, title: 'Drag me to the right place' });
      let centre;
      marker.on('dragend', () => {
        const { lat, lng } = marker.getLatLng();
        // The person has chosen how close to look: the app's answer to this doesn't change it.
        centre = lat + ' ' + lng;
        map.panTo([lat, lng]);
        tell(JSON.stringify({ latitude: lat, longitude: lng }));
      });

      window.addEventListener('message', ({ data }) => {
        const { area, marker: place } = JSON.parse(data);
        const { latitude, longitude, latitudeDelta, longitudeDelta } = area;
        if (centre !== latitude + ' ' + longitude) {
          centre = latitude + ' ' + longitude;
          map.fitBounds([
            [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
            [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
          ]);
        }
        marker.setLatLng([place.latitude, place.longitude]).addTo(map);
      });
      tell('${MAP_IS_READY}');
    </script>
  </body>
</html>`;
