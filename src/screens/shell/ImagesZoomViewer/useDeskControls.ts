export interface DeskControls {
  onStep: (step: 1 | -1) => void;
  onZoom: (factor: number, x: number, y: number) => void;
  onCancel: () => void;
}

/** Keys and a mouse wheel do what fingers do; phones have neither. */
export const useDeskControls: (controls: DeskControls) => void = () => {};
