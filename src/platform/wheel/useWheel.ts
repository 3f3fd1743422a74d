/** Zooms with the mouse wheel, like a pinch. A no-op on phones. */
export const useWheel: (onZoom: (factor: number, x: number, y: number) => void) => void = () => {};
