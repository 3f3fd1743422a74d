/** A mouse wheel enlarges like two fingers do; phones have none. */
export const useWheel: (onZoom: (factor: number, x: number, y: number) => void) => void = () => {};
