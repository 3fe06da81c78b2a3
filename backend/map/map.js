// The app calls `centreOn` and `showDevice`. The page reports only the shopper's moves, their start and their end.
const { L } = window;
const query = new URLSearchParams(location.search);
const mode = query.get('mode') === 'dark' ? 'dark' : 'light';
document.documentElement.style.colorScheme = mode;

let pin = L.latLng(Number(query.get('lat')), Number(query.get('lon')));
let isGesture = false;

// Zooming around the pointer would move the pin.
const map = L.map('map', {
  center: pin,
  zoom: Number(query.get('zoom')) || 16,
  minZoom: 12,
  maxZoom: 19,
  scrollWheelZoom: 'center',
  doubleClickZoom: 'center',
  touchZoom: 'center',
  boxZoom: false,
  zoomControl: false,
  attributionControl: false,
});
L.control.zoom({ position: 'topright' }).addTo(map);
L.tileLayer(`/map/${mode}/{z}/{x}/{y}`, { maxZoom: 19 }).addTo(map);
const device = L.circleMarker(pin, {
  radius: 7,
  color: '#fff',
  weight: 2,
  fillColor: '#4285f4',
  fillOpacity: 1,
  interactive: false,
});
if (query.has('dot')) device.addTo(map);

const post = (message) =>
  (window.ReactNativeWebView ?? window.parent).postMessage(JSON.stringify(message), '*');

function startGesture() {
  isGesture = true;
  post({ type: 'start' });
}
map.on('dragstart', startGesture);
map.on('keydown', ({ originalEvent }) => originalEvent.key.startsWith('Arrow') && startGesture());

map.on('moveend', () => {
  if (isGesture) {
    isGesture = false;
    pin = map.getCenter();
    post({ type: 'end', lat: pin.lat, lon: pin.wrap().lng });
  } else if (map.project(map.getCenter()).distanceTo(map.project(pin)) > 3) {
    // A zoom interrupted the app's move: the centre must still be where the app has its pin.
    requestAnimationFrame(() => isGesture || map.panTo(pin, { animate: false }));
  }
});

window.centreOn = ({ lat, lon, zoom }) => {
  isGesture = false;
  pin = L.latLng(lat, lon);
  map.setView(pin, zoom);
};

window.showDevice = (position) =>
  position ? device.setLatLng([position.lat, position.lon]).addTo(map) : device.remove();
