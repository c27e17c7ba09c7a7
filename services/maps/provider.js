// Runs in the browser, in place of a maps provider's script. maps.ts puts `places` before it.
/* global places */

const addresses = places.filter((place) => place.street);
/**
 * Search compares against this same text, so a word such as "nadu" or "india" fits each address
 * that has a street.
 */
const textOf = ({ street, city, zipcode }) => `${street}, ${city}, Tamil Nadu ${zipcode}, India`;

/**
 * Each component becomes an entry with a single type, so a reader looks a value up by its type, as
 * in `postal_code`.
 */
function resultOf(place) {
  const components = {
    administrative_area_level_2: place.city,
    administrative_area_level_1: 'Tamil Nadu',
    country: 'India',
    postal_code: place.zipcode,
  };
  return {
    formatted_address: textOf(place),
    address_components: Object.entries(components).map(([type, long_name]) => ({ types: [type], long_name })),
    location: { lat: place.lat, lng: place.lng },
  };
}

/**
 * Compares plain degrees, which is enough to rank places but is no distance. On a tie the earlier
 * place wins, and an empty `places` would throw. Places without a street compete too: when one of
 * them is nearest, `answer` drops it and the reply is an empty list, not some address farther off.
 */
function nearest({ lat, lng }) {
  const away = (place) => Math.hypot(place.lat - lat, place.lng - lng);
  return places.reduce((one, other) => (away(other) < away(one) ? other : one));
}

function matching(text) {
  // Without any word the result must be empty, because `every` on an empty list would let each
  // address through.
  const words = text.toLowerCase().match(/\w+/g) ?? [];
  // Words may stand in any order and may be parts of longer ones. The text starts with "zipcode"
  // so that typing that word before the number still finds the address.
  const fits = (place) => words.every((word) => `zipcode ${textOf(place)}`.toLowerCase().includes(word));
  return words.length ? addresses.filter(fits) : [];
}

/** Answers after a while, as over a network. */
function answer(reply, found) {
  // The status is 'OK' even when nothing was found, so callers have to look at the length of the
  // list.
  setTimeout(() => reply(found.filter((place) => place.street).map(resultOf), 'OK'), 30);
}

/** The shore runs halfway between the beach and the spot in the sea. */
const shore = 80.2737;

/**
 * `view` and `marker` are the whole state of a map. Nothing is drawn until `setView` or
 * `setMarker` is called.
 */
function createMap(element, { onClick }) {
  let view = { center: { lat: 0, lng: 0 }, zoom: 4 };
  let marker = null;
  // One scale serves both directions: at zoom 4 the world is 4096 pixels wide, about 11.4 pixels
  // for a degree.
  const pixelsPerDegree = () => (256 * 2 ** view.zoom) / 360;
  const x = (lng) => (lng - view.center.lng) * pixelsPerDegree();
  const y = (lat) => (view.center.lat - lat) * pixelsPerDegree();

  const area = document.createElement('div');
  area.style.cssText = 'position:absolute;inset:0;cursor:crosshair;user-select:none;background:#eef0e6';
  area.addEventListener('click', ({ clientX, clientY }) => {
    const { left, top, width, height } = area.getBoundingClientRect();
    // The inverse of `x` and `y`, measured from the middle of the area. Latitude is subtracted
    // because pixels count downwards.
    onClick({
      lat: view.center.lat - (clientY - top - height / 2) / pixelsPerDegree(),
      lng: view.center.lng + (clientX - left - width / 2) / pixelsPerDegree(),
    });
  });

  function draw() {
    const spot = (place) => `<g transform="translate(${x(place.lng)} ${y(place.lat)})"><circle r="4" fill="#59616b"/>
      ${view.zoom > 11 ? `<text y="20" text-anchor="middle" font-size="13" fill="#23262b">${place.street}</text>` : ''}</g>`;
    const pin = (at) => `<path data-marker transform="translate(${x(at.lng)} ${y(at.lat)})" fill="#c62828" stroke="#fff"
      fill-rule="evenodd" d="M0 0c8-10 12-16 12-22a12 12 0 0 0-24 0c0 6 4 12 12 22zM0-26a4 4 0 1 0 0 8 4 4 0 0 0 0-8z"/>`;
    // The inner svg has its origin in the middle, where `x` and `y` put the centre of the view.
    // The sea starts no farther left than -2000, as its 4000 pixels would otherwise end before the
    // view when the shore lies far to the west.
    area.innerHTML = `<svg width="100%" height="100%" aria-hidden="true">
      <pattern id="streets" width="90" height="70" patternUnits="userSpaceOnUse" patternTransform="rotate(12)">
        <path d="M0 35h90M45 0v70" stroke="#fff" stroke-width="6"/></pattern>
      <rect width="100%" height="100%" fill="url(#streets)"/>
      <svg x="50%" y="50%" style="overflow:visible">
        <rect x="${Math.max(-2000, x(shore))}" y="-2000" width="4000" height="4000" fill="#bcdcee"/>
        ${addresses.map(spot).join('')}${marker ? pin(marker) : ''}</svg></svg>`;
  }

  function zoomButton(sign, label, step, top) {
    const button = Object.assign(document.createElement('button'), { type: 'button', textContent: sign });
    button.setAttribute('aria-label', label);
    button.style.cssText = `position:absolute;top:${top}px;right:12px;width:44px;height:44px;border:1px solid #c5c9cf;
      border-radius:8px;background:#fff;color:#23262b;font-size:20px`;
    button.addEventListener('click', () => {
      // The buttons keep the zoom between 3 and 18; `setView` takes its zoom as given.
      view = { ...view, zoom: Math.min(18, Math.max(3, view.zoom + step)) };
      draw();
    });
    return button;
  }

  // The buttons stand beside the area, not in it, so redrawing its `innerHTML` leaves them alone
  // and a click on them places no marker.
  element.replaceChildren(area, zoomButton('+', 'Zoom in', 1, 12), zoomButton('−', 'Zoom out', -1, 60));
  return {
    setView(center, zoom) {
      view = { center, zoom };
      draw();
    },
    setMarker(position) {
      marker = position;
      draw();
    },
  };
}

window.mapsProvider = {
  // A location wins over an address when a request has both.
  geocode: ({ location, address }, reply) => answer(reply, location ? [nearest(location)] : matching(address)),
  suggest: ({ input, componentRestrictions }, reply) =>
    answer(reply, componentRestrictions.country === 'IN' ? matching(input) : []),
  createMap,
};
