/**
 * What an owner has to know who builds the shop without maps. The services decide a part of it.
 * @param {import('../src/app/core/shop/shop-settings.ts').ShopSettings} settings
 * @returns {string | undefined}
 */
export function mapsNeed({ store: { title }, environment }) {
  if (environment.maps) return undefined;
  // only this courier has a contact in the settings
  if (environment.porterContact)
    return `${title} needs environment.maps: Porter charges by distance, and without maps no new address has a place to measure from.`;
  return (
    `${title} has no environment.maps, so its customers type their addresses. It needs maps if at its services an outlet ` +
    'delivers only within a radius, prices go by distance, or the carrier is PickDrop or Dunzo: then nothing can be ' +
    'delivered to a new address.'
  );
}
