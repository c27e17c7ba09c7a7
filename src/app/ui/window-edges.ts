/** Where the window can be seen and pressed, in pixels. The page's own padding keeps clear of a phone's clock and notch. */
export function clearWindow(): { left: number; top: number; right: number; bottom: number } {
  const { paddingLeft, paddingTop, paddingRight, paddingBottom } = getComputedStyle(document.body);
  return {
    left: parseFloat(paddingLeft) || 0,
    top: parseFloat(paddingTop) || 0,
    right: document.documentElement.clientWidth - (parseFloat(paddingRight) || 0),
    bottom: innerHeight - (parseFloat(paddingBottom) || 0),
  };
}
